/*
 * Flies pieces of rewards across the canvas and keeps them for reuse. CreateFlyTargetParticles
 * takes pieces from the idle stack, or makes more, and moves them all by one count on a flight
 * object. Each piece goes back to the stack as it lands, and the end of the count removes the
 * flight and tells the listeners. A piece belongs either to the stack or to the list of one
 * flight. Cancel ends a flight early, and leaving a scene does so for all of them.
 */
using BrastelApi;
using BrastelApi.Singleton;

/// <summary>Where a reward was won.</summary>
public enum RewardLocation
{
    None = 0,
    LeaderboardGame = 1,
    LeaderboardComplete = 2,
    JourneysRound = 3,
    JourneysComplete = 4,
    JourneysGame = 5,
    PvpGame = 6,
    PvpChest = 7,
    Shop = 8,
    ShopPopup = 9,
    TrackedStatReward = 10,
    LevelUp = 11,
    DailyReward = 12,
}

/// <summary>Flies the pieces of all rewards, above everything that they come from or go to.</summary>
public sealed class TargetParticlesManager : Singleton<TargetParticlesManager>
{
    /// <summary>
    /// Made in Wake; when the stack runs out, further pieces are made and join it after their
    /// flight.
    /// </summary>
    private const int FirstPieces = 20;

    private readonly Stack<TargetParticle> idle = new();
    private readonly Dictionary<SceneObject, List<TargetParticle>> flights = [];

    public event Action<BrastelConfig.CurrencyId>? OnParticleSequenceComplete;

    public bool IsFlying => flights.Count > 0;

    public TargetParticleFlySettings DefaultFlySettings { get; } = new();

    /// <summary>
    /// The range goes by the numbers of the enum: 4 to 7 takes in JourneysGame and PvpGame as well.
    /// A new or renumbered value in between would get the start button's tag too.
    /// </summary>
    public static string GetRewardLocationTag(RewardLocation location) => location switch
    {
        RewardLocation.LeaderboardGame or (>= RewardLocation.JourneysComplete and <= RewardLocation.PvpChest) =>
            TutorialTerms.TAG_AREA_HOME_START_BUTTON,
        RewardLocation.LeaderboardComplete => "areaHomeLeaderboardComplete",
        RewardLocation.JourneysRound => "areaJourneysSlideGems",
        _ => TutorialTerms.TAG_AREA_FULLSCREEN,
    };

    public static RewardLocation GetRewardLocationTag(EventGameType gameType) => gameType switch
    {
        EventGameType.Standard or EventGameType.Leaderboard or EventGameType.DailyChallenge => RewardLocation.PvpGame,
        EventGameType.Journey => RewardLocation.JourneysGame,
        _ => RewardLocation.None,
    };

    /// <summary>Flies pieces between two places of the canvas.</summary>
    /// <returns>The flight, which lives until it is over.</returns>
    public SceneObject CreateFlyTargetParticles(
        int amount,
        IReadOnlyList<string> particleSprites,
        Vector2 fromWorldPos,
        Vector2 toWorldPos,
        TargetParticleFlySettings? settings = null,
        BrastelConfig.CurrencyId currencyId = default,
        Action? firstImpactCallback = null,
        Action? completedSequenceCallback = null,
        Action? impactFxCallback = null)
    {
        settings ??= DefaultFlySettings;
        var flight = new SceneObject("Flight");
        Object.Add(flight);
        // The dictionary and the functions below share this one list, so when Cancel clears it,
        // nothing is left for them to move or land. An amount of 0 still runs the full time but
        // has no impact; a negative one throws.
        var pieces = flights[flight] = [.. Enumerable.Range(0, amount).Select(_ => idle.TryPop(out var piece) ? piece : MakePiece())];
        pieces.ForEach(piece => piece.Init(Random.Shared, particleSprites, settings, fromWorldPos, toWorldPos));

        // The count goes up to as many units as it lasts seconds, so time is in seconds. It allows
        // for the slowest piece possible, 1.0 s by default, and most draws land sooner.
        flight.Count(0, settings.TotalPossibleTime, settings.TotalPossibleTime, time =>
        {
            pieces.ForEach(piece => piece.UpdateTime(time));
            Land(piece => piece.CurrentFlyTimeProgress >= 1);
        }).Then(() =>
        {
            // Lands whatever is still in the air, so that impacts come before the completion
            // callbacks.
            Land(_ => true);
            // The flight leaves the dictionary before the callbacks run, so IsFlying no longer
            // counts it there.
            Cancel(flight);
            completedSequenceCallback.Raise("[TargetParticlesManager] flight over");
            OnParticleSequenceComplete.Raise("[TargetParticlesManager] flight over", currencyId);
        });
        return flight;

        void Land(Predicate<TargetParticle> isThere)
        {
            // Searches afresh after each landing, because the list shrinks and a callback may
            // cancel the flight, which empties it.
            while (pieces.Find(isThere) is { } piece)
            {
                pieces.Remove(piece);
                Rest(piece);
                (var first, firstImpactCallback) = (firstImpactCallback, null);
                // The callback was cleared just before this call, so it is raised for one piece of
                // the flight only.
                first.Raise("[TargetParticlesManager] first impact");
                impactFxCallback.Raise("[TargetParticlesManager] impact");
            }
        }
    }

    /// <summary>Ends a flight where it is, and calls nobody.</summary>
    public void Cancel(SceneObject flight)
    {
        // A flight that has already ended is not found, so cancelling it again does not put its
        // pieces on the stack twice.
        if (flights.Remove(flight, out var pieces))
        {
            pieces.ForEach(Rest);
            pieces.Clear();
            flight.Destroy();
        }
    }

    /// <summary>
    /// Works on a copy of the keys, as Cancel removes entries from the dictionary.
    /// </summary>
    public void ClearAllFlyingParticles() => flights.Keys.ToList().ForEach(Cancel);

    protected override void Wake()
    {
        Object.Add(new Layer { Level = Levels.Flights, TakesInput = false });
        Stage.Scenes.Leaving += WhileAlive<string>(_ => ClearAllFlyingParticles());
        for (var i = 0; i < FirstPieces; i++)
        {
            Rest(MakePiece());
        }
    }

    private TargetParticle MakePiece()
    {
        var piece = new TargetParticle { ParticleImage = new Picture { TakesHits = false } };
        Object.Add(new SceneObject("Piece", Box.Sized(0, 0)) { piece.ParticleImage, piece });
        return piece;
    }

    /// <summary>
    /// A piece pushed twice could serve two flights at once. Land therefore takes it off its list
    /// first, and Cancel empties the list right after.
    /// </summary>
    private void Rest(TargetParticle piece)
    {
        piece.Object.Active = false;
        idle.Push(piece);
    }
}
