using BrastelApi.Happenings;

/// <summary>
/// The prize of a place in an event's room. The room takes one claim of a player and keeps its time, by which a device
/// knows its own.
/// </summary>
/// <param name="Happening">Its id.</param>
public sealed record PlaceClaim(string Happening, DateTime Time) : OwedPrize(Happening)
{
    private static QuintleHappeningsMethods? Events => QuintleHappeningsMethods.Get();

    private HappeningData? Data => Events?.GetHappeningWIthID(Happening);

    private EventRanking? Ranking => Events is { KnowsRooms: true } events ? events.GetMethodsOwner(Data)?.Ranking : null;

    internal override Promise<bool>? Ask() => Ranking?.AskFor(Data!, Time);

    protected override List<EventReward> Book(bool isFirst) => isFirst ? Ranking!.BookPlace(Data!) : [];
}
