namespace Game.Maps;

/// <summary>What tells the two kinds of ranking events apart on their cards.</summary>
internal sealed record RankingCardArt(string Name, string Thing, Fill Sky)
{
    private static readonly RankingCardArt CrownCup =
        new("crown-cup", "objects/crown", Fill.Down("#F58ABB", "#FFD9EA"));

    private static readonly RankingCardArt LuckyWeek =
        new("lucky-week", "objects/four-leaf-clover", Fill.Down("#6CC6E8", "#D5F5F2"));

    public static RankingCardArt Of(QVEventType type) => type == QVEventType.Highscore ? CrownCup : LuckyWeek;
}
