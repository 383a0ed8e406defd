using Game.Collections;

/// <summary>Hands over cards of one tile back that were won without a pack.</summary>
public sealed class AwardShardPopup : PopUp
{
    private WaitingPrize prize = null!;
    private WonCards? won;

    /// <summary>Covers the screen behind, unless the prize wants that seen.</summary>
    public required SceneObject Ground { get; init; }

    public required CardTable Table { get; init; }

    public required Button SkipButton { get; init; }

    public required Button ContinueButton { get; init; }

    public void Initialize(WaitingPrize waiting)
    {
        prize = waiting;
        Ground.Active = !prize.TransparentBackground;
        ContinueButton.Object.Active = false;
        SkipButton.Clicked += SkipSequence;
        ContinueButton.Clicked += DismissPopup;
    }

    public override bool CanBeShown() => won != null || prize.IsWaiting;

    public override void EscapeClicked() => DismissPopup();

    public void SkipSequence()
    {
        Log.Info($"[{nameof(AwardShardPopup)}]: Skipping Card Reveal Sequence");
        Table.IsSkipped = true;
        OfferToContinue();
    }

    protected override void FirstShown()
    {
        Settle();
        if (won == null)
        {
            DismissPopup();
        }
        else
        {
            Run(RevealTileCardsSequence());
        }
    }

    protected override void PayOut()
    {
        if (!prize.IsWaiting)
        {
            return;
        }

        var rewards = prize.Reveal();
        won = WonCards.In(rewards, fillsPlaces: false);
        if (won != null)
        {
            Table.Prepare(won);
        }

        // Afterwards each card would count as a duplicate of itself.
        AnalyticsInterface.Instance.OnCardsReceived(
            rewards.Where(RewardUtil.IsRewardShardType), null, won?.Tile, prize.FromLocation, prize.LinkID);
        prize.Pay();
    }

    private void OfferToContinue()
    {
        if (SkipButton.Object.Active)
        {
            (SkipButton.Object.Active, ContinueButton.Object.Active) = (false, true);
            ContinueButton.Object.PopIn(0.2f);
        }
    }

    private IEnumerable<Wait?> RevealTileCardsSequence()
    {
        Log.Info($"[{nameof(AwardShardPopup)}]: Starting Card Reveal Sequence");
        Ground.Opacity = 0;
        Ground.FadeTo(1, Motion.Dim);
        SkipButton.Object.PopIn();
        yield return Run(Table.Rise());
        yield return Run(Table.Reveal());
        yield return Run(Table.Fly());
        Table.Clear();
        OfferToContinue();
    }
}
