/*
 * Plays the way of won cards in stages, which the owner runs one after another: Prepare, Rise,
 * Reveal, Fly. Prepare sets won, on which Dealt and Side depend, and notes in missing how much
 * room each card of the row has left. Fly uses up that room first, and sends what is left on the
 * large cards to the coins. A skip may come at any time: it ends pauses and hastens clips and
 * moves, but leaves out no card. Clear takes the skip back.
 */
using KOV.Quintle.Popups;

namespace Game.Collections;

/// <summary>
/// Where won cards are dealt and turned over, fly into their tile back's row, and the spare ones to the coins. It only
/// shows: the player has them by then.
/// </summary>
public sealed class CardTable : SceneComponent
{
    private const float Haste = 20;
    private const float Step = 172;
    private const float TrayY = -305;

    private static readonly Vector2 InPack = new(0, -40);
    /// <summary>
    /// Points that a spare copy passes on its way. ToCoins adds the coin icon's place as the last
    /// one.
    /// </summary>
    private static readonly Vector2[] WayToCoins = [new(285, 40), new(280, 360)];

    // Copies that are in the air count as arrived here.
    private readonly Dictionary<TileCardController2D, int> missing = [];
    private WonCards won = null!;

    public required RewardTileItem CurrentTile { get; init; }

    public required TileCardGroupController Row { get; init; }

    /// <summary>Says what cards are for, to who gets the first ones.</summary>
    public required SceneObject Purpose { get; init; }

    public required IReadOnlyList<TileCardController3D> LargeCards { get; init; }

    public required SceneObject TweenRoot { get; init; }

    public required Func<TileCardController2D_Simple> MakeFlyingCard { get; init; }

    public required Balance Coins { get; init; }

    public required Particles Dust { get; init; }

    public required ClipPlayer Mat { get; init; }

    /// <summary>Moves the tile and its row.</summary>
    public required ClipPlayer Album { get; init; }

    public required ClipPlayer Wallet { get; init; }

    public required CardPace Pace { get; init; }

    public bool IsSkipped
    {
        get;
        set
        {
            field = value;
            // Changes the speed of clips that are already playing, too. Moves and flights are not
            // covered here and look at the flag when they start.
            foreach (var player in LargeCards.Select(card => card.Turning).Concat([Mat, Album, Wallet]))
            {
                player.Speed = value ? Haste : 1;
            }
        }
    }

    /// <summary>
    /// The first large cards, one for each pile. It is worked out anew at each use, so it follows
    /// won and must not be read before Prepare.
    /// </summary>
    private IEnumerable<TileCardController3D> Dealt => LargeCards.Take(won.Piles.Count);

    private bool Flies => !IsSkipped || Pace.SkippedFlyTime > 0;

    /// <summary>Call it before the cards are given: the row and the coins begin at what the player has now.</summary>
    public void Prepare(WonCards cards)
    {
        won = cards;
        Coins.Amount = Purse.Coins.Amount;
        // Also true if the player has no entries at all, as All holds for an empty collection.
        Purpose.Active = UserStateUtil.Data.Shards.Values.All(copies => copies == 0);
        CurrentTile.Initialize(won.Tile.GetContainer());
        Row.Initialize(won.Tile.GetContainer());
        missing.Clear();
        // Runs after Row.Initialize, which sets the cards of this tile. A card with 5 of 8 copies
        // has room for 3.
        foreach (var target in Row.Cards.OfType<TileCardController2D>())
        {
            missing[target] = target.MaxAmount - target.CurrentAmount;
        }
        foreach (var (card, pile) in LargeCards.Zip(won.Piles))
        {
            card.Initialize(won.Tile.GetContainer(), pile.Card);
            card.SetCurrentAmount(pile.Copies);
        }
    }

    /// <summary>A wait that a skip ends.</summary>
    public Wait Pause(float seconds)
    {
        // The end is fixed when Pause is called. If the skip is already on, the wait is over at
        // the first check.
        var end = Clock.Current.GameTime + seconds;
        return Wait.Until(() => IsSkipped || Clock.Current.GameTime >= end);
    }

    /// <summary>The backs rise into a fan.</summary>
    public IEnumerable<Wait?> Rise()
    {
        foreach (var (i, card) in Dealt.Index())
        {
            var side = Side(i);
            card.Object.Active = true;
            card.LieFaceDown();
            (card.Box.Position, card.Box.Scale) = (InPack, Vector2.Zero);
            // With three cards the sides are -1, 0 and 1: they rise to x -130, 0 and 130 and y
            // 358, 380 and 358, turned by 13, 0 and -13.
            Move(card, new(side * 130, 380 - side * side * 22), -side * 13, 1.15f, 0.45f, Ease.OutBack);
            Sound("TileLift");
            yield return Pause(0.11f);
        }
        yield return Pause(0.4f);
    }

    /// <summary>They land on the tray, and turn over one by one.</summary>
    public IEnumerable<Wait?> Reveal()
    {
        // A shift other than zero means that a part is away from its place. Parts that already
        // stand there, as they can when bonus cards follow, don't come in again.
        var awaitsAlbum = Album.Box.Shift != Vector2.Zero;
        if (Mat.Box.Shift != Vector2.Zero)
        {
            Mat.Play("Mat_Appear");
        }
        yield return Pause(0.2f);
        foreach (var (i, card) in Dealt.Index())
        {
            Move(card, new(Side(i) * Step, TrayY), 0, 1, 0.4f, Ease.InOutQuart).Then(() => Sound("TileDown", i));
            yield return Pause(0.09f);
        }
        if (awaitsAlbum)
        {
            Album.Play("Album_Appear");
        }
        yield return Pause(0.55f);

        foreach (var (i, card) in Dealt.Index())
        {
            var isEpic = card.CardData.Rarity == Rarity.Epic;
            if (isEpic)
            {
                card.Tremble();
                Sound("Shuffle");
                // An epic card trembles for the whole clip before it turns, and then gets a longer
                // look: 0.7 seconds instead of 0.36.
                yield return Pause(CardClips.Tremble.Length);
            }
            card.Flip();
            Sound(isEpic ? "ChestShine" : "TileSparkle", isEpic ? 0 : i * 2);
            yield return Pause(isEpic ? 0.7f : 0.36f);
        }
        yield return Pause(0.5f);
    }

    /// <summary>Every copy goes to the row while that has room for it, and then the rest to the coins.</summary>
    public IEnumerable<Wait?> Fly()
    {
        foreach (var card in Dealt)
        {
            // Throws if the row has no such card, so the won cards must belong to the tile that
            // Prepare was given.
            var target = missing.Keys.First(inRow => inRow.CardData == card.CardData);
            // With room for 3 and a pile of 5, 3 copies go to the row and 2 stay on the large card
            // for the coins. Without room the card is passed over.
            if (Math.Min(missing[target], card.CurrentAmount) is > 0 and var copies)
            {
                // Taken off before the flight, so that a further pile of the same card would only
                // see the room that remains.
                missing[target] -= copies;
                yield return Run(ToRow(card, target, copies));
            }
        }

        foreach (var card in Dealt)
        {
            card.UndimCard();
        }
        yield return Dealt.Any(card => card.CurrentAmount > 0) ? Run(ToCoins()) : Pause(Pace.NoDuplicateAwardingTime);
    }

    /// <summary>The tile leaves for another one. The tray stays.</summary>
    public IEnumerable<Wait?> MakeWay()
    {
        Album.Play("Album_Leave");
        yield return Pause(CardTableLook.AlbumLeave.Length);
    }

    public void ShowCoins()
    {
        // Called both by ToCoins and when an offer appears, so it must not restart a wallet that
        // is already in place or on its way.
        if (Wallet.Box.Shift != Vector2.Zero && !Wallet.IsPlaying)
        {
            Wallet.Play();
        }
    }

    /// <summary>The empty tray makes room for the tile.</summary>
    public void Clear()
    {
        // Comes before the clips, since the setter resets their speed and they would otherwise
        // rush by after a skip.
        IsSkipped = false;
        Mat.Play("Mat_Rest");
        Album.Play("Album_Rest");
    }

    /// <summary>
    /// The distance from the middle in places: -1, 0, 1 for three piles, -0.5 and 0.5 for two, and
    /// 0 for a single one.
    /// </summary>
    private float Side(int place) => place - (won.Piles.Count - 1) / 2f;

    private void Sound(string tag, int index = 0)
    {
        if (!IsSkipped)
        {
            AudioManager.instance?.PlaySound(tag, index);
        }
    }

    private Tween Move(TileCardController3D card, Vector2 place, float angle, float scale, float seconds, Ease ease)
    {
        seconds /= IsSkipped ? Haste : 1;
        // A skip ends the pauses early, so the card's last move may still be running and would
        // pull against the new one.
        Stage.Tweens.StopAll(card.Object);
        card.Object.TurnTo(angle, seconds).With(ease);
        card.Object.ScaleTo(scale, seconds).With(ease);
        return card.Object.MoveTo(place, seconds).With(ease);
    }

    private TileCardController2D_Simple TakeCopy(TileCardController3D card)
    {
        var copy = MakeFlyingCard();
        TweenRoot.Add(copy.Object);
        copy.Initialize(won.Tile.GetContainer(), card.CardData);
        (copy.Box.CanvasPosition, copy.Box.Scale) = (card.Box.CanvasPosition + new Vector2(0, 70), new Vector2(0.9f));
        // Lowers the card's CurrentAmount, which ToRow passes on as the number left and which ends
        // the loop in ToCoins.
        card.TakeOne();
        return copy;
    }

    private IEnumerable<Wait?> ToRow(TileCardController3D card, TileCardController2D target, int copies)
    {
        if (!IsSkipped)
        {
            card.Raise();
            foreach (var other in Dealt.Where(other => other != card && !other.IsDimmed))
            {
                other.DimCard();
            }
            yield return Pause(Pace.AfterFadeInRelevantCardTime);
        }

        // The skip is looked at again for each copy, so one that comes midway takes effect from
        // the next copy on.
        for (var i = 0; i < copies; i++)
        {
            var copy = TakeCopy(card);
            if (!Flies)
            {
                copy.JustIncrement(card.CurrentAmount, target);
                continue;
            }

            // The loose pace shares out 0.18 seconds: one copy gets all of it, while two would get
            // 0.09 each and are held at the minimum of 0.15.
            var seconds = IsSkipped ? Pace.SkippedFlyTime : Pace.FlyTime(copies);
            copy.GoToTargetAndIncrement(card.CurrentAmount, target, seconds, Pace);
            // The next copy starts only when this one has gone, so they reach the row one by one.
            yield return Wait.While(() => copy.Alive());
        }
        yield return Pause(Pace.WaitBetweenEachCardTime);
    }

    private IEnumerable<Wait?> ToCoins()
    {
        ShowCoins();
        yield return Pause(Pace.AfterShowingDustWalletTime);

        // Chosen once on entry. A later skip doesn't shorten these times, though with a
        // SkippedFlyTime of 0 it still stops further copies from flying.
        var (flight, gap) = IsSkipped
            ? (Pace.SkippedFlyTime, Pace.SkippedFlyTime / 2)
            : (Pace.DuplicateCardFlyTime, Pace.DuplicateWaitBetweenEachCardTime);
        var (total, spare) = (Coins.Amount + won.Coins, Dealt.Sum(card => card.CurrentAmount));
        Dust.Emits = true;
        // Counting starts when the first copy arrives and lasts one gap longer than there are
        // copies: 5 spare ones at 0.16 seconds take 0.96. The total was worked out beforehand,
        // from the amount that Prepare set.
        After(flight, () => Coins.CountTo(total, gap + gap * spare));
        while (Dealt.Where(card => card.CurrentAmount > 0).ToList() is [_, ..] left)
        {
            // Each round takes one copy from every card that has any left: piles of 2 and 1 go
            // first, second, first. Select is lazy, so a copy leaves its card only when its turn
            // comes.
            foreach (var copy in left.Select(TakeCopy))
            {
                if (!Flies)
                {
                    // The coins are counted in one go above, so a copy that doesn't fly can simply
                    // vanish.
                    copy.Object.Destroy();
                    continue;
                }

                copy.GoToWallet(flight, [.. WayToCoins, TweenRoot.Box.FromCanvas(Coins.IconObject.Box.CanvasMiddle)]);
                After(flight, () => AudioManager.instance?.PlaySound("LootBoxItemGetCoin", AudioSourceChannel.Secondary, 0.35f));
                yield return Wait.Seconds(gap);
            }
        }

        // Waits for the last copies to land. TweenRoot must hold nothing but flying copies, or
        // this would never end.
        yield return Wait.Until(() => TweenRoot.Children.Count == 0);
        Dust.Emits = false;
        yield return Pause(Pace.AfterDuplicateAwardingTime);
    }
}
