using Game.Collections;

/// <summary>Hands over cards that were won without a pack, one tile back after the other.</summary>
public sealed class AwardShardPopup : PopUp
{
    private readonly Queue<WaitingPrize> prizes = new();
    private bool hasStarted;

    /// <summary>Covers the screen behind, unless the prize wants that seen.</summary>
    public required SceneObject Ground { get; init; }

    public required CardTable Table { get; init; }

    public required Button SkipButton { get; init; }

    public required Button ContinueButton { get; init; }

    public void Initialize(WaitingPrize first)
    {
        prizes.Enqueue(first);
        Ground.Active = !first.TransparentBackground;
        ContinueButton.Object.Active = false;
        SkipButton.Clicked += SkipSequence;
        ContinueButton.Clicked += DismissPopup;
    }

    /// <summary>Further cards join those that wait or are being dealt. False when it is too late for that.</summary>
    public bool Take(WaitingPrize more)
    {
        var isInTime = !IsClosing && !ContinueButton.Object.Active && Ground.Active != more.TransparentBackground;
        if (isInTime)
        {
            prizes.Enqueue(more);
        }

        return isInTime;
    }

    public override bool CanBeShown() => hasStarted || prizes.Any(prize => prize.IsWaiting);

    public override void EscapeClicked() => DismissPopup();

    /// <summary>Hurries all that is still to be dealt.</summary>
    public void SkipSequence()
    {
        Log.Info($"[{nameof(AwardShardPopup)}]: Skipping Card Reveal Sequence");
        Table.IsSkipped = true;
        if (prizes.Count == 0)
        {
            OfferToContinue();
        }
    }

    protected override void FirstShown()
    {
        hasStarted = true;
        Run(DealAll());
    }

    /// <summary>Those that the player didn't wait for.</summary>
    protected override void PayOut()
    {
        while (prizes.TryDequeue(out var prize))
        {
            Hand(prize);
        }
    }

    /// <summary>Gives the cards and lays them out; false when there are none to see.</summary>
    private bool Hand(WaitingPrize prize)
    {
        if (!prize.IsWaiting)
        {
            return false;
        }

        var rewards = prize.Reveal();
        var won = WonCards.In(rewards, fillsPlaces: false);
        if (won != null)
        {
            Table.Prepare(won);
        }

        // Afterwards each card would count as a duplicate of itself.
        AnalyticsInterface.Instance.OnCardsReceived(
            rewards.Where(RewardUtil.IsRewardShardType), null, won?.Tile, prize.FromLocation, prize.LinkID);
        prize.Pay();
        return won != null;
    }

    private void OfferToContinue()
    {
        if (SkipButton.Object.Active)
        {
            (SkipButton.Object.Active, ContinueButton.Object.Active) = (false, true);
            ContinueButton.Object.PopIn(0.2f);
        }
    }

    private IEnumerable<Wait?> DealAll()
    {
        Log.Info($"[{nameof(AwardShardPopup)}]: Starting Card Reveal Sequence");
        Ground.Opacity = 0;
        Ground.FadeTo(1, Motion.Dim);
        SkipButton.Object.PopIn();
        var hasDealt = false;
        while (prizes.TryDequeue(out var prize))
        {
            if (hasDealt && prize.IsWaiting)
            {
                yield return Run(Table.MakeWay());
            }

            if (Hand(prize))
            {
                hasDealt = true;
                yield return Run(Table.Rise());
                yield return Run(Table.Reveal());
                yield return Run(Table.Fly());
            }
        }

        if (hasDealt)
        {
            Table.Clear();
            OfferToContinue();
        }
        else
        {
            DismissPopup();
        }
    }
}
