namespace Global;

public sealed partial class PopupManager
{
    /// <summary>Today's challenge is done already.</summary>
    [Awaits(Feature.Startup, "a plain message stands in for the daily challenge's own popup")]
    public void ShowDailyChallengeCompletedPopup() => Show<GenericMessagePopup>(
        PopupTypes.DailyChallengeCompletePopup,
        popup => popup.InitializeWithTitle(Texts.Get("daily_challenge_complete_desc"), Texts.Get("daily_challenge_complete_title"), false),
        template: GetResourceOfType<SceneTemplate>(PopupTypes.GenericMessage));
}
