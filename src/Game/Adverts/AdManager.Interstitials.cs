/// <summary>Adverts between matches and rounds.</summary>
public sealed partial class AdManager
{
    /// <summary>Shows one at the first placement that allows it.</summary>
    /// <param name="done">Called once, with whether one was watched; what comes next belongs there.</param>
    /// <param name="startShow">Called when one begins.</param>
    public void TryPlayInterstitial(InterstitialSettings settings, Action<bool>? done = null, Action? startShow = null)
    {
        var placement = settings.InterstitialPlacements.FindIndex(CanPlayInterstitialAtPlacement);
        if (placement < 0 || !CanWatchInterstitialAdBasedOnAppSettings())
        {
            done?.Invoke(false);
            return;
        }

        if (settings.InterstitialPlacements[placement] == InterstitialPlacement.BeforeMatch)
        {
            PreMatchOverlay.Instance?.ShowPreMatchOverlay();
        }

        SaveAdWatched(RewardedAdType.Interstitial);
        SaveDataManager.Instance.SaveTotalAdsWatched(SaveDataManager.Instance.TotalAdsWatched + 1);
        JustWatchedAd = true;
        AdNetwork.Current.Show(PlacementOf(settings.InterstitialGameType), outcome =>
        {
            JustWatchedAd = false;
            var isShown = outcome != AdOutcome.NotShown;
            if (isShown)
            {
                AnalyticsInterface.Instance.OnInterstitialWatched(clicked: false);
            }

            done?.Invoke(isShown);
        });
        startShow?.Invoke();
    }

    /// <summary>Has the next one ready in time.</summary>
    [Awaits(Feature.Adverts, "loads nothing")]
    public void LoadInterstitial()
    {
    }

    private static string PlacementOf(InterstitialGameType gameType) => gameType switch
    {
        InterstitialGameType.None or InterstitialGameType.RuruVeze => "GameOverInterstitial",
        InterstitialGameType.Totaliser => "TotalizerGameOverInterstitial",
        _ => gameType + "GameOverInterstitial",
    };
}
