/*
 * Brings up the prompts that ask the player for something or tell them news, mostly by one call to
 * the PopupManager behind Popups. News goes through WhatsNewController, and FullCard builds its
 * prefab directly under the scene root.
 */
namespace Game.Prompts;

internal static class PromptSamples
{
    private static PopupManager Popups => PopupManager.Instance!;

    [Sample("PromptRating")]
    public static void Rating(Player robin)
    {
        Popups.ShowRateGamePopup();
        // Tapping a star brings the prompt to its state after a choice.
        robin.Tap("Star4");
    }

    /// <summary>
    /// Forced, so that the popup does not depend on whether this player has seen the news.
    /// </summary>
    [Sample("PromptNews")]
    public static void News() => WhatsNewController.Instance.CheckShowWhatsNewPopup(force: true);

    [Sample("PromptNotices")]
    public static void Notices() => Popups.ShowIOSPermissionPopup(true);

    [Sample("PromptSnooze")]
    public static void Snooze() => Popups.ShowJFYSnoozePopup();

    [Sample("PromptPledge")]
    public static void Pledge() => Popups.ShowDUZEPledgePopup();

    [Sample("PromptTrees")]
    public static void Trees() => Popups.ShowTreePlantedPopup(3);

    [Sample("PromptFullCard")]
    public static void FullCard() => Templates.Make("Prefabs/Popups/RoldoTutorialPopup", Stage.Current.Scenes.Root);

    [Sample("PromptStreakLost")]
    public static void StreakLost() => Popups.ShowRecoverStreakPopup(12);

    [Sample("PromptChallengeDone")]
    public static void ChallengeDone() => Popups.ShowDailyChallengeCompletedPopup();
}
