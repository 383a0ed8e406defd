using Game.Home;

/// <summary>The balances at the top of the home screen. They stay where they are over the pages that show them.</summary>
public sealed class TopCurrencyBar : SceneComponent
{
    private const float MoveSeconds = 0.34f;
    private const float HiddenAbove = 120;
    private const float OverlayOpacity = 0.78f;

    private bool isHidden;
    private bool isAsAtHome = true;

    /// <summary>Null outside the home screen.</summary>
    public static TopCurrencyBar? Instance => Default.MainCanvasScript.Instance?.Header.CurrencyBar;

    public required CurrencyItem GemsItem { get; init; }

    public required SceneObject SettingsButton { get; init; }

    /// <summary>What moves out of the screen.</summary>
    public required SceneObject AnimRoot { get; init; }

    /// <summary>Lies behind the balances while they stand above a popup.</summary>
    public required SceneObject DarkOverlay { get; init; }

    public required Layer Canvas { get; init; }

    /// <summary>Of the balance that gems fly to in this scene.</summary>
    public static string TagOfGems =>
        Stage.Current.Scenes.Active == SceneNames.Match ? "areaMatchGemsIcon" : TutorialTerms.TAG_AREA_HOME_GEMS;

    /// <summary>Where pieces of a currency fly to; the portrait for what has no place of its own.</summary>
    public static SceneObject? GetTaggedTransformForCurrency(EventCurrencies currency)
    {
        var page = SlidesScript.getInstance().CurrentSlideType;
        var tag = currency switch
        {
            EventCurrencies.Ticket => TutorialTerms.TAG_AREA_EVENT_SLIDE_TICKETS,
            EventCurrencies.Gem => TagOfGems,
            EventCurrencies.XP => EventKinds.Of(page) is MapKind ? "areaJourneysXP" : HeaderLook.ExperienceTag,
            EventCurrencies.CraftingDust => TutorialTerms.TAG_AREA_HOME_DUST,
            EventCurrencies.Collectable => LandingTags.Collectables,
            EventCurrencies.MiniGameTicket when page == SlideType.MiniGames => "miniGamesSlideAreaTicketsIcon",
            EventCurrencies.MiniGameTicket or EventCurrencies.MiniGameBooster => LandingTags.MiniGames,
            EventCurrencies.GlobalLeaderboardPoint => LandingTags.GlobalLeaderboard,
            _ => null,
        };
        return (tag == null ? null : Find.Tag(tag)) ?? Find.Tag(HeaderLook.PortraitTag);
    }

    public void SetSortingOrder(int order) => Canvas.Level = order;

    public void SetClickable(bool clickable) => Canvas.TakesInput = clickable;

    public void SetupForHome(float duration = MoveSeconds) => Setup(Levels.CurrencyBar, isHome: true, duration);

    public void SetupForSlide(float duration = MoveSeconds) => Setup(Levels.CurrencyBarOnPage, isHome: false, duration);

    /// <summary>After a popup that it stood above: as the open page wants it, and most pages leave it as it is at home.</summary>
    public void PutBack(float duration)
    {
        if (SlidesScript.IsSlideOpen)
        {
            Setup(Levels.CurrencyBarOnPage, isAsAtHome, duration);
        }
        else
        {
            SetupForHome(duration);
        }
    }

    public void AnimateSettingsButton(bool active, bool snap = false, float duration = MoveSeconds) =>
        Animate(SettingsButton, snap, () => SettingsButton.ScaleTo(active ? 1 : 0, duration));

    public void AnimateDarkOverlay(bool active, bool snap = false, float duration = MoveSeconds) =>
        Animate(DarkOverlay, snap, () => DarkOverlay.FadeTo(active ? OverlayOpacity : 0, duration));

    public void HideCurrencyBar(bool snap = false) => Move(hide: true, snap);

    public void RevealCurrencyBar(bool snap = false) => Move(hide: false, snap);

    protected override void Wake()
    {
        var pages = SlidesScript.getInstance();
        pages.SlideLoading += WhileAlive<SlideType>(_ => FollowPages());
        pages.SlideUnloaded += WhileAlive<SlideType>(_ => FollowPages());
    }

    private void FollowPages()
    {
        var page = SlidesScript.getInstance().GetCurrentSlide<SlideBase>();
        Move(hide: page is { ShowsBalances: false }, snap: false);
        if (Canvas.Level > Levels.Popup)
        {
            return;
        }

        if (page != null)
        {
            SetSortingOrder(Levels.CurrencyBarOnPage);
            return;
        }

        // What the purses took in behind the page shows now.
        SetupForHome();
        if (!PopupManager.IsPopupOpen)
        {
            RewardManager.Instance.TriggerRewardUiUpdate();
        }
    }

    private void Setup(int order, bool isHome, float duration)
    {
        isAsAtHome = isHome;
        SetSortingOrder(order);
        SetClickable(true);
        GemsItem.UseShopPopup = !isHome;
        AnimateSettingsButton(isHome, snap: duration <= 0, duration);
    }

    private void Move(bool hide, bool snap)
    {
        if (isHidden != hide)
        {
            isHidden = hide;
            Animate(AnimRoot, snap, () => AnimRoot.MoveTo(new Vector2(0, hide ? HiddenAbove : 0), MoveSeconds));
        }
    }

    private void Animate(SceneObject target, bool snap, Func<Tween> begin)
    {
        Stage.Tweens.StopAll(target);
        var movement = begin().With(Ease.InOutSine);
        if (snap)
        {
            movement.Finish();
        }
    }
}
