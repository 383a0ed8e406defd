namespace Game.Home;

/// <summary>A match against the bot on this machine, which always waits for the player.</summary>
internal sealed class BotMatchItem : SortableItem
{
    public BotMatchItem() => TileSortType = SortType.yourMove;

    public required MatchCard Card { get; init; }

    public required MatchReport Report { get; init; }

    protected override void Added() => Card.Clicked += () => MatchController.getInstance().Resume(Report);
}
