/// <summary>The words by which screens and the tutorial understand each other.</summary>
public static class TutorialTerms
{
    public const int GAME_TUTORIAL_LAST_GUIDED_STEP = 13;
    public const int CURRENCY_TUTORIAL_LAST_STEP = 21;

    /// <summary>
    /// Compared whole and case-sensitively with the required value, so a step that wants TREE is
    /// not met by REET. A new report under the same id overwrites the last one, so only the latest
    /// word counts.
    /// </summary>
    public const string TRIGGER_RACK_WORD = "RackWord";
    /// <summary>
    /// CheckAgainstConditions compares this id by RackRequirementMet: the length must be equal and
    /// each required letter must occur, in whatever order and number. A required EGG is met by GEE,
    /// but not by GE. An empty requirement is met only by an empty word here, whereas for other ids
    /// any report will do.
    /// </summary>
    public const string TRIGGER_RACK_CONTAINS = "RackContains";
    public const string TRIGGER_WORD_SUBMITTED = "WordSubmitted";
    public const string TRIGGER_SWAP_CLICKED = "SwapClicked";
    /// <summary>
    /// TutorialManager reports this itself, without a value, from PopupManager's OnPopupDismissed,
    /// so a step can't tell by it which popup was closed.
    /// </summary>
    public const string TRIGGER_POPUP_DISMISSED = "PopupDismissed";
    public const string TRIGGER_WILDCARD_BUTTON_CLICKED = "WildcardButtonClicked";
    public const string TRIGGER_QUINTLE_GUIDE_CLICKED = "QuintleGuideClicked";
    public const string TRIGGER_STARTED_INSTANT_MATCH = "StartedMatch";
    public const string TRIGGER_OUTRO_SHOWN = "OutroShown";
    public const string TRIGGER_OUTRO_HOME_SHOWN = "OutroHomeShown";
    public const string TRIGGER_OUTRO_TO_HOME = "OutroToHome";
    public const string TRIGGER_COLLECTIONS_CLICKED = "CollectionsClicked";
    /// <summary>
    /// Lesson.UntilClickAnywhere requires this without a value, so any report of it lets the step
    /// go on.
    /// </summary>
    public const string TRIGGER_BLOCKER_CLICKED = "BlockerClicked";
    public const string TRIGGER_BACK_CLICKED = "BackClicked";
    public const string TRIGGER_TAB_CLICKED = "TabClicked";
    public const string TRIGGER_SLIDE_LOADED = "SlideLoaded";
    public const string TRIGGER_STATS_CLICKED = "StatsClicked";
    public const string TRIGGER_VIEW_RESULT_CLICKED = "ViewResultClicked";
    public const string TRIGGER_OPPONENT_STATS_CLICKED = "OpponentStatsClicked";
    public const string TRIGGER_START_CLICKED = "StartClicked";
    public const string TRIGGER_PROFILE_CLICKED = "ProfileClicked";
    public const string TRIGGER_PLAY_CLICKED = "PlayClicked";
    public const string TRIGGER_PROGRESSION_ROAD_CLAIM_CLICKED = "PlayClicked";
    public const string TRIGGER_PROGRESSION_ROAD_CLOSE_CLICKED = "PlayClicked";
    public const string TRIGGER_CARD_PACK_OPENED = "CardPackOpenClicked";
    public const string TRIGGER_TILE_UNLOCK_EQUIPPED = "TileUnlockEquipped";

    // The two numbers that the player's document keeps for each hint.
    public const string COUNTER_VALUE = "currentValue";
    /// <summary>
    /// Both keys belong to saved data: under a changed string, numbers already stored under the old
    /// one would no longer be found.
    /// </summary>
    public const string COUNTER_LEVEL = "currentLevel";

    /// <summary>
    /// A hint's name leads to its counter through HintCounter.Of, to its moves through
    /// HandyHints.SequenceOf, and goes to analytics. A name without a counter is neither counted
    /// nor shown by count. No hint can have an empty name, since CurrentHandyHintRunning is empty
    /// while none runs.
    /// </summary>
    public const string HINT_MAKE_WORDS = "MakeWords";
    public const string HINT_SUBMIT_WORDS = "SubmitWords";
    public const string HINT_MAKE_SWAPS = "MakeSwaps";
    public const string HINT_FULL_SWAPS = "FullSwaps";
    public const string HINT_QUINTLE = "Quintle";
    public const string HINT_QUINTLE_METER = "QuintleMeter";
    public const string HINT_MORE_GAMES = "MoreGames";
    public const string HINT_WILDCARD_BUTTON = "WildcardButton";
    public const string HINT_UNLOCKED_TILES = "UnlockedTiles";
    public const string HINT_SHOP_DUST = "ShopDust";
    public const string HINT_CLAIM_REWARDS = "ClaimRewards";
    public const string HINT_CLAIM_EVENT_REWARDS = "ClaimEventRewards";
    public const string HINT_VIEW_STATS = "ViewStats";
    public const string HINT_FIND_FRIEND = "FindFriend";
    public const string HINT_LEADERBOARD_TICKETS = "LeaderboardTickets";
    public const string HINT_SHOP_GEMS = "ShopGems";
    public const string HINT_NEW_RESULT = "NewResult";
    public const string HINT_RIVALRIES_PROFILE = "RivalriesProfile";
    public const string HINT_RIVALRIES_PROFILE_CONTINUED = "RivalriesProfileContinued";
    public const string HINT_FIRST_CARD_PACK = "FirstCardPack";
    public const string HINT_FIRST_TILE_UNLOCK = "FirstTileUnlock";
    public const string HINT_TILES_HUB_ARRIVAL = "TilesHubArrival";
    public const string HINT_EDIT_PROFILE = "EditProfile";

    // Tags of objects that the tutorial points at.
    public const string TAG_AREA_FULLSCREEN = "areaFullScreen";
    /// <summary>
    /// Lesson.OpenOnly hands one tag to both SetBlockedArea and HighlightArea, and OfferHand hands
    /// one to the guide hand, so the string has to equal the tag that the object in the scene
    /// carries.
    /// </summary>
    public const string TAG_AREA_RACK = "areaRack";
    public const string TAG_AREA_RACK_AND_TRAY = "areaRackAndTray";
    public const string TAG_AREA_SCOREBOARD = "areaScoreboard";
    public const string TAG_AREA_SWAP_BUTTON = "areaSwapButton";
    public const string TAG_AREA_SCOREBOARD_SCORE_FOUR = "areaScoreboardScoreFour";
    public const string TAG_AREA_SCOREBOARD_SCORE_SIX = "areaScoreboardScoreSix";
    public const string TAG_AREA_SCOREBOARD_SCORE_SEVEN = "areaScoreboardScoreSeven";
    public const string TAG_AREA_SCOREBOARD_SCORE_ALL = "areaScoreboardScoreAll";
    public const string TAG_AREA_OUTRO_PLAYER_SCORE = "areaOutroPlayerScore";
    public const string TAG_AREA_HOME_GEMS = "areaHomeGems";
    public const string TAG_AREA_MATCH_GEMS = "areaMatchGems";
    /// <summary>
    /// The constant speaks of the event slide, its value of home. Objects go by the value, so
    /// search for areaHomeTickets to find what carries the tag.
    /// </summary>
    public const string TAG_AREA_EVENT_SLIDE_TICKETS = "areaHomeTickets";
    public const string TAG_AREA_BACK_BUTTON = "areaBackButton";
    public const string TAG_AREA_REWARDS_TAB = "areaRewardsTab";
    public const string TAG_AREA_SHOP_TAB = "areaShopTab";
    public const string TAG_AREA_EVENTS_TAB = "areaEventsTab";
    public const string TAG_AREA_MORE_GAMES = "areaMoreGames";
    public const string TAG_AREA_WILDCARD_BUTTON = "areaWildcardButton";
    public const string TAG_AREA_STATS_BUTTON = "areaStatsButton";
    public const string TAG_AREA_VIEW_RESULTS_BUTTON = "areaViewResultsButton";
    public const string TAG_AREA_COLLECTIONS_BUTTON = "areaCollectionsButton";
    public const string TAG_AREA_QUINTLE_GUIDE = "areaQuintleGuide";
    public const string TAG_AREA_OPPONENT_PROFILE = "areaOpponentAvatarProfileButton";
    public const string TAG_AREA_HOME_DUST = "areaHomeDust";
    public const string TAG_AREA_SLIDE_DUST = "areaSlideDust";
    public const string TAG_AREA_CARD_PACK_SHOP_PANEL = "areaCardPackShopPanel";
    public const string TAG_AREA_CARD_STACK_SHOP_PANEL = "areaCardStackShopPanel";
    public const string TAG_AREA_CARD_PACK = "areaCardPack";
    public const string TAG_AREA_UNLOCKED_TILE_MESH = "areaUnlockedTileMesh";
    public const string TAG_AREA_TILE_UNLOCK_EQUIP_BUTTON = "areaTileUnlockEquipButton";
    public const string TAG_AREA_HOME_START_BUTTON = "areaHomeStartButton";
    public const string TAG_AREA_HOME_PLAY_INSTANT = "areaHomePlayInstant";
    public const string TAG_AREA_HOME_PROFILE = "areaHomeProfile";
    public const string TAG_AREA_INSTANT_GAME_BUTTON = "areaInstantGameButton";
    public const string TAG_AREA_RANDOM_OPPONENT_ITEM = "areaRandomOpponentItem";
    public const string TAG_AREA_PROGRESSION_ROAD_FRAME = "areaProgressionRoadFrame";
    public const string TAG_AREA_PROGRESSION_ROAD_REWARDS = "areaProgressionRoadRewards";
    public const string TAG_AREA_PROGRESSION_ROAD_CLAIM = "areaProgressionRoadClaim";
    public const string TAG_AREA_PROGRESSION_ROAD_CLOSE = "areaProgressionRoadClose";
    /// <summary>
    /// In this and the next three, the value's wording differs from the constant's, so look for
    /// tagged objects by the value. Changing a string means changing the tag on its object too.
    /// </summary>
    public const string TAG_AREA_TILE_CORE_BOOSTER_UNDO = "areaRuruVezeBoosterUndo";
    public const string TAG_AREA_TILE_CORE_BOOSTER_SHUFFLE = "areaRuruVezeBoosterShuffle";
    public const string TAG_AREA_TILE_CORE_BOOSTER_MATCH = "areaRuruVezeBoosterMatch";
    public const string TAG_AREA_TILE_CORE_CONTINUE_BUTTON = "areaRuruVezeContinueButton";
    public const string TAG_AREA_PROGRESSION_MIGRATION_TOAST = "areaProgressionMigrationToast";
    public const string TAG_AREA_PROGRESSION_MIGRATION_EVENT_TOASTS = "areaProgressionMigrationEventToasts";
    public const string TAG_AREA_PROGRESSION_MIGRATION_AVATAR = "areaProgressionMigrationAvatar";
    public const string TAG_AREA_PROGRESSION_MIGRATION_LATEST_REWARD = "areaProgressionMigrationLatestReward";
    public const string TAG_AREA_OUTRO_HOME_BUTTON = "areaOutroHomeButton";
    public const string TAG_AREA_HOME_MATCH_CARDS = "areaHomeMatchCards";
    public const string TAG_AREA_CHALLENGE_CARD = "areaTutorialChallengeCard";
    public const string TAG_AREA_CHALLENGE_PLAY_BUTTON = "areaTutorialChallengePlayButton";

    /// <summary>The chapters of the tutorial, as analytics know them.</summary>
    public enum Section
    {
        /// <summary>
        /// Zero is what an unset Section holds in C#, so it stands apart from the real chapters.
        /// </summary>
        None = 0,
        Game = 10,
        /// <summary>
        /// Lies halfway between Game and Currency. The numbers are written out with gaps, so a
        /// chapter can be put between two others, say at 25, without changing the numbers of the
        /// rest.
        /// </summary>
        MenuTobiroChallenge = 15,
        /// <summary>
        /// FinishCurrencyTutorial sends this section with ClaimedStarterCurrency only when
        /// StarterGifts.GiveGems returned true, so whoever already had the gems doesn't produce
        /// that step there.
        /// </summary>
        Currency = 20,
        SecondGameTobiro = 30,
        MenuMatch = 40,
        Notification = 50,
        ProgressionRoad = 60,
    }
}
