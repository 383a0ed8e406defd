/// <summary>How cards of one rarity look, and what they are called.</summary>
public sealed class RarityUiData(Rarity rarity)
{
    private readonly string name = rarity.ToString().ToLowerInvariant();

    public string Card2D_FullSprite => $"own/tile-card-{name}";

    public string Card3D_BackMaterial3D => $"own/tile-card-back-{name}";

    public string Card3D_FrontMaterial3D => $"own/tile-card-front-{name}";

    public string RaritySprite => $"own/rarity-{name}";

    public string Ribbon => $"own/ribbon-{name}";

    public SKColor Pale { get; } = SKColor.Parse(rarity.Choose("#D6EEFF", "#EEDDF7", "#FFEDB8"));

    /// <summary>What a tile of this rarity stands on, from the middle outwards.</summary>
    public IReadOnlyList<SKColor> Ground { get; } =
    [
        .. rarity.Choose<string[]>(
            ["#E9F9FF", "#9ADCFB", "#4FB0EE"], ["#FBEBFF", "#D9A8F0", "#9A5CC8"], ["#FFF6D0", "#FFCE62", "#F68B3C"])
            .Select(colour => SKColor.Parse(colour)),
    ];

    public string NameTranslationKey => $"rarity_{name}";

    public string TranslatedName => Texts.Get(NameTranslationKey);
}
