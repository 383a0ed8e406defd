/*
 * Presents a chapter with its number, progress and prize, and leads on to the explanation popup.
 * Initialize has to run first, since everything else reads the happening it stores. PopupActivated
 * marks the intro as seen and puts the start tickets by; Continue, reached by the button or by
 * escape, asks for the explanation, closes this popup and has the home screen's toast created.
 */
using BrastelApi.Happenings;

/// <summary>Announces a chapter of the mini-game.</summary>
public sealed class MiniGamesIntroPopup : PopUp
{
    private HappeningData happening = null!;

    public required Clickable ContinueButton { get; init; }

    public required Text ChapterTitle { get; init; }

    public required Bar ProgressBar { get; init; }

    /// <summary>Holds the picture of the chapter's prize.</summary>
    public required SceneObject Prize { get; init; }

    public required Text Description { get; init; }

    public required Text SubDescription { get; init; }

    private static MiniGameEventMethods Methods => MiniGameEventMethods.Get();

    private MiniGameProgressUserState Progress => Methods.GetCreateMiniGamesProgressUserState(happening, writeMissingToServer: false)!;

    public void Initialize(HappeningData activeHappening)
    {
        happening = activeHappening;
        // The happening must carry a map, as the label and the prize are both taken from it.
        var map = Methods.GetEventContent<MapEventConfiguration>(happening)!;
        ChapterTitle.Translate("minigames_chapter_title", Methods.GetChapterNumber(happening));
        ProgressBar.Jump(Methods.GetAbsoluteProgress(happening));
        // Counts rounds as MiniGamesController does: with 8 configurations and 3 rounds completed
        // it reads "3 / 7".
        ProgressBar.Label = $"{Progress.RoundsCompleted} / {map.RoundConfigurations.Count - 1}";
        // Just the first completion reward is pictured, and none if the list is empty.
        Prize.Add(map.GetEventCompletionRewards().Take(1).Select(reward => PrizePicture.Make(Box.Fill, reward)));
        (Description.Key, SubDescription.Key) = Progress.Level < 1
            ? ("minigames_intro_popup_desc_1_ruruveze_new", "minigames_intro_popup_desc_2_ruruveze")
            : ("minigames_intro_popup_desc_1_ruruveze_new_returning", "minigames_intro_popup_desc_2_ruruveze_returning");
    }

    /// <summary>The tickets are put by in the same write, so that closing the game before they are claimed loses nothing.</summary>
    public override void PopupActivated()
    {
        // This flag keeps the tickets from being put by again when the intro is shown a second
        // time.
        if (Progress.SeenEventIntro)
        {
            return;
        }

        Progress.SeenEventIntro = true;
        if (MiniGameTickets.ForStart is { Amount: > 0 } tickets)
        {
            UserStateUtil.Data.UnclaimedMatchRewards.Add(tickets);
        }

        UserStateUtil.WriteDataToDisk(UserStateUtil.Data);
    }

    public override void EscapeClicked() => Continue();

    protected override void Wake() => ContinueButton.Clicked += Continue;

    private void Continue()
    {
        // A second tap during the closing would ask for the explanation and the toast again.
        if (!IsClosing)
        {
            PopupManager.Instance?.ShowMiniGamesExplanationPopup(happening);
            DismissPopup();
            Methods.CreateToastForMiniGameEvent(happening);
        }
    }
}
