/*
 * Builds the scene objects for the intro, completed, ended and unlocked popups, which share a head
 * of the same height. Intro, Completed and Ended differ only in what they pass to the private
 * Make, which builds a CollectionPopup. Unlocked builds its own popup type with a padlock clip.
 * The two clips find their targets by name, so the object names here and the track names have to
 * match.
 */
namespace Game.Events;

/// <summary>The popups that tell news of a collection over its whole scene.</summary>
internal static class CollectionPopupLook
{
    private const float Head = 520;

    /// <summary>
    /// The pieces peak at 0.8, 1.2 and 1.6 seconds of a 2.4 second loop, so they bob out of step.
    /// Each track ends at the 0 it began with, which keeps the loop free of a jump.
    /// </summary>
    private static readonly Clip Bob = new("CollectableBob", 2.4f, loops: true)
    {
        ClipTrack.ShiftY("Left", (0, 0), (0.8f, 10, Ease.InOutSine), (2.4f, 0, Ease.InOutSine)),
        ClipTrack.ShiftY("Middle", (0, 0), (1.2f, 12, Ease.InOutSine), (2.4f, 0, Ease.InOutSine)),
        ClipTrack.ShiftY("Right", (0, 0), (1.6f, 10, Ease.InOutSine), (2.4f, 0, Ease.InOutSine)),
    };

    /// <summary>
    /// The lock shakes until 0.5 seconds, starts to move at 0.55 and fades only from 0.95, so it is
    /// seen opening before it vanishes.
    /// </summary>
    private static readonly Clip Unlock = new("PadlockOpens", 1.2f)
    {
        ClipTrack.Angle("", (0, 0), (0.1f, 14), (0.2f, -14), (0.3f, 14), (0.4f, -14), (0.5f, 0), (1.2f, -50)),
        ClipTrack.ShiftY("", (0.55f, 0), (0.7f, 24, Ease.OutQuad), (1.2f, -260, Ease.InCubic)),
        ClipTrack.Opacity("", (0.95f, 1), (1.2f, 0)),
    };

    /// <summary>
    /// The title key is only a start value: CollectionPopup.Initialise replaces it with the key for
    /// the collection's art.
    /// </summary>
    [Template("Collection/Intro")]
    public static SceneObject Intro() =>
        Make(new(), "collection_intro_title_music", "collection_intro_desc", "button_continue", hasTime: true, Collectables());

    [Template("Collection/Completed")]
    public static SceneObject Completed() => Make(
        new PopupBuilder().Behind(Confetti.Make()),
        "collection_completed_title", "collection_completed_desc", "collection_completed_button", hasTime: false, Collectables());

    [Template(CollectionPopup.PlainEnding)]
    public static SceneObject Ended() => Make(new(), "collection_ended_title", "collection_ended_desc", "popup_ok", hasTime: false);

    [Template("Prefabs/Popups/CollectionLeaderboardUnlockedPopup")]
    public static SceneObject Unlocked()
    {
        var popup = new CollectionLeaderboardUnlockedPopup
        {
            Scene = CollectionScene.Make(Head),
            Padlock = new ClipPlayer(Unlock),
            CloseButton = Buttons.Primary("continue_button"),
        };
        var padlock = RankingArt.Thing("own/padlock", 372, 290, 84);
        // The player has to sit on the padlock's own object, since that is what the clip moves.
        padlock.Add(popup.Padlock);
        return new PopupBuilder()
            .Art(new Panel(), Head, popup.Scene.Object, RankingArt.Thing("objects/trophy", 308, 216, 200), padlock)
            .Title("collection_unlocked_title")
            .Body("collection_unlocked_desc")
            .Button((Button)popup.CloseButton, width: 420)
            .Build(popup);
    }

    private static SceneObject Make(PopupBuilder frame, string title, string body, string button, bool hasTime, params SceneObject[] things)
    {
        // Without a time the popup's Timer stays null, and CollectionPopup.Initialise then skips
        // the countdown.
        var time = hasTime ? EventTimer.Make(Box.Around(new(308, 110), 206, 44), "event_ends_in") : null;
        var popup = new CollectionPopup
        {
            Scene = CollectionScene.Make(Head),
            Title = new Text { Key = title },
            Button = Buttons.Primary(button),
            Timer = time?.Countdown,
        };
        return frame.Close()
            .Art(new Panel(), Head, [popup.Scene.Object, .. things, .. time == null ? [] : new[] { time.Object }])
            .Title(popup.Title)
            .Body(body)
            .Button(popup.Button, width: 420)
            .Build(popup);
    }

    /// <summary>
    /// The three names are those that the tracks of Bob move.
    /// </summary>
    private static SceneObject Collectables() => new SceneObject("Collectables")
    {
        new SceneObject("Left") { CollectionArt.Piece(170, 232, 62, 14) },
        new SceneObject("Middle") { CollectionArt.Piece(308, 250, 122) },
        new SceneObject("Right") { CollectionArt.Piece(450, 222, 74, -12) },
    }.Playing(Bob);
}
