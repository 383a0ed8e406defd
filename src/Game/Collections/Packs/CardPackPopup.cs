/*
 * Takes one prize from closed pack to dealt cards. OpenLootBox, reached by a click, Escape or a
 * timer, settles the prize through PayOut, which fills won and prepares the table, and then runs
 * LootBoxSequence to show the result. That ends in a bonus offer or a continue button. If the
 * offer is accepted, its cards come back through TakeBonus and run a second, shorter sequence on
 * the same table. Closing at any point after the opening loses nothing but the show.
 */
using Game.Collections;

/// <summary>Opens a pack. Its cards are the player's the moment it opens; all that follows only shows them.</summary>
public sealed class CardPackPopup : PopUp
{
    private const float OpensByItself = 2.25f;

    private WaitingPrize prize = null!;
    /// <summary>
    /// Set by PayOut, and null until then. It stays null if the rewards hold no cards to show, and
    /// OpenLootBox then closes the popup.
    /// </summary>
    private WonCards? won;
    private bool startedSequence;
    private bool isUnlockedSinceBefore;

    /// <summary>Covers the screen behind, unless the prize wants that seen.</summary>
    public required SceneObject Ground { get; init; }

    public required OpeningPack Pack { get; init; }

    public required CardTable Table { get; init; }

    public required BonusCardOffer Offer { get; init; }

    public required Button OpenButton { get; init; }

    public required Button SkipButton { get; init; }

    public required Button ContinueButton { get; init; }

    /// <summary>
    /// Compares the tile before the payment with its cards now: true only if it was not yet
    /// acquired when the pack opened and its list is complete since.
    /// </summary>
    public bool TileWasJustUnlocked => !isUnlockedSinceBefore
        && RewardUtil.IsShardListCompleted(RewardUtil.GetShardList(won?.Tile, UserStateUtil.Data));

    private static AnalyticsInterface Analytics => AnalyticsInterface.Instance;

    public void Initialize(WaitingPrize waiting)
    {
        prize = waiting;
        Ground.Active = !prize.TransparentBackground;
        Pack.Show(prize.LootboxAndSet!, prize.TitleKey);
        OpenButton.Object.Active = !prize.AutoOpen;
        SkipButton.Object.Active = ContinueButton.Object.Active = Offer.Object.Active = false;
        OpenButton.Clicked += OpenLootBox;
        Pack.Button.Clicked += OpenLootBox;
        SkipButton.Clicked += SkipSequence;
        ContinueButton.Clicked += DismissPopup;
        Offer.DeclineButton.Clicked += DismissPopup;
        Offer.NeedsScreen += StepAside;
        Analytics.OnCardPackAwarded(prize.LootboxAndSet, prize.FromLocation, prize.LinkID);
    }

    /// <summary>
    /// Opening settles the prize, so a popup that has started must not depend on it still waiting,
    /// or it could not return after stepping aside for the shop.
    /// </summary>
    public override bool CanBeShown() => startedSequence || prize.IsWaiting;

    public override void PopupActivated()
    {
        // Undoes the shrinking to 0 in StepAside.
        if (Box.Scale != Vector2.One)
        {
            Object.ScaleTo(1, 0.2f);
        }
    }

    public override void EscapeClicked()
    {
        // Before the opening Escape opens the pack, and afterwards it closes the popup. While the
        // tutorial guides, it does neither.
        if (!TutorialManager.Instance.IsGuiding)
        {
            (startedSequence ? DismissPopup : (Action)OpenLootBox)();
        }
    }

    public override void DismissPopup()
    {
        // However the popup is closed, an offer still standing counts as refused. Decline does
        // nothing if there is none.
        Offer.Decline();
        base.DismissPopup();
    }

    public void OpenLootBox()
    {
        // Two buttons, Escape and the timer all lead here, so only the first call may go on.
        if (startedSequence || !IsOn)
        {
            return;
        }

        startedSequence = true;
        // Read before Settle pays, so that it tells the state before this pack. If it is false,
        // the skip button never appears.
        var canSkip = UserStateUtil.Data.ClaimedFirstCardPack;
        Settle();
        TutorialManager.Instance.AddOrModifyCurrentStepConditions(TutorialTerms.TRIGGER_CARD_PACK_OPENED);
        if (won == null)
        {
            DismissPopup();
        }
        else
        {
            Run(LootBoxSequence(won.Tile, canSkip));
        }
    }

    public void SkipSequence()
    {
        Log.Info("Stopping LootBoxSequence");
        // The table's pauses end at once and its clips run faster, but the sequence still goes
        // through all its steps, so the row and coins end up right.
        Table.IsSkipped = true;
        Pack.Animator.Speed = 20;
        SkipButton.Object.Active = false;
    }

    /// <summary>Called by the animation.</summary>
    public void ReadyForHints()
    {
        if (!prize.AutoOpen)
        {
            TutorialManager.Instance.UpdateHandyHint(TutorialTerms.HINT_FIRST_CARD_PACK, 1, false, true, UserStateUtil.Data);
        }
    }

    /// <summary>Pays and shows the cards if they are the ones that its offer promised.</summary>
    public bool TakeBonus(WaitingPrize bonus)
    {
        // Promised is asked first, so that another prize is not revealed here. On false nothing
        // has been paid, and the prize is left to the caller.
        if (!Offer.Promised(bonus) || WonCards.In(bonus.Reveal(), fillsPlaces: false) is not { } cards)
        {
            return false;
        }

        Table.Prepare(cards);
        bonus.Pay();
        // Hidden directly, not through Decline, which would report a refusal of an offer that was
        // accepted.
        Offer.Object.Active = false;
        Show(ContinueButton);
        Run(LootBoxBonusSequence());
        return true;
    }

    protected override void FirstShown()
    {
        Pack.Appear();
        OpenButton.Object.PopIn(0.4f);
        Ground.Opacity = 0;
        Ground.FadeTo(1, Motion.Dim);
        if (prize.AutoOpen)
        {
            After(OpensByItself, OpenLootBox);
        }
    }

    protected override void PayOut()
    {
        if (!prize.IsWaiting)
        {
            return;
        }

        var rewards = prize.Reveal();
        won = WonCards.In(rewards, fillsPlaces: true);
        if (won != null)
        {
            Table.Prepare(won);
            // Must be read before Pay below, which may itself complete the tile.
            // TileWasJustUnlocked relies on the earlier state.
            isUnlockedSinceBefore = RewardUtil.IsUnlockableAcquired(won.Tile.UnlockableID, UserStateUtil.Data);
        }
        Analytics.OnLootboxOpen(prize.LootboxAndSet!.LootBox.LootboxID, rewards, prize.LinkID);
        Analytics.OnCardsReceived(
            rewards.Where(RewardUtil.IsRewardShardType), prize.LootboxAndSet, won?.Tile, prize.FromLocation, prize.LinkID);
        prize.Pay();
    }

    private static void Show(Button button, float delay = 0)
    {
        button.Object.Active = true;
        button.Object.PopIn(delay);
    }

    /// <summary>Until it is in front again.</summary>
    private void StepAside(Action showOther)
    {
        // A request made while the popup is already growing or shrinking is dropped. Otherwise the
        // other popup waits until this one has shrunk away.
        if (!Stage.Tweens.IsRunning(Object))
        {
            Object.ScaleTo(0, 0.1f).Then(showOther);
        }
    }

    private IEnumerable<Wait?> LootBoxSequence(ProgressionRewardUnlockable tile, bool canSkip)
    {
        OpenButton.Object.Active = false;
        Pack.Open();
        yield return Table.Pause(OpeningPack.TearsAfter + 0.05f);
        if (canSkip)
        {
            Show(SkipButton);
        }
        yield return Run(Table.Rise());
        Pack.Drop();
        yield return Run(Table.Reveal());
        yield return Run(Table.Fly());

        SkipButton.Object.Active = false;
        // With an offer the tray and tile stay where they are, ready for the bonus cards, and the
        // way out is the offer's decline button. Without one the tray is cleared and the continue
        // button appears.
        if (Offer.TryShow(prize, tile, TileWasJustUnlocked))
        {
            Table.ShowCoins();
        }
        else
        {
            Table.Clear();
            Show(ContinueButton, 0.2f);
        }
    }

    private IEnumerable<Wait?> LootBoxBonusSequence()
    {
        // When an offer was made, Clear has not run, so a skip of the first cards would otherwise
        // rush the bonus cards too.
        Table.IsSkipped = false;
        yield return Run(Table.Rise());
        yield return Run(Table.Reveal());
        yield return Run(Table.Fly());
        Table.Clear();
    }
}
