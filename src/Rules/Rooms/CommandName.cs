/*
 * Names the moves in a room's history; DuelRules finds joins, rounds and dropouts by these
 * strings, so a changed value no longer matches moves stored under the old one.
 */
namespace MorlenMultiplayer;

/// <summary>What can stand in a room's history.</summary>
public static class CommandName
{
    public const string JoinGame = "join_game";
    /// <summary>
    /// DuelRules.HasSubmitted counts one for round 3 as covering rounds 0 to 2 too.
    /// </summary>
    public const string SubmitRound = "submit_round";
    public const string SubmitQuality = "submit_quality";
    public const string DeclineGame = "decline_game";
    public const string InviteToGame = "invite_to_game";
    public const string SetInitialState = "set_initial_state";
    public const string SetPlayerEndState = "set_player_end_state";
    public const string Resign = "resign";
    public const string DoNotRecord = "do_not_record";
    public const string UpdateParticipantState = "update_participant_state";

    // Only the service gives these.
    public const string TimeoutRoundPlayer = "timeout_round_player";
    public const string RankingUpdates = "ranking_updates";
    public const string EndEvent = "end_event";
}
