/*
 * Shows the road as a scrolling ladder whose rungs and banners come from pools, placed by a
 * RoadMap. Wake builds the map and the pools, and Start picks the opening scroll or the level-up
 * sequence, so Initialise has to come before it. Scrolling leads to Follow, which updates the
 * pools, and they fill their items through FillRung and FillBanner. Claims from rungs gather in a
 * list that PayClaims empties, after a short pause or when the slide is left.
 */
using Game.Progress;

/// <summary>All levels as one ladder, on which the player claims what each has brought.</summary>
public sealed class ProgressionRoadSlide : SlideBase
{
    private const float TitleSeconds = 0.34f;
    private const float TitleLowered = -70;

    /// <summary>Between two clicks of somebody who claims several levels.</summary>
    private const float NextClick = 0.7f;

    /// <summary>
    /// Clicked but not yet paid; their rungs already count as unlocked.
    /// </summary>
    private readonly List<(ProgressionRoadTier Tier, ProgressionRoadLevel Level)> claims = [];
    private RoadMap map = null!;
    private RoadPool<LadderLevelItem> rungs = null!;
    private RoadPool<LadderTitleItem> banners = null!;
    private bool isFromLevelUp;
    /// <summary>
    /// While false, a level reached by this level-up is filled as locked. Once true, a refilled
    /// rung shows its real state.
    /// </summary>
    private bool levelUpSequenceFinished;
    /// <summary>
    /// Keeps HideCurrencyBar from acting on popups that close when no claim has brought the
    /// balances down.
    /// </summary>
    private bool showsBalances;
    private Tween? payment;

    public required SceneObject Blocker { get; init; }

    public required Button CloseButton { get; init; }

    public required SceneObject Title { get; init; }

    public required ScrollView Scroll { get; init; }

    /// <summary>Seen where the road is pulled beyond its ends.</summary>
    public required Panel Under { get; init; }

    public required SceneObject Grounds { get; init; }

    public required SceneObject Rungs { get; init; }

    public required SceneObject Banners { get; init; }

    public bool LevelUpSequencePlaying { get; private set; }

    private static ProgressionRoadTable Road => GameData.Instance.ProgressionRoadTable;

    private static QvPrivateUserStateData Data => UserStateUtil.Data;

    private static bool IsTutorial => TutorialManager.Instance.TutorialRunning;

    public void Initialise(bool openedFromLevelUp) => isFromLevelUp = openedFromLevelUp;

    public void StartLevelUpSequence() => Run(LevelUpSequence());

    /// <param name="verticalPosition">Where the level ends up: 0 at the lower edge, 1 at the upper.</param>
    public void ScrollToLevel(
        int level, float duration, float verticalPosition, float delay = 0, bool scrollFromBottom = false, Ease? ease = null)
    {
        if (delay > 0)
        {
            // The target is worked out after the delay, from where the road is scrolled by then.
            After(delay, () => ScrollToLevel(level, duration, verticalPosition, 0, scrollFromBottom, ease));
            return;
        }
        var target = map.ScrolledTo(level, verticalPosition);
        var from = scrollFromBottom ? Scroll.Range.Y : Scroll.Scrolled.Y;
        Scroll.StopMoving();
        // A jump leaves the blocker as it is. LevelUpSequence needs that, since it scrolls with
        // duration 0 while its own block is on.
        if (duration <= 0 || from == target)
        {
            ScrollTo(target);
            return;
        }
        SetBlockerState(true);
        Object.Count(from, target, duration, ScrollTo).With(ease ?? Ease.InOutQuad).Then(() => SetBlockerState(false));
    }

    public void SetBlockerState(bool isOn) => Blocker.Active = isOn;

    public void RaiseTitle() => Title.MoveTo(Vector2.Zero, TitleSeconds).With(Ease.InOutSine);

    public void LowerTitle() => Title.MoveTo(new Vector2(0, TitleLowered), TitleSeconds).With(Ease.InOutSine);

    /// <summary>Prizes cover the road, so they come when the hand has claimed all it wants.</summary>
    public void Claim(ProgressionRoadTier tier, ProgressionRoadLevel level)
    {
        claims.Add((tier, level));
        // Each claim starts the wait anew, so one payment covers a quick series. Clicks at 0, 0.5
        // and 1 second are paid together at 1.34 seconds if no rung is left to claim, otherwise at
        // 1.7.
        payment?.Stop();
        var isLast = !Rungs.FindAll<LadderLevelItem>().Any(rung => rung.State == LadderItemState.Claimable);
        payment = After(isLast ? LadderLevelItem.ClaimSeconds : NextClick, PayClaims);
    }

    /// <summary>The balances come down for what was claimed, until the last popup has closed.</summary>
    public void ShowCurrencyBar()
    {
        showsBalances = true;
        TopCurrencyBar.Instance?.RevealCurrencyBar();
        LowerTitle();
    }

    public void HideCurrencyBar(PopupTypes dismissed)
    {
        if (showsBalances && SlidesScript.getInstance().IsShowing(SlideType.ProgressionRoad))
        {
            showsBalances = false;
            TopCurrencyBar.Instance?.HideCurrencyBar();
            RaiseTitle();
        }
    }

    public void CloseSlide()
    {
        TutorialManager.Instance.AddOrModifyCurrentStepConditions(TutorialTerms.TRIGGER_PROGRESSION_ROAD_CLOSE_CLICKED);
        SlidesScript.getInstance().GoBack();
    }

    /// <summary>
    /// Tiers and levels count from 1, places in the pools from 0.
    /// </summary>
    public LadderTitleItem? GetLadderItemForTitle(int tierNum) => banners.At(tierNum - 1);

    public LadderLevelItem? GetLadderItemForLevel(int level) => rungs.At(level - 1);

    protected override void Wake()
    {
        // The pools, the content's height and the grounds all take their measures from the map, so
        // it comes first.
        map = new RoadMap(Road);
        rungs = new(map.Levels, () => Templates.Make(RungLook.Template, Rungs)!.Get<LadderLevelItem>()!, FillRung);
        banners = new(map.Banners, () => Templates.Make(RoadLook.Banner, Banners)!.Get<LadderTitleItem>()!, FillBanner);
        // A road shorter than the screen still gets content as high as the screen.
        Scroll.Content.Box.Height = Math.Max(Stage.Height, map.Height);
        Grounds.Add(Road.ProgressionRoadTiers.Select((tier, i) => RoadLook.Ground(tier, map.Grounds[i].Box, isFirst: i == 0)));
        Scroll.Moved += _ => Follow();
        CloseButton.Clicked += CloseSlide;
        SetBlockerState(false);
        SlidesScript.getInstance().SlideUnloading += WhileAlive<SlideType>(Leaving);
        PopupManager.Instance?.OnLastPopupDismissed += WhileAlive<PopupTypes>(HideCurrencyBar);
    }

    protected override void Start()
    {
        Log.Info("Progression Road Slide Opened");
        TopCurrencyBar.Instance?.SetupForSlide(0.2f);
        AnalyticsInterface.Instance.OnProgressionSlideOpened(isFromLevelUp);
        // Starts at the lower end, where level 1 is. A tutorial whose tour status is another than
        // the one below stays here.
        ScrollTo(Scroll.Range.Y);
        if (isFromLevelUp && !IsTutorial)
        {
            StartLevelUpSequence();
        }
        else if (!IsTutorial || Data.ProgressionMigrationUserstate.TourStatus == ProgressionMigrationUserstate.TOUR_TOAST_ACTIVE)
        {
            // A longer way takes longer, within limits: level 5 gives 0.335, raised to 0.67
            // seconds; level 15 gives about 1; level 30 gives 2.01, cut to 1.5.
            ScrollToLevel(Data.CurrentLevel, Math.Clamp(0.067f * Data.CurrentLevel, 0.67f, 1.5f), 0.25f, scrollFromBottom: true);
        }
    }

    private void ScrollTo(float y)
    {
        Scroll.Scrolled = new Vector2(0, y);
        Follow();
    }

    private void Follow()
    {
        rungs.Update(Scroll.Scrolled.Y);
        banners.Update(Scroll.Scrolled.Y);
        var isLow = Scroll.NormalisedPosition.Y < 0.5f;
        Under.Fill = isLow ? RoadLook.UnderFirstTier : RoadLook.UnderLastTier;
    }

    private void FillRung(LadderLevelItem rung, int place)
    {
        var (number, level) = (place + 1, Road.GetLevel(place + 1)!);
        var frame = ProgressionUtils.FrameUnlockedAtLevel(number) ? ProgressionUtils.GetProgressionFrameForLevel(number) : null;
        // Two cases stay locked although the level may be reached: the level that a level-up has
        // just brought, and level 2 in the tutorial until a road reward has been claimed.
        var isAboutToOpen = (isFromLevelUp && number == Data.CurrentLevel)
            || (IsTutorial && number == 2 && !Data.ClaimedProgressionRoadReward);
        var tier = Road.GetTierForLevel(number)!;
        rung.Initialise(Road, tier, level, Data, frame, forceLocked: isAboutToOpen && !levelUpSequenceFinished);
        // The bar runs on behind the banners: the last level of a tier reaches half a banner up
        // and the first of the next half a banner down, so the two pieces meet in the middle.
        rung.ExtendThisLevelXpBar(number == tier.GetFirstLevelNum() ? RoadMap.BannerHeight / 2 : 0);
        rung.ExtendNextLevelXpBar(number == tier.GetLastLevelNum() ? RoadMap.BannerHeight / 2 : 0);
    }

    private static void FillBanner(LadderTitleItem banner, int place)
    {
        banner.Initialise(Road.ProgressionRoadTiers[place]);
        banner.Object.Active = place > 0 || Road.ShowFirstTitleOnRoad;
    }

    private IEnumerable<Wait?> LevelUpSequence()
    {
        SetPlaying(true);
        // Saved before the animation, so the level counts as shown even if the player leaves
        // halfway.
        Data.LastLevelCashedOut = Data.CurrentLevel;
        UserStateUtil.WriteDataToDisk(Data);
        // Start has already filled the rungs; filling them again with the sequence unfinished
        // makes sure the new level is locked before it opens.
        rungs.FillAgain();
        // Levels 1 to 3 lie near the lower end, where Start has left the road, so no jump is made
        // for them.
        if (Data.CurrentLevel > 3)
        {
            ScrollToLevel(Data.CurrentLevel, 0, 0.5f);
        }
        yield return Wait.While(() => PopupManager.IsPopupOpen);
        yield return Wait.Seconds(1);
        if (GetLadderItemForLevel(Data.CurrentLevel) is { } rung)
        {
            // The rung also calls this when it is disabled, so the blocker doesn't stay on if the
            // animation is cut short.
            rung.PlayUnlockAnimation(() => SetPlaying(false));
        }
        else
        {
            SetPlaying(false);
        }

        void SetPlaying(bool isPlaying)
        {
            SetBlockerState(isPlaying);
            // Swiping stays off after the sequence while a tutorial runs.
            SwipeEnabled = !isPlaying && !IsTutorial;
            (LevelUpSequencePlaying, levelUpSequenceFinished) = (isPlaying, !isPlaying);
        }
    }

    private void PayClaims()
    {
        foreach (var (tier, level) in claims)
        {
            // The balances come down just for a claim that succeeds and holds a currency of the
            // top bar.
            if (RoadRewards.Claim(tier, level) && level.Rewards.Exists(reward => RewardUtil.IsRewardTopBarCurrency(reward.Currency)))
            {
                ShowCurrencyBar();
            }
        }
        claims.Clear();
    }

    private void Leaving(SlideType page)
    {
        // The event also reports other slides, which are none of this one's concern.
        if (page != SlideType.ProgressionRoad)
        {
            return;
        }
        // Pays what was clicked within the last pause; with nothing waiting it does nothing.
        PayClaims();
        TopCurrencyBar.Instance?.RevealCurrencyBar();
        TopCurrencyBar.Instance?.SetupForHome(0.2f);
        if (isFromLevelUp)
        {
            // Features opened by the level-up are announced on leaving, not while the road is on
            // show.
            ProgressionManager.Instance.TriggerFeatureUnlocksForLevel(Data.CurrentLevel);
            Default.ViewContainerScript.Instance?.RefreshView();
        }
    }
}
