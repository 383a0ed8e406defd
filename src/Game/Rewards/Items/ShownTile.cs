namespace Game.Rewards;

/// <summary>
/// A letter tile in a picture. As in a match it wears the player's own design, where it isn't to show another, and the
/// points that its letter has in the player's language.
/// </summary>
public sealed class ShownTile : SceneComponent
{
    public required LetterTile Face { get; init; }

    public required bool IsOwn { get; init; }

    /// <summary>Off where letters make a code.</summary>
    public required bool HasPoints { get; init; }

    private static TileStyle OwnStyle => RewardUtil.GetUnlockable(UserStateUtil.PublicData.CurrentTileback)?.Style ?? TileStyle.Classic;

    /// <param name="style">Null for the player's own.</param>
    public static SceneObject Make(char letter, Box box, float angle = 0, TileStyle? style = null, bool hasPoints = true)
    {
        var face = new LetterTile { Letter = $"{letter}", Style = style ?? TileStyle.Classic, TakesHits = false };
        box.Angle = angle;
        return new SceneObject($"{letter}", box) { face, new ShownTile { Face = face, IsOwn = style == null, HasPoints = hasPoints } };
    }

    protected override void Wake()
    {
        Dress();
        RewardManager.Instance.EquippedTileChanged += WhileAlive(Dress);
        Texts.Current.LanguageChanged += WhileAlive(Dress);
    }

    private void Dress()
    {
        Face.Style = IsOwn ? OwnStyle : Face.Style;
        Face.Points = HasPoints ? DictionaryManager.getInstance().GetLetterValue(Face.Letter, UserStateUtil.WordLanguage) : 0;
    }
}
