using Default;

namespace Game.Home;

internal static class SocialLook
{
    [Awaits(Feature.Friends, "the head, the buttons and the lists")]
    [Template("Views/Social")]
    public static SceneObject Make()
    {
        var (locked, waiting) = (ViewLook.Locked(), ViewLook.Loading());
        var content = new SceneObject("Content") { waiting };
        return new SceneObject("SocialView")
        {
            content,
            locked,
            new SocialView
            {
                ViewType = Default.Model.View.friends,
                LockedOverlay = locked.Get<LockedTabOverlay>()!,
                Content = content,
                AvailabilityBanner = waiting,
            },
        };
    }
}
