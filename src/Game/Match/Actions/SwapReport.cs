using System.Globalization;
using Kov.Core.Tracking;

namespace MatchMain;

/// <summary>Tells analytics about swaps and hints, and the tutorial about full swaps.</summary>
internal static class SwapReport
{
    public static void Swapped(bool isPaid, bool isVideo)
    {
        var letters = MatchModel.getInstance().GetCurrentBuildWord();
        AnalyticsInterface.Instance.OnUseSwap(isPaid, letters, isVideo);
        var isFull = letters.Length == 0;
        TutorialManager.Instance.UpdateHandyHint(
            TutorialTerms.HINT_FULL_SWAPS, isFull ? 1 : 0, modifierSetsValueDirectly: !isFull, checkShow: isFull, UserStateUtil.Data);
    }

    /// <summary>A price was paid, or couldn't be.</summary>
    /// <param name="gems">Null when a video paid.</param>
    /// <param name="failure">Why the player got nothing; null when it worked.</param>
    public static void Paid(bool isSwap, int? gems, string? failure, string transaction)
    {
        var received = failure != null ? 0 : isSwap ? MatchModel.getInstance().GetTrayTiles().Count : 1;
        TrackingApi.Trackeconomy_engagement(
            failure,
            (gems == null ? "rv_" : "paid_") + (isSwap ? "swap" : "hint"),
            Write(received),
            isSwap ? "letters" : "hints",
            Write(Math.Max(0, gems ?? 1)),
            gems == null ? "video" : "Gem",
            transaction);
    }

    private static string Write(int number) => number.ToString(CultureInfo.InvariantCulture);
}
