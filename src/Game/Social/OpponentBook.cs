using MorlenConnector;

namespace Global;

/// <summary>The shipped opponents: the guide, bots that say so, and those that pass for people.</summary>
internal sealed class OpponentBook
{
    private const string File = "players/opponents.json";

    public DisplayUser Guide { get; set; } = new();

    public List<DisplayUser> Bots { get; set; } = [new()];

    /// <summary>Ten, one for each last digit of an id.</summary>
    public List<DisplayUser> People { get; set; } = [.. Enumerable.Range(0, 10).Select(_ => new DisplayUser())];

    public static OpponentBook Read()
    {
        var book = Content.ReadJson<OpponentBook>(File, WireJson.Options) ?? new OpponentBook();
        foreach (var user in book.Bots.Concat(book.People).Append(book.Guide))
        {
            user.Username = user.DisplayName;
            user.PublicWriteData = new QvPublicUserStateData();
        }

        return book;
    }
}
