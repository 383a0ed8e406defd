using Game.Collections;

namespace KOV.Quintle.Popups;

/// <summary>A large card that was just won. It has two sides, and says how many copies it brings.</summary>
public sealed class TileCardController3D : TileCardController
{
    public required Picture Front { get; init; }

    public required Picture Back { get; init; }

    public required Picture Sticker { get; init; }

    public required Picture RarityIcon { get; init; }

    public required Picture CardIcon { get; init; }

    public required Text CardName { get; init; }

    public required Chip Amount { get; init; }

    /// <summary>All that is seen of it.</summary>
    public required SceneObject AnimRoot { get; init; }

    public required SceneObject Dimmer { get; init; }

    public required SceneObject Glow { get; init; }

    public required ClipPlayer Turning { get; init; }

    public required Particles Sparks { get; init; }

    public bool IsDimmed { get; private set; }

    public override void SetCurrentAmount(int amount)
    {
        base.SetCurrentAmount(amount);
        Amount.Label = $"×{amount}";
    }

    public void SetAnimRootActive(bool active) => AnimRoot.Active = active;

    /// <summary>Gives up one copy; with the last it is gone.</summary>
    public void TakeOne()
    {
        ModifyCurrentAmount(-1);
        SetAnimRootActive(CurrentAmount > 0);
    }

    public void DimCard() => Light(dimmed: true, raised: false);

    public void UndimCard() => Light(dimmed: false, raised: false);

    /// <summary>It is its turn.</summary>
    public void Raise() => Light(dimmed: false, raised: true);

    public void LieFaceDown()
    {
        UndimCard();
        SetAnimRootActive(true);
        Turning.Sample(CardClips.Flip, 0);
    }

    public void Tremble() => Turning.Play(CardClips.Tremble);

    public void Flip() => Turning.Play(CardClips.Flip);

    /// <summary>Called by the animation when the face shows. The rarer the card, the more it sparkles.</summary>
    public void Sparkle() => Sparks.Burst(CardData.Rarity.Choose(6, 14, 36));

    protected override void InitCard()
    {
        (Front.Name, Back.Name) = (RarityUiData.Card3D_FrontMaterial3D, RarityUiData.Card3D_BackMaterial3D);
        (RarityIcon.Name, CardIcon.Name) = (RarityUiData.RaritySprite, CardData.ConsumableImage);
        CardName.Key = CardData.ConsumableNameTranslationKey;
        Sticker.Name = TileRewardUtil.GetThemedSetFromUnlockable(UnlockableData.UnlockableID)?.CardPackStickerSprite ?? "";
    }

    private void Light(bool dimmed, bool raised)
    {
        IsDimmed = dimmed;
        Dimmer.FadeTo(dimmed ? 1 : 0, Motion.Dim);
        Glow.FadeTo(raised ? 1 : 0, Motion.Dim);
        AnimRoot.MoveTo(new Vector2(0, raised ? 16 : 0), Motion.Dim).With(Ease.OutBack);
    }
}
