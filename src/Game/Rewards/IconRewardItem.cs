/// <summary>One reward as an icon with its amount.</summary>
public class IconRewardItem : SceneComponent
{
    /// <summary>
    /// Null until Initialize, which may be called again with another reward.
    /// </summary>
    private EventReward? reward;

    public enum BonusType
    {
        Win = 0,
        DoubleXP = 1,
    }

    public required ClipPlayer Clips { get; init; }

    public required Picture Icon { get; init; }

    /// <summary>In place of the icon for rewards that are tiles.</summary>
    public required LetterTile Tile { get; init; }

    public required Text Amount { get; init; }

    public virtual EventReward? GetReward() => reward;

    public void Initialize(EventReward newReward)
    {
        reward = newReward;
        SetIcon(RewardPictures.NameOf(newReward));
        // Icon and tile stand in for each other: the tile appears only for a reward without a
        // picture name, and only then needs a style.
        Tile.Object.Active = Icon.Name == "";
        if (Tile.Object.Active)
        {
            Tile.Style = RewardPictures.TileOf(newReward);
        }

        // A tile style shows its name, as a number would say little. If its id is not known, it
        // falls back to the amount, such as "+1".
        if (newReward.Currency == EventCurrencies.TileBack && RewardUtil.GetUnlockable(newReward.ItemId) is { } tileBack)
        {
            Amount.Content = tileBack.TranslatedDisplayName;
        }
        else
        {
            SetAmount(newReward.Amount);
        }
    }

    /// <summary>
    /// Rounds to a whole number: 12.6 reads "+13".
    /// </summary>
    public void SetAmount(float amount) => Amount.Content = $"+{amount:F0}";

    public void SetIcon(string picture) => Icon.Name = picture;

    public void SetBonus(BonusType bonusType, float amount) => SetAmount(amount);

    public void PlayAnim() => Clips.Play();

    public void PlayAnim(Clip clip)
    {
        Clips.Add(clip);
        Clips.Play(clip);
    }

    /// <summary>Called by the animation.</summary>
    public void Land()
    {
        // Before Initialize there is no currency to choose a sound by, so the landing is silent.
        if (reward != null)
        {
            AudioManager.instance?.PlaySound(RewardPictures.SoundOf(reward.Currency));
        }
    }
}
