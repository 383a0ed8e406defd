/*
 * Spells a word on a fixed set of tiles and pops them in. Show fills the tiles, centres them and
 * shrinks them to nothing, so they can't be seen until DealTiles lets them grow; it therefore has
 * to run first.
 */
namespace Game.Match.Overlays;

/// <summary>The word of the match that gave most points, in tiles.</summary>
public sealed class BestWordPanel : SceneComponent
{
    private const float TileStep = 93;
    private const float TilePops = 0.32f;
    private const float TileFollows = 0.05f;

    public required SceneObject Title { get; init; }

    public required Text Points { get; init; }

    /// <summary>Whose word it is; not shown for the player's own.</summary>
    public required Portrait Owner { get; init; }

    public required IReadOnlyList<LetterTile> Tiles { get; init; }

    public void Show(string word, int points, int multiplier, TileStyle style, DisplayUser? opponent)
    {
        Points.Translate("outro_best_word_points", points);
        Owner.Object.Active = opponent != null;
        if (opponent != null)
        {
            Owner.Show(opponent);
            Title.Box.X += 56;
        }

        // Centred by the distance from first to last tile: 5 letters span 4 * 93 = 372, so in a
        // box 600 wide the first gets X = 114.
        var left = (Box.Width - (word.Length - 1) * TileStep) / 2;
        for (var i = 0; i < Tiles.Count; i++)
        {
            var tile = Tiles[i];
            // Tiles beyond the word are switched off, as an earlier word may have been longer.
            tile.Object.Active = i < word.Length;
            if (i < word.Length)
            {
                tile.Letter = word[i].ToString();
                tile.Points = DictionaryManager.getInstance().GetLetterValue(tile.Letter, multiplier);
                tile.Style = style;
                tile.Box.Offset = tile.Box.Offset with { X = left + i * TileStep };
                tile.Box.Scale = default;
            }
        }
    }

    /// <summary>Called by the animation: the letters appear one after the other.</summary>
    public void DealTiles()
    {
        for (var i = 0; i < Tiles.Count; i++)
        {
            // Each tile starts 0.05 after the one before, so the fourth waits 0.15.
            Tiles[i].Object.ScaleTo(1, TilePops).With(Ease.OutBack).Delay(i * TileFollows);
        }

        AudioManager.instance?.PlaySound("TilePopIn");
    }
}
