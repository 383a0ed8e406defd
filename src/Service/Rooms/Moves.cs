/*
 * Turns the commands of a request into invocations that can be stored and passed on to other
 * players. Read checks the length, then Payloads picks the type and the checks for each command,
 * and Of serialises the decoded values anew under the caller's id. A failure anywhere in a list
 * refuses the whole list, so no half of a request is played. FitBoard is the one check that needs
 * several rounds at once, and is called by those who have them.
 */
using System.Text;
using System.Text.Json;
using Backend;
using Global;
using MorlenConnector;
using MorlenMultiplayer;
using MorlenMultiplayer.RoundBased;
using Service.Http;

namespace Service.Rooms;

/// <summary>
/// Reads the commands of a request. Other players' games will decode them, so each payload is read here as they will
/// read it and written anew. Whoever sent the request is the one who moves.
/// </summary>
public static class Moves
{
    private const int LongestName = 100;
    /// <summary>
    /// Bounds the score with bonuses, and thereby the plain score, which may not exceed it.
    /// </summary>
    private const int HighestScore = 100_000;
    private const int MostTiles = 1000;

    public static List<ICommandInvocation> Read(List<EngineCommand>? commands, long playerId) =>
        commands.AtMost(Limits.MovesAtOnce).ConvertAll(command => Read(command, playerId));

    /// <summary>The commands of a request that must bring the player into a duel.</summary>
    public static List<ICommandInvocation> Joining(List<EngineCommand>? commands, long playerId) =>
        Read(commands, playerId) is [{ Command: CommandName.JoinGame }, ..] moves
            ? moves
            : throw Refused.Bad($"The first command must be {CommandName.JoinGame}.");

    /// <summary>
    /// The first payload is bytes for the game, the second a dictionary that the rules here read.
    /// Either may be left out.
    /// </summary>
    public static ICommandInvocation Of(string command, long playerId, object? forGame = null, object? forRules = null) =>
        new CommonCommandInvocation
        {
            Command = command,
            InvokerUserId = playerId,
            Payload = new ByteArrayPayload(forGame == null ? null : BytePayloadUtil.ToJson(forGame)),
            GenericPayload = forRules == null ? new DictionaryGenericPayload() : DictionaryGenericPayload.Of(forRules),
        };

    /// <summary>
    /// The invitee is the one who moves; the inviter is only named in the payload.
    /// </summary>
    public static ICommandInvocation Refusal(long invitee, long inviter) =>
        Of(CommandName.DeclineGame, invitee, forRules: new DeclineGameDictionaryPayload(inviter));

    /// <summary>Whether a player's words can lie on the board together. The opponent's game gives up on those that can't.</summary>
    public static bool FitBoard(IEnumerable<ICommandInvocation> rounds, string? recipe) => RoundData.FitBoard(
        [.. rounds.Select(round => RoundData.Of(BytePayloadUtil.FromJson<QvRound>(round.Payload)))],
        RoomParameters.LineLengths(recipe));

    private static ICommandInvocation Read(EngineCommand sent, long playerId)
    {
        // Measures the text as sent. Base64 takes four characters for three bytes, so 4,000
        // characters hold at most 3,000 bytes. A missing payload passes.
        if (sent.payload?.Length > Limits.MoveText || sent.genericPayload?.Length > Limits.MoveText)
        {
            throw Refused.Bad("A payload is too long.");
        }

        try
        {
            var (forGame, forRules) = Payloads(sent);
            // The command can't be null here, since Payloads has refused whatever it doesn't know.
            return Of(sent.command!, playerId, forGame, forRules);
        }
        catch (Exception error) when (error is JsonException or FormatException or InvalidOperationException or ArgumentException)
        {
            throw Refused.Bad($"The payload of {sent.command} can't be read.");
        }
    }

    /// <summary>
    /// The list of what players may send. Announcements such as RankingUpdates aren't in it, so
    /// nobody can send them as a move. Resign and DoNotRecord drop any payload that came along.
    /// </summary>
    private static (object? ForGame, object? ForRules) Payloads(EngineCommand sent) => sent.command switch
    {
        CommandName.JoinGame => (Bytes<QvPlayer>(sent, player => !(player.TileBack?.Length > LongestName)), null),
        CommandName.SubmitRound => Round(sent),
        CommandName.SubmitQuality => (Bytes<int>(sent), null),
        CommandName.DeclineGame => (null, Values<DeclineGameDictionaryPayload>(sent)),
        CommandName.InviteToGame => (null, Values<InviteToGameDictionaryPayload>(sent)),
        CommandName.SetInitialState => (Bytes<JsonElement>(sent, IsObject), null),
        CommandName.SetPlayerEndState => (Bytes<Dictionary<string, string?>>(sent, state => !state.ContainsValue(null)), null),
        CommandName.Resign or CommandName.DoNotRecord => (null, null),
        CommandName.UpdateParticipantState => Standing(sent),
        _ => throw Refused.Bad("Players can't give this command."),
    };

    /// <summary>
    /// The score stands in both payloads: one is shown by the opponent's game, the other is summed
    /// for the rating. A round that says 40 in one and 45 in the other is refused.
    /// </summary>
    private static (object, object) Round(EngineCommand sent)
    {
        var summary = Values<SubmitRoundDictionaryPayload>(sent);
        return (Bytes<QvRound>(sent, round => IsPossible(round) && round.GetScore() == summary.Score), summary);
    }

    /// <summary>
    /// A score of 40 with 55 after bonuses passes, 40 with 35 doesn't. A missing word counts as
    /// empty and passes. Runes are tested, not chars, so a letter made of a surrogate pair is seen
    /// whole.
    /// </summary>
    private static bool IsPossible(QvRound round) =>
        round is { Score: >= 0, ScoreWithMatchBonuses: <= HighestScore, DrawnTileCount: >= 0 and <= MostTiles }
        && round.ScoreWithMatchBonuses >= round.Score
        && (round.PlayedWord ?? "").EnumerateRunes().All(Rune.IsLetter);

    /// <summary>Leagues may keep more in it than the game's events do.</summary>
    private static (object, object?) Standing(EngineCommand sent)
    {
        // Called only because it throws if the events' type can't be read from it. What is kept is
        // the whole object below, with fields that this type doesn't know.
        Bytes<QvEventPlayerState>(sent);
        return (Bytes<JsonElement>(sent, IsObject), sent.genericPayload == null ? null : Values<LeagueScoreUpdate>(sent));
    }

    private static bool IsObject(JsonElement value) => value.ValueKind == JsonValueKind.Object;

    private static T Values<T>(EngineCommand sent) => DictionaryGenericPayload.FromJson(sent.genericPayload).GetPayload<T>();

    private static T Bytes<T>(EngineCommand sent, Func<T, bool>? isSound = null)
    {
        var record = BytePayloadUtil.FromJson<T>(new ByteArrayPayload(Convert.FromBase64String(sent.payload ?? "")));
        // Without a check the comparison is null == false, which isn't true, so the record is
        // accepted. The exception is caught in Read and becomes a refusal.
        return isSound?.Invoke(record) == false ? throw new FormatException() : record;
    }
}
