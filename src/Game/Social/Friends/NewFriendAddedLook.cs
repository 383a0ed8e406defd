/*
 * Builds the look of the popup that greets a new friend: both portraits, confetti, a title, a text
 * and two buttons. The parts that NewFriendAddedPopup needs later are made first, then given both
 * to the layout and to the popup's properties. They have to be the same objects, or Initialize
 * would fill in something that isn't on the screen.
 */
namespace Game.Social;

internal static class NewFriendAddedLook
{
    /// <summary>
    /// Holds the friend 220 off along Y until 0.25, then brings them to 0 at 0.65, where the clip
    /// ends; OutBack runs a little past the goal before it settles.
    /// </summary>
    private static readonly Clip Drop = new("Drop", 0.65f) { ClipTrack.ShiftY("", (0, 220), (0.25f, 220), (0.65f, 0, Ease.OutBack)) };

    [Template("Prefabs/Popups/NewFriendAddedPopup")]
    public static SceneObject Make()
    {
        var (friend, description, confetti) = (new Portrait { Ring = 6 }, new Text { Marks = true }, Confetti.Shower());
        var (later, play) = (Buttons.Later(), Buttons.Primary("friends_lets_play"));
        return new PopupBuilder()
            .Art(
                "own/head-friend-added",
                320,
                new SceneObject("Me", Box.Around(new(144, 136), 144)) { new Avatar { IsMine = true, ForceBasic = true, Ring = 6 } },
                new SceneObject("Friend", Box.Around(new(472, 136), 144)) { friend }.Playing(Drop),
                new SceneObject("Confetti", Box.At(0, -60, 616, 40)) { confetti })
            .Title("friends_added_title").Body(description).Buttons(later, play)
            .Build(new NewFriendAddedPopup
            {
                Friend = friend,
                Description = description,
                YesButton = play,
                CloseButton = later,
                Confetti = confetti,
            });
    }
}
