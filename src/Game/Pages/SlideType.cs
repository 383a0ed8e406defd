/*
 * Tells pages apart; SlidesScript also takes a member's name as the default template name, so
 * renaming one changes what is loaded.
 */
namespace Global;

/// <summary>Every kind of full-screen page.</summary>
public enum SlideType
{
    None = 0,
    Stats = 1,
    Collection = 2,
    Inventory = 3,
    Event = 4,
    CreateGame = 5,
    Settings = 6,
    Showdown = 7,
    Blitz = 8,
    Totaliser = 9,
    Highscore = 10,
    Chat = 11,
    Solo = 12,
    Journeys = 13,
    /// <summary>
    /// DisplaySlideFromType accepts 14 to 18 as a range, so these five have to stay together.
    /// </summary>
    LinkDeviceMain = 14,
    LinkDeviceCodeDisplay = 15,
    LinkDeviceCodeInput = 16,
    LinkDeviceRegisterEmail = 17,
    LinkDeviceRecoverFromEmail = 18,
    TilesHub = 19,
    UnblockPlayers = 20,
    ProgressionRoad = 21,
    PlayerSurvey = 22,
    GlobalLeaderboardRanking = 23,
    MiniGames = 24,
}
