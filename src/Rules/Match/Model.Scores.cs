namespace MatchMain;

public sealed partial class Model
{
    /// <summary>The player's points; a word that is only tried out counts too.</summary>
    public int GetDisplayScore(int playerNum, bool includeBonus) =>
        LinesOf(playerNum).Where(line => line.word != null).Sum(line => line.score)
        + (includeBonus && HasAchievedRoldoBonus(playerNum) ? roldeeBonus : 0);

    /// <summary>Whether the player's words fill the whole card.</summary>
    public bool HasAchievedRoldoBonus(int playerNum) =>
        LinesOf(playerNum).Sum(line => line.word?.Length ?? 0) >= scoreThreshold;

    /// <summary>Whether the player can still fill the whole card.</summary>
    public bool CanAchieveBonus(int playerNum)
    {
        var used = UsedLinesOf(playerNum).ToList();
        return used.All(line => line.word?.Length >= line.maxLetterCount) && used.Count >= currentRound;
    }

    public bool HasReachedGoal => HasGoal && GetDisplayScore(1, includeBonus: true) >= scoreTarget;

    public List<int> GetDescendingScores(int playerNum) =>
        [.. LinesOf(playerNum).Select(line => line.score).OrderDescending()];

    /// <summary>On equal totals the best line decides, then the next. Null when all are equal.</summary>
    public bool? HasBetterLines =>
        GetDescendingScores(1)
            .Zip(GetDescendingScores(2))
            .Where(pair => pair.First != pair.Second)
            .Select(bool? (pair) => pair.First > pair.Second)
            .FirstOrDefault();

    public List<string> GetPlayedWords(int playerNum) =>
        [.. UsedLinesOf(playerNum).Select(line => line.word).OfType<string>()];

    /// <summary>The first line that the local player can still use.</summary>
    public ScoreLineData? GetFirstUnusedScoreLine() => scoreLines1.Find(line => !line.IsUsed);

    public ScoreLineData? GetBestScoringLine(bool mine) => UsedLinesOf(mine ? 1 : 2).MaxBy(line => line.score);

    /// <summary>Takes the previews off both cards.</summary>
    public void ClearScoreLines()
    {
        foreach (var line in scoreLines1.Concat(scoreLines2).Where(line => !line.IsUsed))
        {
            line.Clear();
        }
    }

    /// <summary>Takes all words off both cards.</summary>
    public void ClearCards()
    {
        foreach (var line in scoreLines1.Concat(scoreLines2))
        {
            line.Clear();
        }
    }

    public int GetCurrentRoundMultiplier() => GetRoundMultiplier(currentRound);

    /// <summary>1 outside the rounds that have a multiplier.</summary>
    public int GetRoundMultiplier(int roundNum) =>
        roundNum < 1 || roundNum > RoundMultipliers.Count ? 1 : RoundMultipliers[roundNum - 1];

    private List<ScoreLineData> LinesOf(int playerNum) => playerNum == 1 ? scoreLines1 : scoreLines2;

    private IEnumerable<ScoreLineData> UsedLinesOf(int playerNum) => LinesOf(playerNum).Where(line => line.IsUsed);
}
