/*
 * Gives callers a typed signature for the events of a game, its rounds, the economy and magic. The
 * bodies are empty, so a call evaluates its arguments and does nothing more. Parameters stand in
 * alphabetical order, which puts strings of different meaning side by side; named arguments keep
 * them from being swapped unnoticed.
 */
namespace Kov.Core.Tracking;

/// <summary>The events of the tracking schema. Names of events and parameters are fixed by it.</summary>
[Awaits(Feature.Analytics, "its methods are empty")]
public static class TrackingApi
{
    public static void Trackgame_started(
        string game_board_id,
        bool game_is_friend,
        bool game_is_recorded,
        string game_opponent_type,
        string game_opponent_userid,
        string game_start_code)
    {
    }

    /// <summary>
    /// Takes the same six parameters in the same order as Trackgame_started, so the compiler can't
    /// tell a mix-up of the two.
    /// </summary>
    public static void Trackgame_continued(
        string game_board_id,
        bool game_is_friend,
        bool game_is_recorded,
        string game_opponent_type,
        string game_opponent_userid,
        string game_start_code)
    {
    }

    /// <summary>
    /// The scores are numbers, but the bonuses and running scores are strings, so callers have to
    /// format those themselves.
    /// </summary>
    public static void Trackgame_round_finished(
        string game_board_id,
        bool game_is_friend,
        bool game_is_recorded,
        string game_opponent_type,
        string game_opponent_userid,
        string game_start_code,
        string round_bonus,
        long round_number,
        string round_opponent_bonus,
        string round_opponent_running_score,
        long round_opponent_score,
        long round_player_sequence,
        string round_running_score,
        long round_score,
        string round_word)
    {
    }

    public static void Trackgame_finished(
        string game_board_id,
        long game_final_bonus,
        long game_final_score,
        bool game_is_friend,
        bool game_is_recorded,
        bool game_is_victory,
        long game_opponent_final_bonus,
        long game_opponent_final_score,
        string game_opponent_type,
        string game_opponent_userid,
        string game_start_code)
    {
    }

    /// <summary>
    /// The spent amount is a string here, while EconomyEngagement holds it as a double.
    /// </summary>
    public static void Trackeconomy_engagement(
        string econ_fail_reason,
        string econ_reason,
        string econ_received_amounts,
        string econ_received_units,
        string econ_spent_amount,
        string econ_spent_unit,
        string econ_transaction_id)
    {
    }

    public static void Trackeconomy_precursor(string econ_reason, string econ_type_of_engagement)
    {
    }

    public static void Trackmagic(string magic_type_tier1, string magic_type_tier2)
    {
    }
}
