/*
 * Shows the player's world rank on the home screen and counts new points in. Initialise stores the
 * happening before the rest reads it, then listens to League: a changed status brings new text,
 * points and perhaps a hop, while a fresh initialisation brings just the text. A click asks for
 * new places and opens the slide without waiting for them.
 */
using BrastelApi.Happenings;
using Game.Events;
using Game.Home;

/// <summary>The player's place among everybody; it opens the ranking.</summary>
public sealed class GlobalLeaderboardToastController : ToastControllerBase
{
    private const float LongestSound = 0.6f;

    private HappeningData happening = null!;

    public required PlaceTab Place { get; init; }

    private static GlobalLeaderboardEventMethods League => GlobalLeaderboardEventMethods.Get();

    /// <summary>
    /// Whole-number division drops the rest, so 999 gives "#999", 1,999 gives "#1k+" and 2,500,000
    /// gives "#2m+".
    /// </summary>
    public static string PlacementText(int rank) => rank switch
    {
        < 1_000 => $"#{rank}",
        < 1_000_000 => $"#{rank / 1_000}k+",
        _ => $"#{rank / 1_000_000}m+",
    };

    public void Initialise(HappeningData activeHappening)
    {
        happening = activeHappening;
        SetupPlacementText();
        Initialise(happening.Id!, happening.EndTimeUtc, happening.DurationOfHappening);
        League.OnGlobalLeaderboardStatusChanged += WhileAlive<int, bool>(StatusChanged);
        League.OnInitialised += WhileAlive(SetupPlacementText);
    }

    /// <summary>Who hasn't played for the league yet has no place in it.</summary>
    public void SetupPlacementText()
    {
        // A null rank fails the pattern too, and the tab stays as it was.
        if (League.GetCachedHandler(happening, GlobalLeaderboardHandler.Size.Global).Rank is >= 0 and var rank)
        {
            Place.Show(PlacementText(rank));
        }
    }

    public void UpdateCounter(int points)
    {
        // Points that come while a slide is open are not played, though StatusChanged has already
        // renewed the place text.
        if (points > 0 && !SlidesScript.IsSlideOpen)
        {
            Receive(points, "LootBoxItemGetTrophy", LongestSound);
        }
    }

    public void RankUp() => Place.Hop();

    public override void OnClickHandler()
    {
        base.OnClickHandler();
        League.RefreshPlaces(happening);
        SlidesScript.getInstance().ShowGlobalLeaderboardSlide(happening, League.GetEventContent<GlobalLeaderboardEventContent>(happening)!);
    }

    public override void OnToastExpired() => League.TellOfEnd();

    [Template("GlobalLeaderboards/HomeToast")]
    private static SceneObject Make()
    {
        var toast = new GlobalLeaderboardToastController { Parts = new ToastParts("objects/trophy"), Place = PlaceTab.Make() };
        // The tab has two parts: its Object goes into the build, its Room is added to the finished
        // toast.
        var made = toast.Parts.Build(toast, toast.Place.Object);
        made.Tag = LandingTags.GlobalLeaderboard;
        made.Add(toast.Place.Room);
        return made;
    }

    private void StatusChanged(int points, bool isRankUp)
    {
        SetupPlacementText();
        UpdateCounter(points);
        if (isRankUp)
        {
            RankUp();
        }
    }
}
