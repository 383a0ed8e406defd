/*
 * Works out how many gift boxes are free and shows it on the shop's badge. Init writes the count
 * to the GameShell as an alert level, and BadgeAlertsRefreshed turns the level into the visible
 * image, with a sound when it appears. Frame forces a new count when the next box's time comes.
 */
using static RewardedVideoGiftboxesUserState;

/// <summary>Points to the shop while a free gift waits there: once, and again whenever a new one comes.</summary>
public sealed class GiftboxBadge : SceneComponent
{
    private bool wasShown;
    private DateTime? nextBox;

    public required SceneObject BadgeImage { get; init; }

    private static GameShell Game => GameShell.getInstance();

    public void Init(bool force)
    {
        var boxes = UserStateUtil.Data.RewardedVideoGiftboxes;
        GiftboxUserState[] both = [boxes.Giftbox1, boxes.Giftbox2];
        var mayShow = (force || !wasShown) && ShopGiftboxController.GetShopItems() is { Enabled: true }
            && AdManager.Instance.RewardedAdAvailable;
        var count = mayShow ? both.Count(ShowBadgeForGiftbox) : 0;
        // A box left here has a date, since ShowBadgeForGiftbox is true without one; with no box
        // left the result is null and Frame stays idle.
        nextBox = both.Where(box => !ShowBadgeForGiftbox(box)).Min(box => box.NewAt!.Date);
        wasShown |= count > 0;
        Game.SetBadgeAlertLevel(BadgeType.Giftbox, count);
    }

    protected override void Start()
    {
        // What waited before the player came back is no news, so nobody listens yet.
        Init(force: false);
        BadgeImage.Active = Game.GetBadgeAlertLevel(BadgeType.Giftbox) > 0;

        Game.BadgeAlertsRefreshed += WhileAlive(BadgeAlertsRefreshed);
        AdManager.Instance.VideoAvailabilityChanged += WhileAlive<bool>(_ => Init(force: BadgeImage.Active));
    }

    protected override void Frame()
    {
        if (nextBox != null && ServerTimeUtil.GetServerTime() >= nextBox)
        {
            Init(force: true);
        }
    }

    private static bool ShowBadgeForGiftbox(GiftboxUserState state) =>
        state.Giftbox == null || state.NewAt?.Date == null || ShopGiftboxController.CooldownExpired(state);

    private void BadgeAlertsRefreshed()
    {
        var level = Game.GetBadgeAlertLevel(BadgeType.Giftbox);
        // ShopGiftboxController.Init sets -1 to ask for a new count. Without force that is 0 once
        // the badge has been shown, so the shop's Init clears it.
        if (level == -1)
        {
            Init(force: false);
            return;
        }

        if (level > 0 && !BadgeImage.Active)
        {
            AudioManager.instance?.PlaySound("AlertAppear");
        }

        BadgeImage.Active = level > 0;
    }
}
