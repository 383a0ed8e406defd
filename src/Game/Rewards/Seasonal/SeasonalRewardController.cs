/// <summary>Looks once on each visit at home whether a seasonal gift is due. None comes between a newcomer and the guide.</summary>
public sealed class SeasonalRewardController
{
    /// <summary>
    /// Starts true, so the check does nothing until the active scene has changed to home. Leaving
    /// home sets it again.
    /// </summary>
    private bool checkedBundlesThisCycle = true;

    /// <summary>
    /// The handlers share the one controller fetched here. A scene change only sets or clears the
    /// flag; the check itself waits for one of the three events below it. Nothing here
    /// unsubscribes, so a second call would run each handler twice.
    /// </summary>
    internal static void Join(GameEvents game)
    {
        var gifts = RewardUtil.SeasonalRewardController;
        Stage.Current.Scenes.ActiveChanged += (_, _) => gifts.checkedBundlesThisCycle = Stage.Current.Scenes.Active != SceneNames.Home;
        game.SettingsChanged += gifts.CheckAwardSeasonalBundles;
        game.DocumentsMerged += gifts.CheckAwardSeasonalBundles;
        ServerTimeUtil.OnServerOffsetUpdated += gifts.CheckAwardSeasonalBundles;
    }

    public void CheckAwardSeasonalBundles()
    {
        // A condition that fails returns with the flag still clear, so a later event in the same
        // visit tries again.
        if (checkedBundlesThisCycle
            || !GameData.Instance.DataImported
            || !ServerTimeUtil.InitServerOffset
            || !UserStateUtil.AreUserStatesMergedAndValidated
            || UserStateUtil.Data is not { CompletedGameTutorial: true, CompletedMenuMatchTutorial: true }
            || !ConnectionManager.HasConnection
            || SlidesScript.IsSlideOpen)
        {
            return;
        }

        // Set before the gifts are handled, so that an event raised meanwhile stops at the guard
        // above.
        checkedBundlesThisCycle = true;
        Log.Info("<color=cyan>CheckAwardSeasonalBundles</color>");
        var now = ServerTimeUtil.GetServerTime();
        // A yearly gift gets the id and dates of its season first. For one that starts in
        // December, a check in January finds this year's start still ahead and takes last year's,
        // so the id carries last year's number.
        GameData.Instance.SeasonalBundleTable.BundlesAt(now)
            .FindAll(bundle => bundle.BundleEnabled && IsWithinRewardingDate(now, bundle))
            .ForEach(RedeemBundle);
    }

    /// <summary>
    /// Both ends are exclusive, and a missing date makes its comparison false, so such a gift is
    /// never within its dates.
    /// </summary>
    public bool IsWithinRewardingDate(DateTime time, SeasonalRewardBundle bundle) =>
        bundle.AvailableFromDate?.Date < time && time < bundle.AvailableToDate?.Date;

    /// <summary>
    /// Only picks how the gift is presented. The id is recorded in Claim, so a gift that is shown
    /// but not claimed stays open.
    /// </summary>
    public void RedeemBundle(SeasonalRewardBundle bundle)
    {
        if (!IsOpen(bundle))
        {
            Log.Info($"[SeasonalRewardController]:<color=lightblue> Bundle {bundle.BundleID} already claimed. Returning.</color>");
            return;
        }

        var rewards = RewardManager.Instance;
        Action<SeasonalRewardBundle, QvPrivateUserStateData> show = bundle.BundleID switch
        {
            "KovTenYearBundle" => (gift, _) => PopupManager.Instance?.ShowKovBirthdayIntroPopup(gift),
            "HalloweenTileBundle" => rewards.AwardVariousSeasonal_Halloween,
            "XmasRetargetingBundle" => rewards.AwardVariousSeasonal_Christmas,
            "PrideTile2023" => rewards.AwardVariousSeasonal_Pride,
            _ => rewards.AwardVariousSeasonal_Generic,
        };
        show(bundle, UserStateUtil.Data);
    }

    /// <summary>Gives the gift; false when the player has had it.</summary>
    /// <param name="award">Hands it over, with this link id.</param>
    public bool Claim(SeasonalRewardBundle bundle, Action<string> award)
    {
        // Asked again here because RedeemBundle checks before the gift is presented, and a claim
        // may have been made since.
        if (!IsOpen(bundle))
        {
            return false;
        }

        UserStateUtil.InOneWrite(() =>
        {
            var data = UserStateUtil.Data;
            // Recorded ahead of the award, so that a repeated claim already finds the id and
            // returns false.
            data.SeasonalBundlesRedeemed.Add(bundle.BundleID);
            UserStateUtil.WriteDataToDiskAndServer(data);
            award(AnalyticsInterface.GetNewLinkID());
        });
        return true;
    }

    /// <summary>
    /// A gift without an id counts as closed, as its claim could not be told from that of another.
    /// </summary>
    private static bool IsOpen(SeasonalRewardBundle bundle) =>
        !string.IsNullOrEmpty(bundle.BundleID) && !UserStateUtil.Data.SeasonalBundlesRedeemed.Contains(bundle.BundleID);
}
