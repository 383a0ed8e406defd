namespace Game.Collections;

/// <summary>A large pack that drops in, rocks while it is closed, and is torn open.</summary>
public sealed class OpeningPack : SceneComponent
{
    /// <summary>The strip comes off so long after <see cref="Open"/>.</summary>
    public const float TearsAfter = 0.65f;

    public required IReadOnlyList<Picture> Foil { get; init; }

    public required Picture Sticker { get; init; }

    public required Text Title { get; init; }

    /// <summary>What it was won with, where the screen behind doesn't tell.</summary>
    public required Text Subtitle { get; init; }

    public required ClipPlayer Animator { get; init; }

    public required ClipPlayer Rocking { get; init; }

    public required Particles Scraps { get; init; }

    public required Clickable Button { get; init; }

    /// <param name="occasion">A term, or nothing.</param>
    public void Show(LootboxAndThemedSet pack, string occasion)
    {
        foreach (var piece in Foil)
        {
            piece.Name = pack.LootBox.CardPackFoilMaterial;
        }
        Sticker.Name = pack.ThemedSet?.CardPackStickerSprite ?? "";
        Title.Key = pack.LootBox.NameTranslationKey;
        Subtitle.Key = occasion != "" ? occasion : null;
        Scraps.Pictures = Confetti.In([.. RewardUtil.GetRarityUiData(pack.LootBox.PackRarity).Ground]);
    }

    public void Appear()
    {
        Animator.Play("CardPack_Appear");
        AudioManager.instance?.PlaySound("LootBoxSpawning");
    }

    public void Open()
    {
        Rocking.Stop();
        Button.Enabled = false;
        Animator.Play("CardPack_Open");
        AudioManager.instance?.PlaySound("LootBoxOpening");
    }

    /// <summary>Called by the animation.</summary>
    public void Tear()
    {
        Scraps.Burst(60);
        AudioManager.instance?.PlaySound("ChestShine");
    }

    /// <summary>It is empty, and falls out of the picture.</summary>
    public void Drop() => Animator.Queue(Animator.Find("CardPack_Drop")!);
}
