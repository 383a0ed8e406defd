using Global;

namespace MatchMain;

/// <summary>One line of a player's score card.</summary>
public sealed class ScoreLineData(int letterCount)
{
    public enum LineState
    {
        empty = 0,

        /// <summary>The word being built fits here and is shown with its score.</summary>
        preview = 1,

        /// <summary>A word was played here.</summary>
        used = 2,
    }

    public string? word { get; private set; }

    /// <summary>The word's points with bonus squares and round multiplier.</summary>
    public int score { get; private set; }

    public int roundNum { get; private set; }

    public int maxLetterCount { get; } = letterCount;

    public string? hintWord { get; private set; }

    /// <summary>How many letters of the hint are shown.</summary>
    public int hintRevealCount { get; set; }

    public LineState lineState { get; set; }

    public bool IsUsed => lineState == LineState.used;

    public TileType[] bonuses { get; set; } = new TileType[letterCount];

    /// <summary>Collectible items on each slot.</summary>
    public int[] collectibles { get; set; } = new int[letterCount];

    /// <summary>What a word is worth on this line; nothing without one.</summary>
    public int PointsFor(string? played, int multiplier) =>
        string.IsNullOrEmpty(played) ? 0 : TileUtil.GetPointsValueWithBonuses(played, bonuses, multiplier);

    public void SetNewWord(string? newWord, int newScore, int newRoundNum)
    {
        word = newWord;
        score = newScore;
        roundNum = newRoundNum;
    }

    public void SetHint(string? newHintWord, int revealCount)
    {
        hintWord = newHintWord;
        hintRevealCount = revealCount;
    }

    /// <summary>Takes the word off the line.</summary>
    public void Clear()
    {
        SetNewWord(null, 0, 0);
        lineState = LineState.empty;
    }
}
