namespace Global;

/// <summary>The settings document "HomeViewLayout": which cards stand among the matches.</summary>
public sealed class HomeViewLayout
{
    public bool IsVerticalMatchList { get; set; }

    public bool DailyChallengeInMatchList { get; set; }

    public bool JustForYouInMatchList { get; set; }

    public int JustForYouMatchCardsLimit { get; set; } = 3;

    public int JustForYouRandomCardsLimit { get; set; } = 1;

    /// <summary>Kinds that are not listed come last, mixed.</summary>
    public List<SortableItem.SortType> MatchListSortOrder { get; set; } = [];
}
