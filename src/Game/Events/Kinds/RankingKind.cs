using BrastelApi.Happenings;

/// <summary>Matches whose points compete for places.</summary>
public sealed record RankingKind : EventKind
{
    public delegate void ShowPage(
        HappeningData happening, LeaderboardEventConfiguration config, string fromLocation,
        bool fromHomeScreen, bool completedEvent, bool snap);

    public required LeaderBoardTypes Scoring { get; init; }

    /// <summary>The player's points after a match, from those before and those of the match.</summary>
    public required Func<int, int, int> Count { get; init; }

    /// <summary>The term above these points.</summary>
    public required string StandingTitle { get; init; }

    /// <summary>Ends the names of its pictures, as in "own/card-crown-cup".</summary>
    public required string Art { get; init; }

    public string Ground => "own/ground-" + Art;

    public required Fill Sky { get; init; }

    public required Func<SlidesScript, ShowPage> Show { get; init; }

    public override MatchEventMethods Events => LeaderboardMatchEventMethods.Get();

    public override (string Term, string Sign) WayBack => ("event_back_to_ranking", "signs/ranking-fill");

    public override bool HasRules(EventConfigurationBase rules) =>
        rules is LeaderboardEventConfiguration { EventGameType: EventGameType.Leaderboard } ranking && ranking.LeaderboardType == Scoring;

    public override string PictureOf(EventConfigurationBase rules) => Emblem;

    public override Fill SkyOf(EventConfigurationBase rules) => Sky;

    public override void Open(
        HappeningData happening, EventConfigurationBase rules, string fromLocation, bool fromHomeScreen, bool isOver) =>
        Show(SlidesScript.getInstance())(
            happening, (LeaderboardEventConfiguration)rules, fromLocation, fromHomeScreen, isOver, snap: !fromHomeScreen);
}
