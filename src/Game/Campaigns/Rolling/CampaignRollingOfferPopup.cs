/// <summary>The next three tiers of a chain. After each purchase it closes, and comes back to move the chain on.</summary>
public class CampaignRollingOfferPopup : CampaignOfferBase
{
    private const int MostRows = 3;
    private const float UnlockAfter = 0.51f;

    /// <summary>
    /// In the order shown. The first is the open tier, or the one just bought until the unlock
    /// sequence removes it.
    /// </summary>
    private readonly List<CampaignRollingOfferItem> rows = [];
    private RollingOfferSettings settings = new();
    /// <summary>
    /// Set when the sequence was prepared while the popup was not yet active in the scene;
    /// FirstShown then plays it.
    /// </summary>
    private bool owesUnlock;

    public required SceneObject SubOffersContainer { get; init; }

    public required GenericRewardBar RewardBar { get; init; }

    public required ClipPlayer Animation { get; init; }

    /// <summary>
    /// A tier gives one token, so the count is also the index of the tier that is open now.
    /// </summary>
    private int Tokens => Campaign.GetRollingOfferUserStateItem().TokensObtained;

    public override void InitializeWithAnalytics(
        CampaignConfig campaign, CampaignConfig.CampaignVariant variant, CampaignAnalyticsParameters.ShowReason showReason)
    {
        base.InitializeWithAnalytics(campaign, variant, showReason);
        // Without a usable setting no rows are made, and CanBeShown then answers false.
        if (campaign.GetCustomSetting<RollingOfferSettings>() is not { IsUsable: true } read)
        {
            Log.Error($"[{GetType().Name}]: Can't use the setting '{campaign.CustomSetting}' of {campaign.Id}");
            return;
        }

        settings = read;
        campaign.SubCampaignIds = settings.GetAllTiersAsCampaigns().ConvertAll(tier => tier.Id);
        RewardBar.Initialise(settings.TokenRewards.Select(token => token.Reward), 0, settings.OfferTiers.Count, Tokens);
        RewardBar.MatchChildPositionsToThresholds(settings.TokenRewards.Select(token => token.TokensRequirement));
        ShowMilestones(Tokens);
        // With 4 tokens and 10 tiers, tiers 4, 5 and 6 get rows and only 4 is open; with 9 tokens,
        // tier 9 stands alone.
        for (var tier = Tokens; tier < Math.Min(Tokens + MostRows, settings.OfferTiers.Count); tier++)
        {
            AddRow(tier)?.SetLocked(tier > Tokens);
        }
    }

    public override bool CanBeShown() => rows.Count > 0;

    /// <summary>Shows the chain as it was before the purchase, and then lets it move on.</summary>
    public void StartUnlockNextOfferSequence()
    {
        // The count already includes the purchase, so the rows begin at the newly open tier. The
        // one just bought, Tokens - 1, has to be made again.
        if (!this.Alive() || AddRow(Tokens - 1) is not { } bought)
        {
            return;
        }

        // AddRow appends, but the bought tier belongs first, in the list as well as in the
        // container.
        rows.Remove(bought);
        rows.Insert(0, bought);
        bought.Object.Place = 0;
        bought.ShowBought();
        // This tier is already open and is locked again only so that its unlocking can be shown.
        // It exists because the sequence is started only after a tier that wasn't the last.
        rows[1].SetLocked(true);
        // With the bought row there can be four. The last is folded to no height until it is
        // revealed.
        rows.ElementAtOrDefault(MostRows)?.Fold(0);
        RewardBar.UpdateProgressBar(Tokens - 1);
        RewardBar.UpdateProgressBar();
        ShowMilestones(Tokens - 1);

        // Another popup may have come in between; then this one waits its turn, and the movement with it.
        owesUnlock = !Object.ActiveInScene;
        if (!owesUnlock)
        {
            Unlock();
        }
    }

    public void StartFirstSubOfferPurchasedAnimation() => rows[0].OfferAnimation.Play("LadderSubOfferPurchased");

    public void StartSecondSubOfferUnlockedAnimation()
    {
        // The bought row leaves the scene and the list, so index 0 is the newly open tier from
        // here on. This has to run after the purchased animation and before the reveal, which both
        // go by index.
        rows[0].Object.Destroy();
        rows.RemoveAt(0);
        rows[0].OfferAnimation.Play("LadderSubOfferUnlocked");
    }

    /// <summary>
    /// After the removal, index 2 is the row that was folded at index 3. Near the end of the chain
    /// there is none, and nothing plays.
    /// </summary>
    public void StartThirdSubOfferRevealedAnimation() =>
        rows.ElementAtOrDefault(MostRows - 1)?.OfferAnimation.Play("LadderSubOfferRevealed");

    internal void TokenArrived()
    {
        RewardBar.PlayPulseIconAnimation();
        RewardBar.UpdateProgressBar(Tokens);
        // The milestones follow half of Motion.Fill after the bar's update.
        After(Motion.Fill / 2, () => ShowMilestones(Tokens));
        AudioManager.instance?.PlaySound("LootBoxItemGetCoin");
    }

    protected override void FirstShown()
    {
        if (owesUnlock)
        {
            Unlock();
        }
    }

    private void Unlock() => After(UnlockAfter, () => Animation.Play("UnlockNextOffer"));

    private void ShowMilestones(int tokens)
    {
        foreach (var (i, milestone) in settings.TokenRewards.Index())
        {
            // A milestone at 3 tokens is collected from the third token on.
            RewardBar.SetRewardCollected(i, tokens >= milestone.TokensRequirement);
            RewardBar.SetRewardNumber(i, milestone.TokensRequirement);
        }
    }

    private CampaignRollingOfferItem? AddRow(int index)
    {
        var tier = settings.GetTierAsCampaign(index);
        // With 10 tiers, index 9 is the last, and its reward is looked up for 10 tokens, the count
        // after buying it. The step is set before MakeRow, which binds the row to this tier.
        tier.Step = new RollingStep(
            Campaign.Id, index, index + 1 == settings.OfferTiers.Count, settings.GetRewardForTokenCount(index + 1));
        if (MakeRow<CampaignRollingOfferItem>(tier, SubOffersContainer) is not { } row)
        {
            return null;
        }

        row.OnCampaignPurchased += UpdateLastTierPurchased;
        rows.Add(row);
        return row;
    }

    /// <summary>The chain's progress was written with the tier's goods.</summary>
    private void UpdateLastTierPurchased(CampaignOfferBase row)
    {
        row.OnCampaignPurchased -= UpdateLastTierPurchased;
        // Finish dismisses this popup right after the event, so a new one is queued to show the
        // chain moving on. After the last tier nothing follows.
        if (row.Campaign.Step is { IsLast: false })
        {
            CampaignsController.Instance.ShowCampaignPopupAfterLastPopup(
                Campaign, popup => (popup as CampaignRollingOfferPopup)?.StartUnlockNextOfferSequence());
        }
    }
}

/// <summary>The same under falling snow, which melts away when it closes.</summary>
public sealed class CampaignRollingOfferPopupWinter : CampaignRollingOfferPopup
{
    private const float MeltsIn = 0.5f;

    public required SceneObject Snow { get; init; }

    /// <summary>
    /// The parameterless dismissal and the one after a purchase both end here, so the snow starts
    /// to fade in either case.
    /// </summary>
    public override void DismissPopup(bool skipAnimation)
    {
        Snow.FadeTo(0, MeltsIn);
        base.DismissPopup(skipAnimation);
    }
}
