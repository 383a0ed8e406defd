namespace Game.Look;

/// <summary>What lies in front of what, the farthest first. Things in no layer lie at 0.</summary>
public static class Levels
{
    public const int FirstSky = -1000;
    public const int Toasts = 41;

    /// <summary>Over the whole match but its menu.</summary>
    public const int Quintle = 45;

    public const int MatchMenu = 50;
    public const int CurrencyBar = 51;
    public const int MatchOverlay = 60;
    public const int ProfileMenu = 80;
    public const int Page = 100;
    public const int CurrencyBarOnPage = 110;
    public const int PageWithoutBalances = 120;
    public const int SceneCover = 200;

    /// <summary>The guide and its dim. A popup that comes unasked lies above, so that it can always be closed.</summary>
    public const int Guide = 900;

    public const int Popup = 1000;
    public const int Explanation = 1100;

    /// <summary>Balances and toasts while rewards fly from a popup to them.</summary>
    public const int AbovePopup = 3151;
    public const int GuideOnPopup = 3160;
    public const int Flights = 3200;
    public const int ReachedGoal = 3300;

    public const int HelpCentre = 4000;
    public const int Store = 4500;
    public const int Spinner = 5000;
    public const int ForcedUpdate = 5500;
    public const int Testers = 5700;
    public const int Advert = 6000;

    /// <summary>The open list of a drop-down, wherever that lies.</summary>
    public const int Options = 7000;
}
