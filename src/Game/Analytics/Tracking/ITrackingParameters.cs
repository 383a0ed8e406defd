namespace Kov.Core.Tracking;

/// <summary>What tracking events carry beside their own values. The last three go only with events of a match.</summary>
public interface ITrackingParameters
{
    string? GetCore_level();

    long GetEnergy_currency_balance();

    string? GetGame_id();

    string? GetGame_mode_tier1();

    string? GetGame_mode_tier2();

    string? GetGlobal_happening_start_ts();

    string? GetGlobal_happening_type();

    long GetHappening_leaderboard_position();

    string? GetHappening_start_ts();

    string? GetHappening_tier1_id();

    string? GetHappening_tier2_id();

    string? GetHappening_type();

    string? GetLocation();

    long GetMerge_board_fillrate();

    long GetPrimary_currency_balance();

    string? GetProgression();

    string? GetRoom_id();

    string? GetRound_id();

    long GetSecondary_currency_balance();

    long GetSkill();

    string? GetUserid();

    long GetXp();

    string? GetGame_language();

    long GetGame_streak_count();

    long GetRound_total_rounds();
}
