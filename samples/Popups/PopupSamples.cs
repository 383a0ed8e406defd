/*
 * Opens the general popups, hints and the spinner with fixed texts and values, so that they can be
 * looked at without playing up to them. The samples do not depend on one another: nearly all are a
 * single call to PopupManager. Chests is the exception that first writes user state, and Waiting
 * goes to SpinnerCanvasScript instead.
 */
namespace Game.Popups;

internal static class PopupSamples
{
    [Sample("PopupNews")]
    public static void News() =>
        PopupManager.Instance!.ShowGenericPopup("You play without adverts\nfor the next seven days.", "Thank you!", showError: false);

    /// <summary>
    /// Both callbacks are empty, so neither answer links a device or loses progress here.
    /// </summary>
    [Sample("PopupQuestion")]
    public static void Question() => PopupManager.Instance!.ShowGenericYesNoPopup(
        "This device then plays as Robin, level 12. What you have won here so far will be gone.",
        "Are you sure?", "Yes, link it", "No, go back", () => { }, () => { }, showError: true);

    [Sample("PopupQuit")]
    public static void Quit() => PopupManager.Instance!.AskBeforeQuitting();

    /// <summary>
    /// Four copies of a 59-character sentence and three spaces make 239 characters, enough to wrap
    /// over several lines.
    /// </summary>
    [Sample("PopupLong")]
    public static void Long() => PopupManager.Instance!.ShowGenericPopup(
        string.Join(' ', Enumerable.Repeat("A long message goes on and on, and the sheet grows with it.", 4)), showError: true);

    [Sample("PopupNoButton")]
    public static void NoButton() => PopupManager.Instance!.ShowUnDismissablePopup("One moment, please.", showError: false);

    [Sample("PopupUpdate")]
    public static void Update() => PopupManager.Instance!.ShowForceUpdate("recommended_update_desc", dismissable: true);

    [Sample("PopupHintMakeWords")]
    public static void MakeWords() => PopupManager.Instance!.ShowHintMakeWordsPopup();

    [Sample("PopupHintSubmitWords")]
    public static void SubmitWords() => PopupManager.Instance!.ShowHintSubmitWordsPopup();

    [Sample("PopupHintMakeSwaps")]
    public static void MakeSwaps() => PopupManager.Instance!.ShowHintMakeSwapsPopup();

    [Sample("PopupHintQuintle")]
    public static void Quintle() => PopupManager.Instance!.ShowHintQuintlePopup();

    [Sample("PopupDailyDone")]
    public static void DailyDone() => PopupManager.Instance!.ShowDailyChallengeCompletedPopup();

    [Sample("PopupChests")]
    public static void Chests()
    {
        // Level and reset date are written before the popup opens, so that it can show them; 5.3
        // hours leave 5 hours and 18 minutes to go.
        UserStateUtil.Data.PvPChestLevel = 1;
        UserStateUtil.Data.PvPChestResetDate = new() { Date = Base.Clock.Current.LocalNow.AddHours(5.3) };
        PopupManager.Instance!.ShowPvPChestExplanationPopup();
    }

    /// <summary>
    /// Nothing here hides the spinner again, so it is still up when the sample counts as ready.
    /// </summary>
    [Sample("Waiting")]
    public static void Waiting() => SpinnerCanvasScript.Instance!.ShowSpinner();
}
