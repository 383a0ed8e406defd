namespace Global;

/// <summary>The settings document "HomeViewLayout": which cards stand among the matches.</summary>
[Awaits(Feature.Friends, "MatchListSortOrder, a list of SortableItem.SortType")]
public sealed class HomeViewLayout
{
    public bool IsVerticalMatchList { get; set; }

    public bool DailyChallengeInMatchList { get; set; }

    public bool JustForYouInMatchList { get; set; }

    public int JustForYouMatchCardsLimit { get; set; } = 3;

    public int JustForYouRandomCardsLimit { get; set; } = 1;
}
