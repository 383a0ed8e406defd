namespace Game.Collections;

/// <summary>One, two or three blossoms, and words after them if there are any. It is as wide as they need.</summary>
public sealed class RarityMark : Widget
{
    private readonly Picture sign = new() { TakesHits = false };
    private readonly Text words = new() { Font = Fonts.Chip };
    private readonly float height;

    /// <param name="height">Of the blossoms.</param>
    /// <param name="onPill">Gives it a white ground.</param>
    public RarityMark(float height, bool onPill, Place along = Place.Middle)
    {
        (this.height, TakesHits) = (height, false);
        Parts.Add(new Row { Along = along });
        Parts.Add(new SceneObject("Pill")
        {
            new Panel { Fill = onPill ? SKColors.White : SKColors.Transparent, Radius = Radii.Pill, TakesHits = false },
            new Row { Spacing = 8, Padding = onPill ? new Edges(height / 2, height / 4) : default },
            new SceneObject("Sign", Box.Sized(height, height)) { sign },
            new SceneObject("Words") { words },
        });
    }

    public Font Font { get => words.Font; init => words.Font = value; }

    public void Show(Rarity rarity, string? term = null)
    {
        sign.Name = RewardUtil.GetRarityUiData(rarity).RaritySprite;
        sign.Box.Width = height * sign.File!.Size.Width / sign.File.Size.Height;
        (words.Key, words.Object.Active) = (term, term != null);
    }

    public void ShowWithName(Rarity rarity) => Show(rarity, RewardUtil.GetRarityUiData(rarity).NameTranslationKey);
}
