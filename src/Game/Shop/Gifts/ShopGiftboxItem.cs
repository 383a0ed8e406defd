/*
 * Draws one gift of the shop and reports presses and the end of its wait through two events. Init
 * takes a new state, remembers it in the field shown and starts Change, which compares it with the
 * state before to choose an animation. Pressed locks the button by awaitsVideo until Init is
 * called again. The button also follows whether a video is available, through SetupButtons.
 */
using static RewardedVideoGiftboxesUserState;

/// <summary>One free gift: closed with its videos to go, or open with the time until the next.</summary>
public sealed class ShopGiftboxItem : SceneComponent
{
    private const float FillSeconds = 1;
    private const float SwapSeconds = 0.2f;

    /// <summary>Null until it is first drawn.</summary>
    private (int Watches, bool IsOpen)? shown;
    private bool awaitsVideo;

    public event Action? OnButtonPressed;

    public event Action? OnCooldownExpired;

    public required Panel Ground { get; init; }

    public required Picture Pack { get; init; }

    public required ClipPlayer OpenAnimation { get; init; }

    public required SceneObject NewBadge { get; init; }

    public required Text NameText { get; init; }

    public required Button Button { get; init; }

    /// <summary>Grows from the left over the button.</summary>
    public required SceneObject ProgressFill { get; init; }

    /// <summary>The tick and the timer.</summary>
    public required SceneObject Opened { get; init; }

    public required Countdown Timer { get; init; }

    public bool IsInCooldown => shown is { IsOpen: true };

    public Vector2 OpeningPosition => Pack.Box.CanvasMiddle;

    public static string GetNameText(ShopGiftboxData box) => box.EventCurrency switch
    {
        EventCurrencies.Ticket => Texts.Get("shop_rv_giftbox_ticket", box.Max),
        EventCurrencies.Gem => Texts.Get("shop_rv_giftbox_gems", box.Max),
        EventCurrencies.CraftingDust => Texts.Get("shop_rv_giftbox_coins", box.Max),
        _ => "",
    };

    /// <param name="won">What has just been in it.</param>
    public void Init(GiftboxUserState state, bool isNew, EventReward? won = null)
    {
        // Without a giftbox the item is hidden and the rest is skipped, so shown keeps its last
        // value.
        Object.Active = state.Giftbox != null;
        if (state.Giftbox is not { } box)
        {
            return;
        }

        // Kept before it is overwritten, as Change needs both states to tell a step forward, an
        // opening and a new box apart.
        var before = shown;
        shown = (state.Watches, IsOpen: state.NewAt?.Date != null);
        NewBadge.Active = isNew;
        NameText.Content = won == null ? GetNameText(box) : RewardWords.Of(won);
        // A closed box has no date, and the farthest one keeps its timer from ending.
        Timer.End = state.NewAt?.Date ?? DateTime.MaxValue;
        // Must come before SetupButtons, which reads it; otherwise the button would stay locked
        // after the video.
        awaitsVideo = false;
        SetupButtons(AdManager.Instance.RewardedAdAvailable);
        // Stops a Change that is still waiting, so that it can't write an older look over the new
        // one.
        StopAll();
        Run(Change(box, before, shown.Value));
    }

    public void SetupButtons(bool available) => Button.Interactable = available && !awaitsVideo;

    protected override void Wake()
    {
        Button.Clicked += Pressed;
        Timer.Ended += () => OnCooldownExpired.Raise("[ShopGiftboxItem] new box");
        AdManager.Instance.VideoAvailabilityChanged += WhileAlive<bool>(SetupButtons);
    }

    private void Pressed()
    {
        if (!IsInCooldown && ConnectionManager.HasConnectionElsePopup())
        {
            awaitsVideo = true;
            SetupButtons(false);
            OnButtonPressed.Raise("[ShopGiftboxItem] pressed");
        }
    }

    private IEnumerable<Wait?> Change(ShopGiftboxData box, (int Watches, bool IsOpen)? before, (int Watches, bool IsOpen) now)
    {
        // On the first draw before is null and the comparison false, so nothing animates. A fall
        // in the count, as from 3 to 0 with a new box, skips the fill too.
        if (box.Views > 1 && before?.Watches < now.Watches)
        {
            AudioManager.instance?.PlaySound("FreeRewardBox_Progress");
            Object.Count(before.Value.Watches, now.Watches, FillSeconds, watches => ShowFill(watches / box.Views));
            yield return Wait.Seconds(FillSeconds);
        }

        if (before is { IsOpen: false } && now.IsOpen)
        {
            AudioManager.instance?.PlaySound("FreeRewardBox_Open");
            OpenAnimation.Play("GiftOpens");
            yield return Wait.Seconds(SwapSeconds);
        }
        else if (before is { IsOpen: true } && !now.IsOpen)
        {
            // The pack shrinks to nothing while this method waits equally long, so its picture is
            // swapped when it is smallest, and then it grows back.
            Pack.Object.ScaleTo(0, SwapSeconds).Then(() => Pack.Object.ScaleTo(1, SwapSeconds));
            yield return Wait.Seconds(SwapSeconds);
        }

        (Pack.Name, Ground.Fill, Button.Kind) = Game.Shop.GiftboxLook.Of(box.EventCurrency, now.IsOpen);
        Opened.Active = now.IsOpen;
        Button.Object.Active = !now.IsOpen;
        // Names the video that comes next: with 1 of 3 watched it is step 2 of 3. With all 3
        // watched the minimum holds it at 3.
        Button.Text.Translate(
            box.Views > 1 ? "shop_rv_giftbox_step" : "shop_rv_giftbox_open", Math.Min(now.Watches + 1, box.Views), box.Views);
        ShowFill((float)now.Watches / box.Views);
    }

    /// <summary>
    /// The right anchor is the share of the width that is filled, held at 1 when more was watched
    /// than needed.
    /// </summary>
    private void ShowFill(float part) => ProgressFill.Box.AnchorMax = new(Math.Min(1, part), 1);
}
