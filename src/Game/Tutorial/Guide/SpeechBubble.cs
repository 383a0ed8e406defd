using System.Text.RegularExpressions;

namespace Game.Tutorial;

/// <summary>A white sheet that grows round its words, a word in tiles, and the line that asks for a click.</summary>
public sealed partial class SpeechBubble : SceneComponent
{
    private const float LeastHeight = 150;
    private const float Air = 30;
    private const float TileStep = 63;
    private const float TilesHeight = 80;
    private const float LastLineHeight = 42;

    public required Text Words { get; init; }

    public SceneObject? Tiles { get; init; }

    public SceneObject? LastLine { get; init; }

    /// <summary>What stands in tiles.</summary>
    public string Word { get; private set; } = "";

    public void Say(string content, string word = "", bool keepsLastLine = false)
    {
        Word = word;
        var words = Write(content);
        var tiles = word == "" ? 0 : TilesHeight;
        var all = words + tiles + (keepsLastLine ? LastLineHeight : 0);
        Box.Height = Math.Max(LeastHeight, all + 2 * Air);
        Words.Box.Height = words + 2;
        Words.Box.Y = (all - words) / 2;
        Tiles?.Box.Y = all / 2 - words - tiles / 2;
        LastLine?.Box.Y = (LastLineHeight - all) / 2 - 4;
        Tiles?.DestroyChildren();

        // As the tiles that the word is made of.
        var multiplier = MatchModel.getInstance().GetCurrentRoundMultiplier();
        Tiles?.Add(word.Select((letter, i) =>
            ShownTile.Make(letter, Box.Sized(58, 58, (i - (word.Length - 1) / 2f) * TileStep), multiplier: multiplier)));
    }

    [GeneratedRegex("(?<=[.!?]) ")]
    private static partial Regex BetweenSentences();

    /// <summary>Each sentence begins a line, where that takes no more room. Returns the height.</summary>
    private float Write(string content)
    {
        Words.Content = content;
        var height = Words.HeightAt(Words.Box.Width);
        Words.Content = BetweenSentences().Replace(content, "\n");
        if (Words.HeightAt(Words.Box.Width) > height)
        {
            Words.Content = content;
        }

        return height;
    }
}
