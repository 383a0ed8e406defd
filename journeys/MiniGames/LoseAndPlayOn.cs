/*
 * Loses level 12, pays to play on, uses each booster once, then resigns, wins the same level and
 * kills the game to see what was stored. The numbers hang together: 20 gems less 10 for playing on
 * leave 10, and these must still be there when the shop has been opened and closed. Later checks
 * compare with the rack, the free tiles and the tile count taken along the way, so the steps can't
 * change places.
 */
using Engine;
using Global;
using RuruVeze;

namespace Journeys;

/// <summary>A full rack, a paid way on, all three boosters until the gems are gone, and a win that is kept.</summary>
public sealed class LoseAndPlayOn : Journey
{
    public override void Play(Table table)
    {
        var robin = table.Join(prepared: new() { Level = Gardener.OpenAtLevel, Gems = 20 });
        var gardener = new Gardener(robin);
        Array.ForEach(Enum.GetValues<BoosterType>(), booster => gardener.Own(booster, 1));
        gardener.Enter(12).Lose();
        // Taken before playing on, as the order to compare with: the tiles on the shelf, followed
        // by the 4 still in the rack, must give this same sequence.
        var rack = gardener.Rack;
        robin.Expect("playing on has its price", robin.Sees("PlayOn/Cost")!.Get<Text>()!.Content == "10");
        robin.Tap("PlayOn");
        robin.Wait(0.5f);
        var shelf = gardener.Free.FindAll(move => move.Board == Level.OverflowBoard);
        robin.Expect("ten gems are paid", robin.Account.Gems == 10);
        robin.Expect("the first three lie on the shelf", shelf.Select(move => move.Motif).Concat(gardener.Rack).SequenceEqual(rack));
        robin.Picture("shelf");

        gardener.Click(shelf[0]);
        gardener.Use(BoosterType.Undo);
        robin.Expect("the tile is back on the shelf", gardener.Free.Contains(shelf[0]) && gardener.Rack.Count == 4);
        // Read after the undo and before the shuffle. The shuffle is judged by the free tiles, the
        // match by the count, and the count serves again once the shop is closed.
        var (free, tiles) = (gardener.Free, gardener.Game.MatchData!.GetRemainingTileCount());
        gardener.Use(BoosterType.Shuffle);
        robin.Expect("other tiles lie on top", !gardener.Free.SequenceEqual(free));
        gardener.Use(BoosterType.Match);
        robin.Expect("three tiles are gone", gardener.Game.MatchData.GetRemainingTileCount() == tiles - 3);
        robin.Expect("all three show their price", Enum.GetValues<BoosterType>().All(booster =>
            gardener.Owned(booster) == 0 && robin.Sees($"Boosters/{booster}/Price") != null));

        // No match booster is left and 10 gems don't pay for one, so this use opens the shop and
        // takes no tiles.
        gardener.Use(BoosterType.Match);
        robin.Expect("the shop is open", PopupManager.Instance!.CurrentPopupType == PopupTypes.MiniShop);
        robin.Press(Key.Escape);
        gardener.AwaitTiles();
        robin.Expect("nothing is lost", robin.Account.Gems == 10 && gardener.Game.MatchData.GetRemainingTileCount() == tiles - 3);

        // What a shuffle leaves is chance, so the win is that of a second try.
        robin.Tap("Menu");
        robin.Tap("Resign");
        robin.Tap("Leave");
        robin.UntilScene(SceneNames.Home);
        gardener.Enter(12).Win();
        // The killed game's folder is all that passes to the new one. A new Player needs a new
        // Gardener, and the event must be there before its progress is read.
        robin = table.Join(dataFolder: table.Kill(robin));
        gardener = new Gardener(robin);
        gardener.AwaitEvent();
        robin.Expect("the loss and the win are stored", gardener.Progress is { Level: 12, RoundsCompleted: 1, EventRoundsPlayed: [0, 0] });
    }
}
