using Global;
using MatchMain;

namespace Journeys;

/// <summary>How well somebody plays: the longest word that they see in a round.</summary>
public sealed record Skill(string Name, Func<Random, int> Longest)
{
    /// <summary>Finds words of four or five letters, and now and then only a short one.</summary>
    public static readonly Skill Casual = new("casual", dice => dice.Next(8) == 0 ? 3 : dice.Next(4, 6));

    public static readonly Skill Good = new("good", _ => TileCanvasScript.RackSize);
}

/// <summary>Hundreds of matches by the game's own rules and bot, without a screen: they tell how hard a round is.</summary>
public sealed class Odds
{
    private const int Hands = 3;

    private readonly List<(MatchReport Match, int Points)> matches;
    private readonly Dictionary<int, double> beaten = [];

    /// <summary>With the words and settings of the game that is current.</summary>
    public Odds(Skill skill, int count)
    {
        var dice = new Random(1);
        matches = [.. Enumerable.Range(1, count).Select(NewMatch).Select(match => (match, Play(match, skill, dice)))];
    }

    public int Average => (int)matches.Average(match => match.Points);

    /// <summary>Makes the current player one who has played so lately, and has won every other match.</summary>
    public void Remember() => UserStateUtil.Data.RecentPvPScores = [.. Enumerable.Range(0, 10).Select(i => i % 2 == 0 ? -Average : Average)];

    /// <summary>The share of matches that win the round for the current player.</summary>
    public double Of(JourneysConfig round) => round.GamePlayType == GamePlayType.ScoreTarget
        ? matches.Average(match => match.Points >= round.ScoreTarget ? 1.0 : 0)
        : OfBeating(OpponentStrength.StrengthFor(OpponentStrength.AimIn(round)));

    /// <summary>What player and bot make in one of the matches, with a bot as strong and steady as that.</summary>
    public (int Player, int Bot) Meet(int match, float strength, int? aim) =>
        (matches[match].Points, PlayBot(matches[match].Match, strength, aim));

    private double OfBeating(int strength)
    {
        if (!beaten.TryGetValue(strength, out var known))
        {
            beaten[strength] = known = matches.Average(match => match.Points > PlayBot(match.Match, strength) ? 1.0 : 0);
        }

        return known;
    }

    private static MatchReport NewMatch(int number)
    {
        const int apart = 7919;
        var rules = EventController.getInstance().StandardBotEventConfiguration;
        var report = new MatchReport(DictionaryCode.en, MatchType.standAloneOffline, apart * number, 0, OpponentType.Bot, rules, default);
        report.AddBoardRowsToReport(rules, useMultipleLetterSequences: false);
        return report;
    }

    private static MatchModel Open(MatchReport report)
    {
        var match = new MatchModel();
        match.CreateScoreLines(report, collectiblesActive: false);
        match.Setup(report.RoundMultipliers!, report.RoldoBonus, 0, 0, 0);
        match.GeneratePots(report.GetLetterSequence(1), report.GetBotLetterSequence(1), 0, 0, "");
        return match;
    }

    private static int PlayBot(MatchReport report, float strength, int? aim = null)
    {
        (report.AIDifficulty, report.BotAim) = (strength, aim);
        return BotRounds.PointsOf(BotRounds.Play(report), Open(report));
    }

    private static int Play(MatchReport report, Skill skill, Random dice)
    {
        var match = Open(report);
        for (match.currentRound = 1; match.currentRound <= match.scoreLines1.Count; match.currentRound++)
        {
            var word = "";
            for (var hands = 0; word == "" && hands < Hands; hands++)
            {
                var letters = Enumerable.Range(0, TileCanvasScript.RackSize).Select(_ => match.playerPot.GetNextLetterFromPot());
                word = WordRobot.BestWord(match, string.Concat(letters), skill.Longest(dice));
            }

            var open = match.scoreLines1.Where(line => !line.IsUsed && line.maxLetterCount >= word.Length);
            Lay(match, Hand.LineFor(word, open), word);
        }

        return match.GetDisplayScore(1, includeBonus: true);
    }

    private static void Lay(MatchModel match, ScoreLineData? line, string? word)
    {
        line?.SetNewWord(word, line.PointsFor(word, match.GetCurrentRoundMultiplier()), match.currentRound);
        line?.lineState = ScoreLineData.LineState.used;
    }
}
