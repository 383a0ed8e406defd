namespace Global;

/// <summary>Where a match was started from.</summary>
public enum StartLocation
{
    HomeScreen = 0,
    SocialScreen = 1,
    MoreGamesPopup = 2,
    GameLaunch = 3,
    DynamicLink = 4,
    CreateGameSlide = 5,
    OutroScreen = 6,
    Tutorial = 7,
    EventScreen = 8,
    AddedFriendPopup = 9,
    StatsScreen = 10,
    MiniGame = 11,
}

/// <summary>What led to a match.</summary>
public enum StartState
{
    Regular = 0,
    Rematch = 1,
    JustForYou = 2,
    Random = 3,
    Accept = 4,
    Continue = 5,
}
