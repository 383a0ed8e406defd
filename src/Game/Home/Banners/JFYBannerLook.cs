/*
 * Builds the template of the card that suggests an opponent, and hands its parts to a JFYBanner,
 * whose Init fills them. Title, note and ground belong to the BannerLook, so the component changes
 * what already stands on the card.
 */
namespace Game.Home;

internal static class JFYBannerLook
{
    [Template(BannerLook.Folder + "JFY")]
    public static SceneObject Make()
    {
        var look = new BannerLook("own/banner-rival-1", null, BannerLook.Play());
        var (avatar, profile) = (new Avatar { Ring = 6, Shadow = Shadows.Pill }, new ButtonArea());
        var stats = new Chip { Font = Fonts.Name, Border = 3 };
        var online = new SceneObject("Online", Box.At(170, 118, 34, 34))
        {
            new Panel { Fill = Colours.Online, Radius = Radii.Pill, Border = Colours.Surface, BorderWidth = 4 },
        };
        // It shares a corner of the avatar with the online dot (162 to 218 across, against 170 to
        // 204); JFYBanner shows each only for its own reason.
        var timer = House.Picture("objects/stopwatch", Box.At(162, 106, 56, 56));
        look.Note.ShrinkTo = 0.75f;
        return look.Build(
            new JFYBanner
            {
                ViewProfileButton = profile,
                OpponentNameText = look.Title,
                LabelText = look.Note,
                Stats = stats,
                Avatar = avatar,
                TimerIcon = timer,
                OnlineIcon = online,
                BannerBackground = look.Ground,
            },
            new SceneObject("Opponent", Box.At(64, 21, 136, 136)) { avatar, profile },
            online,
            timer,
            stats.Fitted("Stats", Box.At(168, 120, 60, 40)));
    }
}
