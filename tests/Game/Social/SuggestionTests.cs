/*
 * Checks who is proposed as an opponent, first by rule and then in play. Likeness.Suggest gets
 * plain functions in place of real statistics, which pins down its limits and its order. The long
 * test then seats Kim beside the game's own player, gives both a win streak and reads the slots of
 * JustForYouController after each change. The singletons answer for the player entered last, so
 * the order of the Enter calls matters.
 */
using Global;
using Journeys;
using BrastelApi;
using static JustForYouItem;

namespace Game.Tests.Social;

public sealed class SuggestionTests
{
    private static readonly Prepared Regular = new()
    {
        Level = 3,
        Scene = Table.EmptyScene,
        Document = data => (data.TotalClassicGamesPlayed, data.TotalInstantGamesPlayed) = (2, 20),
    };

    private static JustForYouController Suggestions => JustForYouController.GetInstance();

    /// <summary>
    /// The gap may be a quarter of the own value: from 40 to 50 it is 10, just allowed, while from
    /// 39 it is 11 and the limit 9.75. Equal values are not enough by themselves, as the rows with
    /// 0, with a win streak of 1 and with roldosachieved show.
    /// </summary>
    [Theory]
    [InlineData("averagegamescore", 40, 50, true)]
    [InlineData("averagegamescore", 39, 50, false)]
    [InlineData("averagegamescore", 0, 0, false)]
    [InlineData("winstreak", 1, 1, false)]
    [InlineData("winstreak", 2, 2, true)]
    [InlineData("roldosachieved", 3, 3, false)]
    public void AlikeMeansWithinAQuarterOfTheOwnValue(string statistic, int own, int other, bool isSuggested) => Assert.Equal(
        isSuggested,
        Likeness.Suggest(Likeness.All, name => name == statistic ? own : 0, [(new DisplayUser(), name => name == statistic ? other : 0)]).Count > 0);

    /// <summary>
    /// Both candidates are alike in whatever statistic is asked, yet each appears once. A gap of 1
    /// puts number 2 before number 1 with its gap of 10.
    /// </summary>
    [Fact]
    public void NobodyIsSuggestedTwiceAndTheClosestComesFirst() => Assert.Equal(
        [2, 1],
        Likeness.Suggest(Likeness.All, _ => 100, [(new DisplayUser { ID = 1 }, _ => 110), (new DisplayUser { ID = 2 }, _ => 101)])
            .Select(item => item.Opponent.ID));

    [Fact]
    public void SomebodyAlikeIsSuggestedWhileOnlineWillingAndNotYetChallenged()
    {
        using var game = new TestGame(prepared: Regular);
        var kim = Duellist.Join(game.Table, "Kim", Regular);
        // The game's own player comes last and so stays the entered one. Kim's 210 lies within a
        // quarter of 200.
        foreach (var (player, best) in new[] { (kim.Player, 210), (game.Player, 200) })
        {
            player.Enter();
            StatsManager.Instance.Send<MatchEndStatTransaction>(stats => stats.HighestWinstreak += StatisticEntry.Create(best));
        }

        game.Wait(0.5f);
        var items = Refreshed();
        Assert.Equal(("Kim", "jfy1", LoadStatus.Valid), (items[0].Opponent.DisplayName, items[0].ItemID, items[0].LoadState));
        Assert.Equal(("jfy10", LoadStatus.Empty), (items[9].ItemID, items[1].LoadState));
        Assert.True(Suggestions.IsOKToDisplay());

        kim.Player.Enter();
        // The snooze is made as Kim, who then vanishes from the other player's list.
        GameShell.getInstance().JFYChallengeSnooze();
        Assert.Equal(LoadStatus.Empty, Refreshed()[0].LoadState);

        game.Table.Skip(TimeSpan.FromDays(1.1));
        game.Wait(1);
        Assert.Equal(LoadStatus.Valid, Refreshed()[0].LoadState);

        Backend.QvBackend.getInstance()!.CreateNewFriendGame(
            "en", "1", new MorlenMultiplayer.UserIdParticipant(items[0].Opponent.ID), 1, MatchController.getInstance().MyUserId, "", null);
        // Kim is left out again once a game with her exists.
        game.Wait(0.5f);
        Assert.Equal(LoadStatus.Empty, Refreshed()[0].LoadState);

        // The slots are filled over several steps after the request, so the list is read only when
        // ten have passed.
        IReadOnlyList<JustForYouItem> Refreshed()
        {
            game.Steps(5);
            Suggestions.RefreshAll();
            game.Steps(10);
            return Suggestions.JustForYouItems;
        }
    }
}
