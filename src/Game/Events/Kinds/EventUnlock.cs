/// <summary>The level that opens a kind of event, and how the player hears of it.</summary>
/// <param name="Key">Of the road's rung; players without the road have the level.</param>
public sealed record EventUnlock(
    Func<EventSettings, string> Key,
    Func<EventSettings, int> Level,
    string PopupImage,
    string RoadIcon,
    string RoadTitle);
