/*
 * Checks the parameters that a client sends for a room and turns them into a dictionary. Read
 * applies the limits that hold for all rooms, and ReadForDuel adds what a match between people
 * needs: a language, a numeric seed, enough lines and the right challenger. The helpers either
 * return a usable value or throw a refusal, so callers needn't check again. Origin makes the key
 * by which a repeated request is recognised.
 */
using System.Globalization;
using System.Text.Json;
using Global;
using MorlenConnector;
using MorlenMultiplayer;
using Service.Http;

namespace Service.Rooms;

/// <summary>Reads what a client wants its room to be. The opponent's game will set up its match by it.</summary>
public static class RoomParameters
{
    private const int Most = 20;
    /// <summary>
    /// Also the limit for a request's id in Origin.
    /// </summary>
    private const int LongestText = 100;
    private const int LongestRecipe = 3000;

    /// <summary>
    /// The first bad pair refuses the whole list; nothing is dropped silently.
    /// </summary>
    public static Dictionary<string, string> Read(List<KeyValue>? sent)
    {
        var parameters = new Dictionary<string, string>();
        foreach (var pair in sent.AtMost(Most))
        {
            // A board recipe is JSON and needs more space: 101 characters are too many for any
            // other value but fine for a recipe.
            var longest = pair.key == RoomParameter.BoardRecipe ? LongestRecipe : LongestText;
            if (pair is not { key: { Length: <= LongestText } and not RoomParameter.IsClientBotRoom, value: { } value }
                || value.Length > longest)
            {
                throw Refused.Bad("A parameter is empty, too long, or not for players to set.");
            }

            // When a key comes twice, the later value wins.
            parameters[pair.key] = value;
        }

        // Called only for its refusal; the lengths aren't needed here. Without a recipe it looks
        // at the usual board.
        LineLengths(parameters.GetValueOrDefault(RoomParameter.BoardRecipe));
        return parameters;
    }

    /// <summary>Those of a match between people.</summary>
    public static Dictionary<string, string> ReadForDuel(List<KeyValue>? sent, long playerId, int rounds)
    {
        var parameters = Read(sent);
        // Called only for its refusal, too.
        parameters.Language(RoomParameter.Language);
        // The seed must fit a 32-bit integer, so "12.5" and "3000000000" are refused. With five
        // rounds a board of four lines is refused, while one of six will do.
        if (!int.TryParse(parameters.Needed(RoomParameter.Seed), CultureInfo.InvariantCulture, out _)
            || LineLengths(parameters.GetValueOrDefault(RoomParameter.BoardRecipe)).Count < rounds)
        {
            throw Refused.Bad("A duel needs a number as its seed and a line for every round.");
        }

        var player = playerId.ToString(CultureInfo.InvariantCulture);
        // Fills in the caller only where no challenger was sent; one that names somebody else is
        // refused below.
        parameters.TryAdd(RoomParameter.ChallengerUserId, player);
        return parameters[RoomParameter.ChallengerUserId] == player ? parameters : throw new Refused(ServerError.WRONG_USER);
    }

    public static string Needed(this Dictionary<string, string> parameters, string key) =>
        parameters.GetValueOrDefault(key) ?? throw Refused.Bad($"The parameter {key} is missing.");

    /// <summary>
    /// Compares with the names exactly, so other capitals or an enum's number don't pass, as they
    /// might with Enum.Parse.
    /// </summary>
    public static string Language(this Dictionary<string, string> parameters, string key) =>
        Enum.GetNames<DictionaryCode>().Contains(parameters.Needed(key))
            ? parameters[key]
            : throw Refused.Bad("There is no such language.");

    /// <summary>How long the lines of a room's board are. Refuses a board that games refuse.</summary>
    /// <param name="recipeJson">Null for the usual board.</param>
    public static List<int> LineLengths(string? recipeJson)
    {
        // Without a recipe the default one goes through the same test.
        var recipe = recipeJson == null ? new BoardRecipe() : Parse<BoardRecipe>(recipeJson);
        return recipe.IsPlayable ? recipe.LineLengths : throw Refused.Bad("No board can be built by this recipe.");
    }

    public static T Parse<T>(string json)
    {
        try
        {
            // The JSON text "null" parses without an error, so it is turned into one here and
            // refused like any unreadable text.
            return WireJson.Read<T>(json) ?? throw new JsonException();
        }
        catch (Exception error) when (error is JsonException or ArgumentException)
        {
            throw Refused.Bad("A parameter can't be read.");
        }
    }

    /// <summary>What makes a request the same when it comes again. Clients that send no id have a new seed each time.</summary>
    public static string? Origin(Request request, Dictionary<string, string> parameters, string wish) => request.RequestId switch
    {
        { Length: > LongestText } => throw Refused.Bad("The request's id is too long."),
        { } id => "request/" + id,
        null => parameters.TryGetValue(RoomParameter.Seed, out var seed) ? $"seed/{seed}/{wish}" : null,
    };
}
