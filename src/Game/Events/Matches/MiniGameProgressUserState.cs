/// <summary>The player's way through the chapters of a mini-game; a map is one chapter.</summary>
public sealed class MiniGameProgressUserState : MapProgressUserState
{
    /// <summary>Chapters completed.</summary>
    public int Chapter { get; set; }

    /// <summary>Levels won in all chapters.</summary>
    public int Level { get; set; }

    public string LastEventEnteredId { get; set; } = "";

    public bool SeenEventIntro { get; set; }

    public List<int> CompleteTutorialLevels { get; set; } = [];

    /// <summary>Later chapters count on from the levels before them.</summary>
    public override int GetRoundDisplayNumber(int round, int currentRound) => round + Math.Max(0, Level - currentRound);
}
