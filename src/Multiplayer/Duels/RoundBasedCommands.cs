/*
 * Builds the requests that duels send: a command name, mostly with a payload, and for some a
 * second object for the rules. Nothing is sent from here; the room and the backend put the
 * requests into a list and pass it to multiplayerMethods.
 */
using static MorlenMultiplayer.CommonEngineCommandRequest;

namespace MorlenMultiplayer.RoundBased;

/// <summary>All that a player can do in a duel.</summary>
public static class RoundBasedCommands
{
    public static IEngineCommandRequest CreateJoinCommand(object playerState) => Of(CommandName.JoinGame, playerState);

    /// <summary>
    /// The index counts from 0. Index and score travel beside the round in an object of their own,
    /// since the round's type belongs to the game.
    /// </summary>
    public static IEngineCommandRequest CreateSubmitRoundCommand(int roundIndex, double score, object round) =>
        Of(CommandName.SubmitRound, round, new SubmitRoundDictionaryPayload(roundIndex, score));

    public static IEngineCommandRequest CreateSubmitGameQualityCommand(int quality) => Of(CommandName.SubmitQuality, quality);

    /// <summary>
    /// Names the inviter, because a refusal is matched with its invitation by that id.
    /// </summary>
    public static IEngineCommandRequest CreateDeclineCommand(long inviter) =>
        Of(CommandName.DeclineGame, forRules: new DeclineGameDictionaryPayload(inviter));

    public static IEngineCommandRequest CreateInviteCommand(List<long> invitees) =>
        Of(CommandName.InviteToGame, forRules: new InviteToGameDictionaryPayload(invitees));

    public static IEngineCommandRequest SetInitialState(object state) => Of(CommandName.SetInitialState, state);

    public static IEngineCommandRequest SetPlayerEndState(Dictionary<string, string> state) => Of(CommandName.SetPlayerEndState, state);

    public static IEngineCommandRequest ResignCommand() => Of(CommandName.Resign);

    public static IEngineCommandRequest CreateDoNotRecordCommand() => Of(CommandName.DoNotRecord);
}
