/*
 * Moves letters between tray and rack by drag and tap, and compares Hand.Word after each move with
 * the order that the drop should give. The rack is emptied between the parts by Clear, because
 * each part counts on a known start. A last part swipes the score card to the opponent's side and
 * back.
 */
using MatchMain;

namespace Journeys;

/// <summary>Somebody who sorts the letters by hand, and looks at the opponent's card meanwhile.</summary>
public sealed class RackByHand : Journey
{
    public override void Play(Table table)
    {
        var robin = table.Join();
        var hand = new Hand(robin);
        robin.Tap("Play");
        hand.AwaitTurn();

        var (a, b, c) = (Hand.Letters[0], Hand.Letters[1], Hand.Letters[2]);
        hand.Spell($"{a}{b}");
        // Dropped halfway between the first two tiles, the third letter goes between them: a b
        // becomes a c b.
        hand.Drag(hand.InTray(c), (hand.InRack(0).Box.CanvasMiddle + hand.InRack(1).Box.CanvasMiddle) / 2);
        robin.Expect("two tiles made room for the third", Hand.Word == $"{a}{c}{b}");
        robin.Picture("three-letters");
        hand.Drag(hand.InRack(0), hand.InRack(2).Box.CanvasMiddle);
        robin.Expect("the first letter came last", Hand.Word == $"{c}{b}{a}");
        hand.Drag(hand.InRack(1), new(0, -400));
        robin.Expect("the middle one went back", Hand.Word == $"{c}{a}");

        Clear(robin, hand);
        TapBelowFlyingTile(robin, hand);
        Clear(robin, hand);
        var order = Tray();
        // The rack is empty now, so the button that cleared it before shuffles the tray instead.
        robin.Tap("ShuffleClear");
        hand.AwaitTurn();
        robin.Expect("the same letters lie otherwise", Tray() != order && Hand.Letters.Order().SequenceEqual(order.Order()));

        robin.Drag(new(200, 200), new(-200, 200));
        robin.Wait(0.5f);
        robin.Picture("opponents-card");
        robin.Expect("the opponent's card is in front", OpponentsCardShows(robin));
        robin.Drag(new(-200, 200), new(200, 200));
        robin.Wait(0.5f);
        robin.Expect("the player's own is back", !OpponentsCardShows(robin));
    }

    private static void Clear(Player robin, Hand hand)
    {
        robin.Tap("ShuffleClear");
        robin.Until("the rack is clear", () => Hand.Word == "");
        hand.AwaitTurn();
    }

    /// <summary>The lower row's tiles fly over the upper row.</summary>
    private static void TapBelowFlyingTile(Player robin, Hand hand)
    {
        // Tile 6 starts in the lower row and tile 2 lies above it. The second tap is made once the
        // first tile has risen to within 60 of the other's middle, so it has to reach the resting
        // tile although another one is flying across it.
        var tiles = TileCanvasScript.getInstance().TileSprites;
        var (flying, next) = (tiles[6]!, tiles[2]!);
        robin.Tap(flying.Box.CanvasMiddle);
        robin.Until("it is over the other", () => flying.Box.CanvasMiddle.Y > next.Box.CanvasMiddle.Y - 60);
        robin.Tap(next.Box.CanvasMiddle);
        robin.Expect("both letters go to the rack", Hand.Word == flying.tileData.letter + next.tileData.letter);
        hand.AwaitTurn();
    }

    /// <summary>The tray's letters, place by place.</summary>
    private static string Tray() =>
        string.Concat(TileCanvasScript.getInstance().TileSprites.Select(tile => tile?.tileData.letter ?? "-"));

    /// <summary>
    /// The card counts as shown when the opponent's score lines lie within half a stage width of
    /// the middle. With no such lines the answer would be true, so the later check for false also
    /// proves that there are some.
    /// </summary>
    private static bool OpponentsCardShows(Player player) => player.Stage.Root.FindAll<ScoreLineSprite>()
        .Where(line => MatchModel.getInstance().scoreLines2.Contains(line.scoreLine!))
        .All(line => Math.Abs(line.Box.CanvasPosition.X) < Engine.Stage.Width / 2f);
}
