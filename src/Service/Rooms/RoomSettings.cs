using Service.Files;
using Service.Http;

namespace Service.Rooms;

public enum RoomKind
{
    Challenge,
    Random,
    Recording,
    Happening,
    Event,
    League,
}

/// <summary>Something that clients can ask for by name.</summary>
/// <param name="Ranking">The rating that its duels change, if any.</param>
/// <param name="Size">How many players its rooms hold at most.</param>
/// <param name="RoundTime">In place of the usual one.</param>
public sealed record RoomTemplate(
    RoomKind Kind, string? Ranking = null, int Size = 2, TimeSpan Duration = default, TimeSpan RewardTime = default, TimeSpan? RoundTime = null);

/// <summary>What the file of rooms says.</summary>
public sealed record RoomSettings(
    int Rounds,
    TimeSpan RoundTime,
    TimeSpan KeptFinished,
    TimeSpan KeptCollected,
    TimeSpan KeptDeclined,
    TimeSpan LateScores,
    Dictionary<string, RoomTemplate> Templates)
{
    public static RoomSettings Read(string text)
    {
        var settings = ContentJson.Read<RoomSettings>(text);
        if (settings.Rounds < 1 || settings.RoundTime <= TimeSpan.Zero)
        {
            throw ContentJson.Bad(text, "rounds", "A duel needs rounds, and time for each.");
        }

        foreach (var (name, template) in settings.Templates)
        {
            if (template.Size < 1
                || template.RoundTime <= TimeSpan.Zero
                || (template.Kind is RoomKind.Event or RoomKind.League && template.Duration <= TimeSpan.Zero))
            {
                throw ContentJson.Bad(text, name, "It needs a size and a duration, and time for a round.");
            }
        }

        return settings;
    }

    public RoomTemplate Template(string? name) => Templates.GetValueOrDefault(name ?? "") ?? throw Refused.NotFound("template");
}
