/*
 * Opens the map of one event and leads the player through it in a timed sequence. Init makes the
 * visit, builds the rounds and then calls Lead, whose sequence runs ScrollMap,
 * MoveAvatarToCurrentRound if a walk is due, and ShowPlay. These are iterators that yield waits,
 * so their code runs step by step and in that order. SeenInitialMapScroll and EventRoundsRewarded
 * in the player's progress, written to disk on the way, decide what is left out at the next
 * opening.
 */
using BrastelApi.Happenings;
using Game.Analytics;
using Game.Maps;

/// <summary>
/// A journey, or a chapter of the mini-game, as a way up through the sky. Each opening lays it out anew, shows the
/// player where they stand, and walks them over the bridge that they have just won.
/// </summary>
public sealed class MapEventSlide : SlideBase, IShowsEvent
{
    private const float WaitAtTop = 1.25f;
    private const float WaitAtTopWithTile = 2;
    private const float ScrollTimePerRound = 0.25f;
    private const float LongestScroll = 10;
    private const float RoundAnimWait = 1;
    private const float RoundAnimNoCompleteWait = 0.5f;
    private const float ShowPlayButtonWait = 1;
    private const float WalkSeconds = 0.75f;
    private const float WalkWait = 0.15f;
    private const float RewardClaimedWait = 0.5f;

    // The round that a scroll aims at stands this far down the screen, just below the header.
    private const float TargetY = 350;

    /// <summary>
    /// Keyed by round, from -1 for the start to the goal's index.
    /// </summary>
    private readonly Dictionary<int, JourneyRound> rounds = [];
    private MapVisit? visit;
    /// <summary>
    /// Stays true when the page is switched off in the middle of the sequence, so that Enable
    /// starts it again.
    /// </summary>
    private bool isLeading;

    public required MapEventSlideHeader Header { get; init; }

    public required ScrollView Scroll { get; init; }

    public required JourneyDecoration Decoration { get; init; }

    public required MapTraveller MyAvatar { get; init; }

    public HappeningData? Happening => visit?.Happening;

    public EventConfigurationBase? EventConfig => visit?.Config;

    private static bool IsPopupUp => PopupManager.Instance is { HasPopup: true };

    private MapVisit Visit => visit!;

    private JourneyNode? CurrentNode => rounds[Visit.Current].GetActiveNode();

    /// <param name="location">Where the player came from, for analytics.</param>
    public void Init(HappeningData happening, MapProgressUserState progressData, string location)
    {
        if (GameModel.getInstance().CurrentEventConfig is not MapEventConfiguration config)
        {
            Log.Error("Event config is null - Close all slides");
            After(0, SlidesScript.getInstance().CloseAllSlides);
            return;
        }

        visit = new MapVisit(happening, config, progressData);
        Header.Init(visit);
        AnalyticsInterface.Instance.OnEventSlideOpen(happening, config, location);
        SpawnRounds();
        Lead();
        ConnectionManager.getInstance().AppLostConnection += WhileAlive(CheckCloseSlideOnConnectionLost);
    }

    public void CheckCloseSlideOnConnectionLost()
    {
        if (IsOn && Visit.NeedsConnection)
        {
            PopupManager.Instance?.ShowOfflineErrorPopup();
            SlidesScript.getInstance().GoBack();
        }
    }

    /// <summary>A journey whose prize was taken has nothing more to give.</summary>
    public void OnEventCompleted()
    {
        if (Visit.IsMiniGame || JourneysMatchEventMethods.Get().IsGoalUnclaimed(Visit.Happening))
        {
            AudioManager.instance?.PlaySound("JourneysEventComplete");
            PopupManager.Instance?.ShowChallengeCompletePopup(Visit.Happening, Visit.Config);
        }
    }

    /// <summary>A page that came over the map has ended its sequence.</summary>
    protected override void Enable()
    {
        if (isLeading)
        {
            Lead();
        }
    }

    private void SpawnRounds()
    {
        // Clears the sign bit, so that a negative seed becomes a positive one: -1 turns into
        // 2147483647.
        var random = new SeededRandom(Visit.Config.GetSeed(Visit.Happening) & int.MaxValue);
        Scroll.Content.Box.Height = Visit.Plan.Height;
        for (var i = Visit.Plan.GoalIndex; i >= -1; i--)
        {
            var piece = Scenery.Spot($"JourneyRound_{i + 1}", 0, Visit.Plan.YOf(i));
            // Init adds things to the round's Object, so the round has to be in its piece first.
            piece.Add(rounds[i] = new JourneyRound());
            Scroll.Content.Add(piece);
            rounds[i].Init(Visit, i, random);
        }

        // Draws last, so a change to the sky leaves the rounds of a seed as they were.
        Decoration.Init(Visit.Scenery, Visit.Plan.Height, random);
    }

    private void Lead()
    {
        isLeading = true;
        Run(Sequence());

        IEnumerable<Wait?> Sequence()
        {
            // A finished walk puts its round into EventRoundsRewarded, so reopening the map
            // doesn't repeat it.
            var walks = Visit.HasWalk && !Visit.Progress.EventRoundsRewarded.Contains(Visit.Current - 1);
            var standing = rounds[walks ? Visit.Current - 1 : Visit.Current].GetActiveNode();
            // The start has no node, so nobody can be led from there; a frame passes before the
            // slides are closed.
            if (standing == null || CurrentNode == null)
            {
                yield return null;
                SlidesScript.getInstance().CloseAllSlides();
                yield break;
            }

            MyAvatar.StandAt(standing.GetAvatarPosition());
            // Read before ScrollMap runs, which sets the flag.
            var isFirstSight = !Visit.Progress.SeenInitialMapScroll;
            foreach (var step in ScrollMap(walks).Concat(walks ? MoveAvatarToCurrentRound() : []).Concat(ShowPlay(isFirstSight && !walks)))
            {
                yield return step;
            }

            isLeading = false;
        }
    }

    private IEnumerable<Wait?> ScrollMap(bool walks)
    {
        var (progress, target) = (Visit.Progress, Visit.Current + (walks ? 1 : 2));
        // From one round before the goal the map stays at the top. Further down, target can't pass
        // the goal: with goal 10 and round 8 current it is 10 when standing and 9 when walking.
        var end = Visit.Current >= Visit.Plan.GoalIndex - 1 ? 0 : Math.Min(Visit.Plan.YOf(target) - TargetY, Scroll.Range.Y);
        Scroll.Scrolled = Vector2.Zero;
        // The ride down from the top is for a player who hasn't seen the map and has won nothing
        // yet; others are put at the end at once.
        if (end > 0 && progress is { SeenInitialMapScroll: false, WasLastRoundCompleted: false, EventRoundsRewarded: [] })
        {
            var hasTile = Visit.Config.GetEventCompletionRewards().Exists(reward => reward.Currency == EventCurrencies.TileBack);
            yield return Wait.Seconds(hasTile ? WaitAtTopWithTile : WaitAtTop);
            AudioManager.instance?.PlaySound("JourneysScroll");
            // A quarter of a second for each round: 12 rounds take 3 seconds, and from 40 on it
            // stays at 10.
            var seconds = Math.Min(ScrollTimePerRound * Visit.Config.RoundConfigurations.Count, LongestScroll);
            for (var passed = 0f; passed < seconds; passed += Clock.Current.FrameTime)
            {
                Scroll.Scrolled = new Vector2(0, end * Ease.InOutQuart.At(passed / seconds));
                Stage.Liveliness.Wake();
                yield return null;
            }
        }

        // The loop stops short of its last part, so this sets the exact end; it also serves those
        // who got no ride.
        Scroll.Scrolled = new Vector2(0, end);
        if (!progress.SeenInitialMapScroll)
        {
            progress.SeenInitialMapScroll = true;
            UserStateUtil.WriteDataToDisk(UserStateUtil.Data);
        }

        yield return null;
    }

    private IEnumerable<Wait?> MoveAvatarToCurrentRound()
    {
        var (won, next) = (rounds[Visit.Current - 1], CurrentNode!);
        var node = won.GetActiveNode()!;
        yield return Wait.While(() => IsPopupUp);
        Stage.Liveliness.Wake();
        yield return Wait.Seconds(RoundAnimWait / 2);
        node.PlayCheckpointAnim();
        yield return Wait.Seconds(RoundAnimWait / 2);
        next.ConfigureCurrentRound();
        yield return Wait.Seconds(WalkWait);

        var side = MapPlan.SideOf(Visit.Plan.LocationOf(won.Number));
        for (var passed = 0f; passed < WalkSeconds; passed += Clock.Current.FrameTime)
        {
            // Past 0.375 seconds a node with a prize holds the player at the middle while HandOut
            // runs. That clears HasReward, and passed grows by just one frame meanwhile, so the
            // walk goes on from there without a jump.
            var isHalfWay = node.HasReward && passed > WalkSeconds / 2;
            var part = isHalfWay ? 0.5f : Ease.InOutSine.At(passed / WalkSeconds);
            MyAvatar.Step(
                won.Bridge!.Walk(node.GetAvatarPosition(), next.GetAvatarPosition(), Visit.Plan.YOf(won.Number), side, part),
                part,
                side);
            // Without a prize to hand out, the single null lets one frame pass.
            foreach (var step in isHalfWay ? HandOut(node) : [null])
            {
                yield return step;
            }
        }

        // Marked after the walk, with or without a prize, so a walk that was broken off is shown
        // again.
        Visit.Progress.EventRoundsRewarded.Add(won.Number);
        UserStateUtil.WriteDataToDisk(UserStateUtil.Data);
        // The loop's last step falls short of the end, so the player is now put right on the node.
        MyAvatar.Step(next.GetAvatarPosition(), 0, side);
    }

    /// <summary>It is over when the last popup has closed, and at once for a prize that brings none.</summary>
    private static IEnumerable<Wait?> HandOut(JourneyNode node) =>
        node.OpenRewardClick().Concat([null, Wait.While(() => IsPopupUp), Wait.Seconds(RewardClaimedWait)]);

    private IEnumerable<Wait?> ShowPlay(bool waitForAnim)
    {
        yield return Wait.Seconds(waitForAnim ? RoundAnimNoCompleteWait : 0);
        CurrentNode!.ShowGameTypeTooltip();
        yield return Wait.Seconds(ShowPlayButtonWait);
        if (Visit.IsAtGoal)
        {
            OnEventCompleted();
        }
        else
        {
            CurrentNode.DisplayPlayButton();
        }

        // Comes last, when the scroll and the walk no longer move anything and a drag can't get in
        // their way.
        Scroll.TakesDrags = true;
    }
}
