/*
 * Carries out the player's moves in a duel. Joining and playing first check that the room isn't
 * finished, then send their commands and at once take the predicted room from the current refresh
 * result; later Adopt puts the service's copy in its place. The field room can thus change twice
 * for one move, and reads after the call already show the prediction. Declining and leaving wait
 * for the answer, and setting the end state leaves this object as it is.
 */
using static MorlenMultiplayer.RoundBased.RoundBasedCommands;

namespace MorlenMultiplayer.RoundBased;

public abstract partial class RoundBasedRoom<TPlayerState, TRoundPayload, TSelf>
{
    public void AcceptInvite(TPlayerState playerState, Action<MorlenResult<TSelf>>? callback = null) =>
        Join(callback, CreateJoinCommand(playerState));

    /// <summary>
    /// The index is 0 because a player who is only now joining has no earlier round. The join
    /// stands before the round in the list, in the order in which the two should take effect.
    /// </summary>
    public void AcceptInviteAndPlayRound(
        TPlayerState playerState, TRoundPayload roundPayload, Action<MorlenResult<TSelf>>? callback = null) =>
        Join(callback, CreateJoinCommand(playerState), CreateSubmitRoundCommand(0, roundPayload.GetScore(), roundPayload));

    public void DeclineInvite(Action<MorlenResult<TSelf>>? callback = null)
    {
        ValidateNotFinished();
        if (History.GetLastInvocationByPredicateOrNull(IsOpenInvitation) is not { InvokerUserId: var inviter })
        {
            // With no open invitation nothing is sent. That counts as success, and the callback
            // runs before this method returns.
            callback?.Invoke(MorlenResult<TSelf>.CreateWithResult((TSelf)this));
            return;
        }

        var commands = AsyncInvokedCommand.ListOf(CreateDeclineCommand(inviter));
        multiplayerMethods.DeclineInviteToRoom(new() { RoomId = Id, Inviter = inviter, InvokedCommands = commands }, Adopt(callback));
    }

    public void PlayRound(TRoundPayload roundPayload, Action<MorlenResult<TSelf>>? callback = null) =>
        Play(callback, Submit(roundPayload));

    public void PlayRoundAndSubmitFinalGameQuality(
        TRoundPayload roundPayload, int gameQuality, bool shouldSkipRecording, Action<MorlenResult<TSelf>>? callback = null)
    {
        // The order is the optional do-not-record, then the quality, then the round. The round
        // goes last because it may end the game, and the others belong to a game that is still
        // running.
        IEngineCommandRequest[] last = [CreateSubmitGameQualityCommand(gameQuality), Submit(roundPayload)];
        Play(callback, shouldSkipRecording ? [CreateDoNotRecordCommand(), .. last] : last);
    }

    public void PlayRoundAndSubmitFinalGameQuality(
        TRoundPayload roundPayload, int gameQuality, Action<MorlenResult<TSelf>>? callback = null) =>
        PlayRoundAndSubmitFinalGameQuality(roundPayload, gameQuality, shouldSkipRecording: false, callback);

    public void Resign(Action<MorlenResult<TSelf>>? callback = null) => Play(callback, ResignCommand());

    public void LeaveRoom(Action<MorlenResult<TSelf>>? callback = null)
    {
        // Asks the room and not GetStatus, so that a declined room, which is finished too, can
        // also be left.
        if (!room.IsFinished)
        {
            throw new InvalidOperationException("can not leave room if the room is not finished");
        }

        multiplayerMethods.LeaveRoom(new() { RoomId = Id }, Adopt(callback));
    }

    /// <summary>Replaces the earlier one as a whole.</summary>
    public void SetMyEndState(Dictionary<string, string> state) => multiplayerMethods.InvokeEngineCommands(
        new() { RoomId = Id, InvokedCommands = AsyncInvokedCommand.ListOf(SetPlayerEndState(state)) });

    /// <summary>
    /// Takes the index from the room as this object holds it now, so the command has to be built
    /// before the move is sent and the prediction moves on.
    /// </summary>
    private IEngineCommandRequest Submit(TRoundPayload round) =>
        CreateSubmitRoundCommand(GetCurrentRoundIndex(), round.GetScore(), round);

    /// <summary>
    /// Open means that the move invites this player and that none of their refusals names its
    /// inviter. Refusals go by inviter: after declining user 7, an invitation from user 9 is still
    /// open.
    /// </summary>
    private bool IsOpenInvitation(ICommandInvocation move) =>
        move.Command == CommandName.InviteToGame
        && DuelRules.Invitees(move).Contains(Me)
        && !History.By(Me, CommandName.DeclineGame)
            .Any(refusal => refusal.GenericPayload.GetPayload<DeclineGameDictionaryPayload>().Inviter == move.InvokerUserId);

    private void Join(Action<MorlenResult<TSelf>>? callback, params IEngineCommandRequest[] commands)
    {
        ValidateNotFinished();
        multiplayerMethods.JoinRoom(new() { RoomId = Id, InvokedCommands = AsyncInvokedCommand.ListOf(commands) }, Adopt(callback));
        // Has to follow the call above, which may have changed the picture. An invited player's
        // room is looked up among the received invites; if it isn't there, the held copy stays.
        room = multiplayerMethods.CurrentRefreshResult.ReceivedInvites.Find(invite => invite.Room.Id == Id)?.Room ?? room;
    }

    private void Play(Action<MorlenResult<TSelf>>? callback, params IEngineCommandRequest[] commands)
    {
        ValidateNotFinished();
        multiplayerMethods.InvokeEngineCommands(
            new() { RoomId = Id, InvokedCommands = AsyncInvokedCommand.ListOf(commands) }, Adopt(callback));

        // A challenge that is still unanswered stands among the sent invites only.
        room = multiplayerMethods.CurrentRefreshResult.AllRooms.FirstOrDefault(predicted => predicted.Id == Id) ?? room;
    }

    /// <summary>Takes the service's copy when it comes. After an error the prediction stays.</summary>
    private Action<MorlenResult<IRoom>> Adopt(Action<MorlenResult<TSelf>>? callback) => answer =>
    {
        // The room is replaced before the callback runs, because the callback gets this same
        // object and may read it straight away. Other objects for the same duel keep their older
        // copy.
        room = answer.HasError() ? room : answer.Result;
        callback?.Invoke(answer.Select(_ => (TSelf)this));
    };
}
