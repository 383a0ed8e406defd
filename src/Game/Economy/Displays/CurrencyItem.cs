/*
 * Keeps a shown balance in step with a purse that may change before the player is meant to see it.
 * While the item is on and listening, WalletUpdated counts a loss down without waiting; a gain is
 * left until RewardManager's RewardUiUpdated leads to OnRewardUiUpdated. Both ways end in Count,
 * which takes over the purse's amount, so a later update finds no difference and plays nothing
 * twice.
 */
using Game.Economy;

/// <summary>Shows one purse, counts when it changes, and leads to the shop.</summary>
public sealed class CurrencyItem : SceneComponent
{
    private const float SecondsAPiece = 0.08f;
    private const float SpendSeconds = 1;
    private const int Pieces = 8;

    /// <summary>
    /// The purse's amount when Wake or Count last took it over. Whatever the purse holds beyond it
    /// has still to be shown.
    /// </summary>
    private long currentAmount;

    /// <summary>Off while a currency is credited whose pieces fly to the bar by themselves.</summary>
    public static bool ParticlesAllowed
    {
        // The Switch belongs to the current World, so one setting holds for all the items in it.
        get => World.Current.Get<Switch>().IsOn;
        set => World.Current.Get<Switch>().IsOn = value;
    }

    public required Purse Wallet { get; init; }

    public required Balance Balance { get; init; }

    /// <summary>Null where somebody else answers a click, or nobody does.</summary>
    public Clickable? ShopButton { get; init; }

    /// <summary>The shop opens as a popup, not as its tab.</summary>
    public bool UseShopPopup { get; set; }

    public Particles? Particles { get; init; }

    public ClipPlayer? Shake { get; init; }

    public bool CanPlayOnSlide { get; set; } = true;

    public bool CanPlayParticlesUnderPopup { get; set; }

    public bool EnabledAudio { get; set; } = true;

    public bool UpdateOnEnable { get; set; }

    public bool ListenForUiUpdate { get; set; } = true;

    public float MaxTickTime { get; set; } = 0.7f;

    public bool CanPlayParticles =>
        ParticlesAllowed && (CanPlayOnSlide || !SlidesScript.IsSlideOpen) && (CanPlayParticlesUnderPopup || !PopupManager.IsPopupOpen);

    /// <summary>
    /// Changes only the display. As currentAmount stays, the next difference is still measured from
    /// the amount last taken from the purse.
    /// </summary>
    public void SetAmountText(int amount) => Balance.Amount = amount;

    public void SpendCurrency() => Count(SpendSeconds);

    public void AwardCurrency(int amountAwarded)
    {
        // At 0.08 seconds a piece, 5 take 0.4 seconds, while 20 would take 1.6 and are held to the
        // default limit of 0.7. MaxTickTime must not be below 0.08, or Math.Clamp throws.
        var seconds = Math.Clamp(amountAwarded * SecondsAPiece, SecondsAPiece, MaxTickTime);
        if (Particles is { IsPlaying: false } && CanPlayParticles)
        {
            Particles.Burst(Math.Min(amountAwarded, Pieces));
        }

        if (Shake is { IsPlaying: false })
        {
            Shake.Play();
        }

        if (EnabledAudio)
        {
            var sound = RewardPictures.SoundOf(Wallet.Currency);
            AudioManager.instance?.RepeatPlayOverTime(sound, seconds, SecondsAPiece, 0, AudioSourceChannel.Secondary, 0.3f, 1, 0);
        }

        // Counts to what the purse holds; amountAwarded decides only the duration and the number
        // of pieces.
        Count(seconds);
    }

    public void ShopClicked()
    {
        if (!ConnectionManager.HasConnectionElsePopup())
        {
            return;
        }

        // Outside the home tabs, or with a page open, there is no tab to turn to, so the popup is
        // used.
        if (!UseShopPopup && !SlidesScript.IsSlideOpen && Default.TabsScript.getInstance() is { } tabs)
        {
            tabs.ShopClicked();
        }
        else
        {
            PopupManager.Instance?.ShowShopPopup();
        }
    }

    protected override void Wake()
    {
        Balance.Icon = Wallet.Picture;
        Balance.Amount = currentAmount = Wallet.Amount;
        ShopButton?.Clicked += ShopClicked;
        Wallet.Changed += WhileAlive(WalletUpdated);
        RewardManager.Instance.RewardUiUpdated += WhileAlive(() =>
        {
            if (IsOn && ListenForUiUpdate)
            {
                OnRewardUiUpdated();
            }
        });
    }

    protected override void Enable()
    {
        Particles?.Clear();
        if (UpdateOnEnable)
        {
            OnRewardUiUpdated();
        }
    }

    /// <summary>
    /// What was spent is gone at once. Anywhere but on the bare home screen, whoever gave something says when that shall be
    /// seen.
    /// </summary>
    private void WalletUpdated()
    {
        if (IsOn && ListenForUiUpdate && Wallet.Amount < currentAmount)
        {
            SpendCurrency();
        }
        else if (IsOn && !PopupManager.IsPopupOpen && !SlidesScript.IsSlideOpen && Stage.Scenes.Active == SceneNames.Home
            && !TutorialManager.Instance.IsGuiding)
        {
            // Nobody else needs to choose the moment here, so the item asks for the update itself
            // and the gain is counted through OnRewardUiUpdated.
            RewardManager.Instance.TriggerRewardUiUpdate();
        }
    }

    private void OnRewardUiUpdated()
    {
        var difference = Wallet.Amount - currentAmount;
        if (difference > 0)
        {
            // The purse counts in long and AwardCurrency in int, so a huge gain is capped. The
            // count still reaches the full amount, since Count reads the purse.
            AwardCurrency((int)Math.Min(difference, int.MaxValue));
        }
        else if (difference < 0)
        {
            SpendCurrency();
        }
    }

    private void Count(float seconds) => Balance.CountTo(currentAmount = Wallet.Amount, seconds);

    private sealed class Switch
    {
        public bool IsOn { get; set; } = true;
    }
}
