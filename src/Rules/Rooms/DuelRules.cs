using System.Globalization;

namespace MorlenMultiplayer.RoundBased;

/// <summary>What follows from a move in a duel.</summary>
/// <param name="Next">The new round; null when it stays the same.</param>
public readonly record struct DuelStep(RoundBasedDictionaryState? Next = null, bool IsOver = false);

/// <summary>How a duel goes on. The service decides by these rules and clients predict by them.</summary>
public static class DuelRules
{
    /// <summary>After a round, a resignation or a time-out between people. The history ends with that move.</summary>
    public static DuelStep AfterLiveMove(IMultiplayerGameState state, ICommandInvocationStack history)
    {
        var players = Players(history);
        var active = players.FindAll(player => IsActive(history, player));
        if (players.Count == 1 && active.Count == 1)
        {
            // Nobody has left: the opponent is yet to be found.
            return default;
        }

        if (active.Count <= 1)
        {
            return new DuelStep(IsOver: true);
        }

        var round = state.GenericState.GetPayload<RoundBasedDictionaryState>();
        if (!active.TrueForAll(player => HasSubmitted(history, player, round.CurrentRoundIndex)))
        {
            return default;
        }

        var next = round with { CurrentRoundIndex = round.CurrentRoundIndex + 1 };
        return next.CurrentRoundIndex < MaxRounds(state) ? new DuelStep(next) : new DuelStep(IsOver: true);
    }

    /// <summary>A recording has played all its rounds already, so each of the player's moves the match on.</summary>
    public static DuelStep AfterRecordedRound(IMultiplayerGameState state)
    {
        var round = state.GenericState.GetPayload<RoundBasedDictionaryState>();
        var next = round with { CurrentRoundIndex = round.CurrentRoundIndex + 1 };
        return new DuelStep(next, next.CurrentRoundIndex >= MaxRounds(state));
    }

    public static int MaxRounds(IMultiplayerGameState state) =>
        int.Parse(state.GameMetadata.ServerParameters.Get(RoomParameter.MaxRounds) ?? "", CultureInfo.InvariantCulture);

    /// <summary>Who is invited counts before joining.</summary>
    public static List<long> Players(ICommandInvocationStack history) =>
    [
        .. history.GetAllAvailableInvocations(CommandName.JoinGame).Select(join => join.InvokerUserId)
            .Union(history.GetAllAvailableInvocations(CommandName.InviteToGame).SelectMany(Invitees)),
    ];

    public static List<long> Invitees(ICommandInvocation invitation) =>
        invitation.GenericPayload.GetPayload<InviteToGameDictionaryPayload>().Invitees;

    public static bool HasJoined(ICommandInvocationStack history, long player) =>
        history.By(player, CommandName.JoinGame).Any();

    public static bool IsActive(ICommandInvocationStack history, long player) =>
        Dropout(history, player) == null && !history.By(player, CommandName.DeclineGame).Any();

    /// <summary>The player's newest resignation or time-out.</summary>
    public static ICommandInvocation? Dropout(ICommandInvocationStack history, long player) =>
        history.GetLastInvocationByPredicateOrNull(move => move.Command switch
        {
            CommandName.Resign => move.InvokerUserId == player,
            CommandName.TimeoutRoundPlayer =>
                move.GenericPayload.GetPayload<TimeoutRoundPlayerDictionaryPayload>().UserId == player,
            _ => false,
        });

    public static bool HasSubmitted(ICommandInvocationStack history, long player, int round) => history
        .By(player, CommandName.SubmitRound)
        .Any(move => move.GenericPayload.GetPayload<SubmitRoundDictionaryPayload>().RoundIndex >= round);
}
