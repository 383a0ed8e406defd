using BoardEngine;
using Engine;
using Global;
using RuruVeze;
using TileLevels;

namespace Journeys;

/// <summary>Plays the tile-match game with the pointer.</summary>
public sealed class Gardener(Player player)
{
    /// <summary>The mini-game's event is open to players of this level.</summary>
    public const int OpenAtLevel = 8;

    public RuruVezeController Game => RuruVezeController.Instance!;

    public MiniGameProgressUserState Progress => Methods.GetCreateMiniGamesProgressUserState(Methods.GetActiveHappening(), false)!;

    /// <summary>The motifs in the rack, from the left.</summary>
    public List<int> Rack => Game.Boards.RackBoardController.GetTileModels().ConvertAll(tile => tile.TopMotif);

    /// <summary>What can be taken now.</summary>
    public List<Move> Free =>
    [
        .. Game.Boards.TakingBoards.SelectMany(board => board.GetTileModels())
            .Where(tile => tile is { IsTopmost: true, TileElements: [_, ..] })
            .Select(tile => new Move(tile.BoardId, tile.Cell, tile.TopMotif)),
    ];

    private static MiniGameEventMethods Methods => MiniGameEventMethods.Get();

    public void AwaitEvent() => player.Until("the mini-game's event", () => Methods.HasActiveHappening());

    /// <summary>What the map's button does.</summary>
    public bool StartRound()
    {
        var map = Methods.GetActiveEventContent<MapEventConfiguration>()!;
        return MiniGamesController.Instance!.StartMatch(map, StartLocation.HomeScreen, map.RoundConfigurations[0].EntryCost[0]);
    }

    /// <summary>Goes straight into a level, counted from 1, and has nine tickets left.</summary>
    public Gardener Enter(int level, bool withLesson = false)
    {
        AwaitEvent();
        Progress.Level = level - 1;
        Progress.CompleteTutorialLevels = withLesson ? [] : [level - 1];
        InventoryController.Instance.SetCurrencyAmount(EventCurrencies.MiniGameTicket, 10, MiniGameTickets.ItemId);
        var before = RuruVezeController.Instance;
        player.Expect("the round starts", StartRound());
        player.Until("the new level", () => RuruVezeController.Instance != before);
        AwaitTiles();
        return this;
    }

    public void AwaitTiles() => player.Until("tiles can be taken", () => RuruVezeController.Instance is { Input.IsListening: true });

    public void Own(BoosterType booster, int amount) =>
        InventoryController.Instance.SetCurrencyAmount(EventCurrencies.MiniGameBooster, amount, $"RuruVeze{booster}");

    public int Owned(BoosterType booster) => InventoryController.Instance.GetCurrencyAmount(EventCurrencies.MiniGameBooster, $"RuruVeze{booster}");

    public void Use(BoosterType booster)
    {
        player.Tap($"Boosters/{booster}");
        player.Wait(1);
    }

    public TileView ViewOf(Move move)
    {
        var board = Game.Boards.TakingBoards.First(board => board.GetBoardId() == move.Board);
        return board.GetTileView(board.GetTileModel(move.Cell)!)!;
    }

    /// <summary>Clicks at once, also while others fly.</summary>
    public void Click(Move move) => player.Tap(ViewOf(move).Elements[^1].Box.CanvasMiddle);

    /// <summary>Does what the guide shows, until such a step comes or he has nothing more to say.</summary>
    public void FollowLesson(Predicate<RuruVezeTutorialStep>? until = null)
    {
        while (Game.Tutorial.CurrentStep is { } step && until?.Invoke(step) != true)
        {
            Obey();
            player.Until("the lesson goes on", () => !ReferenceEquals(Game.Tutorial.CurrentStep, step));
        }
    }

    /// <summary>Does what the guide shows right now, if he shows anything.</summary>
    public void Obey()
    {
        var step = Game.Tutorial.CurrentStep;
        if (step is ClickContinueStep)
        {
            player.Tap(TutorialTerms.TAG_AREA_TILE_CORE_CONTINUE_BUTTON);
        }
        else if (step is ForcedTileTapStep or ForcedAnyTilesTapStep)
        {
            var named = step is ForcedTileTapStep one ? [one.ForcedTile] : ((ForcedAnyTilesTapStep)step).ForcedTiles;
            Free.Where(move => named.Any(tile => tile.Names(ViewOf(move)))).Take(1).ToList().ForEach(Click);
        }
    }

    /// <summary>Plays the solver's moves briskly, from a level whose rack and shelf are empty.</summary>
    public void Win()
    {
        var moves = Solver.Solve(Game.MatchData!.Level);
        player.Expect("the level can be won", moves != null);
        foreach (var move in moves!)
        {
            player.Until("the rack has room", () => Rack.Count < Level.RackSize);
            Click(move);
        }

        player.Until("the cheer", () => player.Sees(nameof(LevelFinishedPopup)) != null);
    }

    /// <summary>Takes what fits worst, until the rack is full.</summary>
    public void Lose()
    {
        while (Rack.Count < Level.RackSize)
        {
            Click(Free.MinBy(move => Rack.Count(motif => motif == move.Motif)));
            player.Wait(0.35f);
        }

        player.Until("the game is over", () => player.Sees(nameof(GameOverPopup)) != null);
    }
}
