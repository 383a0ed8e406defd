/*
 * Shows the collected count of one card and plays its part when won copies arrive. Initialize
 * reads the player's numbers; after that TileCardController2D_Simple fades the card in, adds
 * copies one by one and fades it out. Those steps change only what is shown, not the player's
 * data.
 */
using Game.Collections;
using KOV.Framework.UI;

namespace KOV.Quintle.Popups;

/// <summary>A card in a tile back's row: a bar while it is collected, then a tick. Won copies fly to it.</summary>
public sealed class TileCardController2D : TileCardController
{
    public required FlatCard Face { get; init; }

    public required Text Text { get; init; }

    public required SceneObject CompletedImage { get; init; }

    public required ProgressBar TileProgressBar { get; init; }

    public required ClipPlayer Anim { get; init; }

    public required Particles Sparks { get; init; }

    public bool ShowProgressBarWhenCompleted { get; init; }

    public int MaxAmount { get; private set; }

    /// <summary>It stands out from the row, because copies are coming.</summary>
    public bool Active { get; private set; }

    public bool IsComplete => CurrentAmount >= MaxAmount;

    /// <summary>
    /// MaxAmount is set before the count, because SetCurrentAmount draws the bar against it.
    /// </summary>
    public void InitProgress()
    {
        (var count, MaxAmount) = Collected;
        SetCurrentAmount(count);
        UpdateCompletionUI();
    }

    /// <summary>
    /// Receive does not call this, so a card that has just reached its maximum keeps its bar until
    /// it fades out as completed.
    /// </summary>
    public void UpdateCompletionUI()
    {
        CompletedImage.Active = IsComplete;
        TileProgressBar.Object.Active = !IsComplete || ShowProgressBarWhenCompleted;
    }

    public override void SetCurrentAmount(int amount)
    {
        base.SetCurrentAmount(amount);
        SetProgressBar(amount, MaxAmount);
    }

    public void SetProgressBar(int current, int maximum) => TileProgressBar.SetProgress(current, maximum);

    /// <summary>
    /// Changes the limit alone. The bar follows at the next SetCurrentAmount, the tick at the next
    /// UpdateCompletionUI.
    /// </summary>
    public void SetNewMaxAmount(int maximum) => MaxAmount = maximum;

    /// <summary>One copy has arrived.</summary>
    public void Receive()
    {
        ModifyCurrentAmount(1);
        Sparks.Burst(5);
        Anim.Play(CardClips.Bump);
    }

    public void PlayAnimFadeIn()
    {
        Active = true;
        Anim.Play(CardClips.Swell);
    }

    public void PlayAnimFadeOut()
    {
        Active = false;
        Anim.Play(CardClips.Settle);
    }

    /// <summary>
    /// The tick is switched on before the clip starts, since Complete scales it up from 0.
    /// </summary>
    public void PlayAnimFadeOutCompleted()
    {
        Active = false;
        UpdateCompletionUI();
        Sparks.Burst(16);
        Anim.Play(CardClips.Complete);
    }

    protected override void InitCard()
    {
        Face.Show(CardData);
        Text.Key = CardData.ConsumableNameTranslationKey;
        InitProgress();
    }
}
