/*
 * Ties the cross-promotion api to this game: it starts the api, names the two placements and tells
 * listeners through OnCrossPromoRefresh when to look again. Join hooks Start to the start of the
 * game. After that, new campaigns, the end of a showing and the return from a pause each lead to
 * Refresh.
 */
using BrastelApi;
using BrastelApi.Happenings;
using Kov.Core;
using Kov.Core.CrossPromo;

/// <summary>This game's two places for our other games, and when the home screen should look at them again.</summary>
public sealed class CrossPromoManager
{
    public const string PLACEMENT_ID_BIRTHDAY = "birthday_button";
    public const string PLACEMENT_ID_DUZE = "duze_xpromo";

    public event Action? OnCrossPromoRefresh;

    /// <summary>Set before the start, it keeps the game from fetching or offering any promotion.</summary>
    public bool IsWithheld { get; set; }

    internal static Locale Language => Locale.Parse(UserStateUtil.Data.Preferences.PlayerLocale.ToString());

    private static CrossPromoApi Api => CrossPromoApi.Instance!;

    public static CrossPromoManager GetInstance() => World.Current.Get<CrossPromoManager>();

    public void Start()
    {
        if (IsWithheld || Brastel.Instance?.Get<HappeningsMethods>() is not { } happenings)
        {
            return;
        }

        // Subscribed before Init, so that an update which comes during it isn't missed.
        Api.OnCampaignsUpdated += Refresh;
        Api.Object.Add(new Returns(this));
        Api.Init(happenings);
        // Has to follow Init, since the api turns down a warm-up before that. While there is no
        // campaign yet, the request waits there.
        Api.WarmUpPlacements([PLACEMENT_ID_BIRTHDAY, PLACEMENT_ID_DUZE], Language);
    }

    public bool IsReady(string placementId) => !IsWithheld && Api.IsInitialized && Api.IsInterstitialReady(placementId, Language);

    public void ShowTenYrInterstitial() => Show(PLACEMENT_ID_BIRTHDAY);

    public void ShowDUZEInterstitial() => Show(PLACEMENT_ID_DUZE);

    internal static void Join(GameEvents game) => game.Started += GetInstance().Start;

    private static void InterstitialError(Exception error) => Log.Error(error.Message);

    /// <summary>
    /// Finally also runs after a refusal, so the home screen looks again whether or not anything
    /// was shown.
    /// </summary>
    private void Show(string placementId) => Api.ShowInterstitial(placementId, Language).Catch(InterstitialError).Finally(Refresh);

    private void Refresh() => OnCrossPromoRefresh.Raise("[CrossPromoManager] refresh");

    private sealed class Returns(CrossPromoManager manager) : SceneComponent
    {
        protected override void Paused(bool paused)
        {
            // Only the return matters: the campaign may have ended during the pause.
            if (!paused)
            {
                manager.Refresh();
            }
        }
    }
}
