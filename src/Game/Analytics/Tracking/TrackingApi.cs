/*
 * Builds the tracking events and passes them on. Each Track method names its event and gives a
 * function that makes its own variables; SendWithCommon adds the common ones, sorts all by key and
 * calls Send, which hands them through an EventBuilder to TrackingMethods for hashing and sending.
 * The two Mini_game events go straight to Send and carry only their own variables. The source of
 * common values is looked up anew for each event, so InjectParameters must come before the events
 * that should use it.
 */
using Game.Analytics;

namespace Kov.Core.Tracking;

/// <summary>The events of the tracking schema. Names of events and parameters are fixed by it.</summary>
public static partial class TrackingApi
{
    /// <summary>
    /// TrackingParameters is the fallback when nothing was injected. Making a new one at each read
    /// changes no answer, as it keeps no state of its own and its override lives in World.
    /// </summary>
    private static ITrackingParameters Common => World.Current.Find<ITrackingParameters>() ?? new TrackingParameters();

    /// <summary>
    /// The provider is kept in the World that is current now, while Common looks in the World that
    /// is current when an event is built.
    /// </summary>
    public static void InjectParameters(ITrackingParameters provider) => World.Current.Set(provider);

    /// <summary>
    /// Received amounts and units belong together by position: from TrackRewards, rewards of 5 and
    /// 10 arrive as 5,10 with their two unit names in the same order.
    /// </summary>
    public static void Trackeconomy_engagement(
        string? econ_fail_reason, string? econ_reason, string? econ_received_amounts,
        string? econ_received_units, string? econ_spent_amount, string? econ_spent_unit,
        string? econ_transaction_id) =>
        SendWithCommon("economy_engagement", () =>
        [
            GetEcon_fail_reason(econ_fail_reason), GetEcon_reason(econ_reason),
            GetEcon_received_amounts(econ_received_amounts), GetEcon_received_units(econ_received_units),
            GetEcon_spent_amount(econ_spent_amount), GetEcon_spent_unit(econ_spent_unit),
            GetEcon_transaction_id(econ_transaction_id),
        ]);

    public static void Trackeconomy_precursor(string? econ_reason, string? econ_type_of_engagement) =>
        SendWithCommon("economy_precursor", () =>
        [
            GetEcon_reason(econ_reason), GetEcon_type_of_engagement(econ_type_of_engagement),
        ]);

    public static void Trackcore_level_complete(string? core_level_complete_info) =>
        SendWithCommon("core_level_complete", () => [GetCore_level_complete_info(core_level_complete_info)]);

    /// <summary>
    /// The language isn't a parameter: it comes from Common inside the function, so it is read when
    /// the event is built. Four of the six parameters are texts, so a swap of two would still
    /// compile.
    /// </summary>
    public static void Trackgame_started(
        string? game_board_id, bool game_is_friend, bool game_is_recorded, string? game_opponent_type,
        string? game_opponent_userid, string? game_start_code) =>
        SendWithCommon("game_started", () =>
        [
            GetGame_board_id(game_board_id), GetGame_is_friend(game_is_friend), GetGame_is_recorded(game_is_recorded),
            GetGame_opponent_type(game_opponent_type), GetGame_opponent_userid(game_opponent_userid),
            GetGame_start_code(game_start_code), GetGame_language(Common.GetGame_language()),
        ]);

    /// <summary>
    /// Carries the same variables as game_started under another event name, so a value added to one
    /// list is missing from the other until it is added there too.
    /// </summary>
    public static void Trackgame_continued(
        string? game_board_id, bool game_is_friend, bool game_is_recorded, string? game_opponent_type,
        string? game_opponent_userid, string? game_start_code) =>
        SendWithCommon("game_continued", () =>
        [
            GetGame_board_id(game_board_id), GetGame_is_friend(game_is_friend), GetGame_is_recorded(game_is_recorded),
            GetGame_opponent_type(game_opponent_type), GetGame_opponent_userid(game_opponent_userid),
            GetGame_start_code(game_start_code), GetGame_language(Common.GetGame_language()),
        ]);

    /// <summary>
    /// Adds the round to the six game values and takes the language and the number of rounds from
    /// Common. Running scores are texts and round scores are numbers, each for player and opponent,
    /// so named arguments help to keep the two sides apart.
    /// </summary>
    public static void Trackgame_round(
        string? game_board_id, bool game_is_friend, bool game_is_recorded, string? game_opponent_type,
        string? game_opponent_userid, string? game_start_code, string? round_bonus, long round_number,
        string? round_opponent_bonus, string? round_opponent_running_score, long round_opponent_score,
        long round_player_sequence, string? round_running_score, long round_score, string? round_word) =>
        SendWithCommon("game_round", () =>
        [
            GetGame_board_id(game_board_id), GetGame_is_friend(game_is_friend), GetGame_is_recorded(game_is_recorded),
            GetGame_opponent_type(game_opponent_type), GetGame_opponent_userid(game_opponent_userid),
            GetGame_start_code(game_start_code), GetRound_bonus(round_bonus), GetRound_number(round_number),
            GetRound_opponent_bonus(round_opponent_bonus),
            GetRound_opponent_running_score(round_opponent_running_score),
            GetRound_opponent_score(round_opponent_score), GetRound_player_sequence(round_player_sequence),
            GetRound_running_score(round_running_score), GetRound_score(round_score), GetRound_word(round_word),
            GetGame_language(Common.GetGame_language()), GetRound_total_rounds(Common.GetRound_total_rounds()),
        ]);

    /// <summary>
    /// Its variables are those of game_round, item for item; only the event name differs.
    /// </summary>
    public static void Trackgame_round_finished(
        string? game_board_id, bool game_is_friend, bool game_is_recorded, string? game_opponent_type,
        string? game_opponent_userid, string? game_start_code, string? round_bonus, long round_number,
        string? round_opponent_bonus, string? round_opponent_running_score, long round_opponent_score,
        long round_player_sequence, string? round_running_score, long round_score, string? round_word) =>
        SendWithCommon("game_round_finished", () =>
        [
            GetGame_board_id(game_board_id), GetGame_is_friend(game_is_friend), GetGame_is_recorded(game_is_recorded),
            GetGame_opponent_type(game_opponent_type), GetGame_opponent_userid(game_opponent_userid),
            GetGame_start_code(game_start_code), GetRound_bonus(round_bonus), GetRound_number(round_number),
            GetRound_opponent_bonus(round_opponent_bonus),
            GetRound_opponent_running_score(round_opponent_running_score),
            GetRound_opponent_score(round_opponent_score), GetRound_player_sequence(round_player_sequence),
            GetRound_running_score(round_running_score), GetRound_score(round_score), GetRound_word(round_word),
            GetGame_language(Common.GetGame_language()), GetRound_total_rounds(Common.GetRound_total_rounds()),
        ]);

    /// <summary>
    /// The one event that carries the win streak. Common gives it as it stands when the event is
    /// built, so a new count must be stored before this call if it is to be sent.
    /// </summary>
    public static void Trackgame_finished(
        string? game_board_id, long game_final_bonus, long game_final_score, bool game_is_friend,
        bool game_is_recorded, bool game_is_victory, long game_opponent_final_bonus,
        long game_opponent_final_score, string? game_opponent_type, string? game_opponent_userid,
        string? game_start_code) =>
        SendWithCommon("game_finished", () =>
        [
            GetGame_board_id(game_board_id), GetGame_final_bonus(game_final_bonus),
            GetGame_final_score(game_final_score), GetGame_is_friend(game_is_friend),
            GetGame_is_recorded(game_is_recorded), GetGame_is_victory(game_is_victory),
            GetGame_opponent_final_bonus(game_opponent_final_bonus),
            GetGame_opponent_final_score(game_opponent_final_score), GetGame_opponent_type(game_opponent_type),
            GetGame_opponent_userid(game_opponent_userid), GetGame_start_code(game_start_code),
            GetGame_language(Common.GetGame_language()), GetGame_streak_count(Common.GetGame_streak_count()),
        ]);

    public static void Trackgui_interaction(
        string? gui_adjust_id, string? gui_element, string? gui_screen, string? gui_value) =>
        SendWithCommon("gui_interaction", () =>
        [
            GetGui_adjust_id(gui_adjust_id), GetGui_element(gui_element), GetGui_screen(gui_screen),
            GetGui_value(gui_value),
        ]);

    /// <summary>
    /// Only the end time and the recurring mark are its own. Start time, id and type come from
    /// Common, so they describe the happening that is current there.
    /// </summary>
    public static void Trackhappening_started(string? happening_end_ts, bool happening_is_recurring) =>
        SendWithCommon("happening_started", () =>
        [
            GetHappening_end_ts(happening_end_ts), GetHappening_is_recurring(happening_is_recurring),
        ]);

    /// <summary>
    /// Has no values of its own, so the happening is known only from the common variables.
    /// TrackHappeningFinished sets the override around this call for that reason.
    /// </summary>
    public static void Trackhappening_finished() => SendWithCommon("happening_finished", () => []);

    /// <summary>
    /// The six tier events differ in name only; their tier ids come from Common.
    /// </summary>
    public static void Trackhappening_tier1_started() => SendWithCommon("happening_tier1_started", () => []);

    public static void Trackhappening_tier1_ended() => SendWithCommon("happening_tier1_ended", () => []);

    public static void Trackhappening_tier1_finished() => SendWithCommon("happening_tier1_finished", () => []);

    public static void Trackhappening_tier2_started() => SendWithCommon("happening_tier2_started", () => []);

    public static void Trackhappening_tier2_ended() => SendWithCommon("happening_tier2_ended", () => []);

    public static void Trackhappening_tier2_finished() => SendWithCommon("happening_tier2_finished", () => []);

    public static void Trackmagic(string? magic_type_tier1, string? magic_type_tier2) =>
        SendWithCommon("magic", () => [GetMagic_type_tier1(magic_type_tier1), GetMagic_type_tier2(magic_type_tier2)]);

    /// <summary>
    /// The interval is in seconds as PingModule passes it, and goes with each ping because settings
    /// can change it between two pings.
    /// </summary>
    public static void Trackping(long ping_interval) => SendWithCommon("ping", () => [GetPing_interval(ping_interval)]);

    public static void Trackgame_ping(long ping_interval) =>
        SendWithCommon("game_ping", () => [GetPing_interval(ping_interval)]);

    /// <summary>
    /// The transaction id goes through the same helper as in economy_engagement, so an ad and its
    /// reward can be joined when callers pass one id to both.
    /// </summary>
    public static void Trackshow_ad(
        string? ad_class, string? ad_id, string? ad_info, bool ad_is_generating_rev, bool ad_is_impression,
        string? ad_placement, string? ad_reason, string? econ_transaction_id) =>
        SendWithCommon("show_ad", () =>
        [
            GetAd_class(ad_class), GetAd_id(ad_id), GetAd_info(ad_info), GetAd_is_generating_rev(ad_is_generating_rev),
            GetAd_is_impression(ad_is_impression), GetAd_placement(ad_placement), GetAd_reason(ad_reason),
            GetEcon_transaction_id(econ_transaction_id),
        ]);

    public static void Tracktutorial_step_entered(
        string? tutorial_name, long tutorial_step_tier1, string? tutorial_step_tier1_name,
        long tutorial_step_tier2, string? tutorial_step_tier2_name) =>
        SendWithCommon("tutorial_step_entered", () =>
        [
            GetTutorial_name(tutorial_name), GetTutorial_step_tier1(tutorial_step_tier1),
            GetTutorial_step_tier1_name(tutorial_step_tier1_name), GetTutorial_step_tier2(tutorial_step_tier2),
            GetTutorial_step_tier2_name(tutorial_step_tier2_name),
        ]);

    /// <summary>
    /// Goes to Send and not to SendWithCommon, so it carries no common values and isn't sorted. The
    /// hash then follows the order written here, and moving an item changes core_hash for the same
    /// values.
    /// </summary>
    public static void TrackMini_game_started(
        int Mini_game_round_num, int Mini_game_total_rounds, string? Mini_game_start_location,
        string? Mini_game_start_state) =>
        Send("Mini_game_started", () =>
        [
            GetMini_game_round_num(Mini_game_round_num), GetMini_game_total_rounds(Mini_game_total_rounds),
            GetMini_game_start_location(Mini_game_start_location), GetMini_game_start_state(Mini_game_start_state),
        ]);

    /// <summary>
    /// Also unsorted and without common variables, so the order of this list counts for the hash as
    /// well.
    /// </summary>
    public static void TrackMini_game_finished(
        int Mini_game_round_num, int Mini_game_total_rounds, bool Mini_game_round_won) =>
        Send("Mini_game_finished", () =>
        [
            GetMini_game_round_num(Mini_game_round_num), GetMini_game_total_rounds(Mini_game_total_rounds),
            GetMini_game_round_won(Mini_game_round_won),
        ]);

    /// <summary>
    /// The variables come as a function so that they are made inside Reports.Safely: an exception
    /// from a getter of Common arises there and not in the caller's argument list.
    /// </summary>
    private static void Send(string eventName, Func<List<TrackedVariable>> variables) =>
        Reports.Safely(eventName, () => new EventBuilder(eventName, variables()).EvaluateAndSubmitEvent());

    /// <summary>The event's hash depends on the order, so that is the same on every machine.</summary>
    private static void SendWithCommon(string eventName, Func<List<TrackedVariable>> own) =>
        Send(eventName, () => [.. own().Concat(CommonVariables(Common)).OrderBy(variable => variable.key, StringComparer.Ordinal)]);

    /// <summary>
    /// The order of this list is free, because SendWithCommon sorts by key afterwards, and by
    /// character code, so the machine's culture has no say. The language, the streak and the total
    /// rounds are left out, as the events that need them add them; listed here, they would appear
    /// twice in those.
    /// </summary>
    private static List<TrackedVariable> CommonVariables(ITrackingParameters common) =>
    [
        GetCore_level(common.GetCore_level()),
        GetEnergy_currency_balance(common.GetEnergy_currency_balance()),
        GetGame_id(common.GetGame_id()),
        GetGame_mode_tier1(common.GetGame_mode_tier1()),
        GetGame_mode_tier2(common.GetGame_mode_tier2()),
        GetGlobal_happening_start_ts(common.GetGlobal_happening_start_ts()),
        GetGlobal_happening_type(common.GetGlobal_happening_type()),
        GetHappening_leaderboard_position(common.GetHappening_leaderboard_position()),
        GetHappening_start_ts(common.GetHappening_start_ts()),
        GetHappening_tier1_id(common.GetHappening_tier1_id()),
        GetHappening_tier2_id(common.GetHappening_tier2_id()),
        GetHappening_type(common.GetHappening_type()),
        GetLocation(common.GetLocation()),
        GetMerge_board_fillrate(common.GetMerge_board_fillrate()),
        GetPrimary_currency_balance(common.GetPrimary_currency_balance()),
        GetProgression(common.GetProgression()),
        GetRoom_id(common.GetRoom_id()),
        GetRound_id(common.GetRound_id()),
        GetSecondary_currency_balance(common.GetSecondary_currency_balance()),
        GetSkill(common.GetSkill()),
        GetUserid(common.GetUserid()),
        GetXp(common.GetXp()),
    ];

    /// <summary>
    /// Keeps one event's name and variables until it is submitted. The list is used as given,
    /// without a copy.
    /// </summary>
    public class EventBuilder(string eventName, List<TrackedVariable> trackedVariables)
    {
        protected List<TrackedVariable> TrackedVariables { get; } = trackedVariables;

        /// <summary>
        /// Nothing marks the event as done, so a second call submits it again.
        /// </summary>
        public void EvaluateAndSubmitEvent() => TrackingMethods.EvaluateAndSubmitEvent(eventName, TrackedVariables);
    }
}
