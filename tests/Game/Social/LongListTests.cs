/*
 * Loads one player with 200 friends and 30 matches and scrolls through both lists from top to
 * bottom. At each step it checks that few cards are filled, and it writes out how long the steps
 * took. Between building the lists and scrolling it waits until each friend or match has its item,
 * because Scroll needs the full length.
 */
using System.Diagnostics;
using Engine;
using Game.Widgets;
using Global;
using Journeys;
using MorlenMultiplayer;
using Xunit.Abstractions;

namespace Game.Tests.Social;

public sealed class LongListTests(ITestOutputHelper output)
{
    private const int Friends = 200;
    private const int Matches = 30;
    private const int Steps = 120;

    /// <summary>Times are told, not judged: they depend on the machine. What keeps them low is.</summary>
    [Fact]
    public void OfTwoHundredFriendsAndThirtyMatchesOnlyThoseInSightCostAnything()
    {
        using var table = new QuickTable { KeepsBudgets = false };
        var me = Duellist.Join(table, "Robin");
        var (robin, ids) = (me.Player, Enumerable.Range(0, Friends).Select(number => table.Register($"Friend {number}")).ToArray());
        me.Follow(ids);
        foreach (var id in ids.Take(Matches))
        {
            // Opens the matches straight through the backend and ignores the answer, so no match
            // scene is entered thirty times.
            me.Rooms.CreateNewFriendGame("en", "1", new UserIdParticipant(id), 1, me.Id, "Regular", _ => { });
        }

        me.Rooms.Refresh();
        robin.Until("all matches have cards", () => Find.All<ActiveGameTileItem>().Count() == Matches, 60);
        Scroll(robin, "home", "areaHomeMatchCards");

        robin.Tap("SocialTab");
        robin.Until("all friends have cards", () => robin.Sees("Friends")?.FindAll<DynamicItem>().Count() == Friends, 2);
        robin.Wait(1);
        var cards = robin.Sees("Friends")!.FindAll<DynamicItem>().ToHashSet();
        // The refresh is started right before scrolling, so the list is redrawn while it moves.
        // The comparison at the end demands that the same card objects are still in use.
        FriendsListController.Instance.RefreshFriendsList();
        Scroll(robin, "social tab, while it is drawn anew", "Friends");
        Assert.True(cards.SetEquals(robin.Sees("Friends")!.FindAll<DynamicItem>()));
    }

    private void Scroll(Player robin, string name, string cards)
    {
        var list = robin.Sees(cards)!.Find<Game.Social.CardFlow>()!.Object;
        var view = list.FindAbove<ScrollView>()!;
        List<double> times = [];
        for (var step = 1; step <= Steps; step++)
        {
            var watch = Stopwatch.StartNew();
            // Step 1 moves by 1/120 of the range and step 120 reaches its end exactly.
            view.Scrolled = view.Range * step / Steps;
            robin.Wait(1f / Stage.StepsPerSecond);
            times.Add(watch.Elapsed.TotalMilliseconds);
            // Every friend has a DynamicItem, but the costly MatchCard may exist for 33 at most.
            // This limit keeps the steps cheap.
            Assert.InRange(list.FindAll<MatchCard>().Count(), 1, 33);
        }

        // At the end of the range the last card must be filled, not just an empty place.
        Assert.True(list.Children.Last(card => card.Active).Find("Chip")!.ActiveInScene);
        times.Sort();
        // After sorting, index 60 of 120 is the middle. The slowest step is left out because a
        // single hiccup of the machine would decide it.
        output.WriteLine($"{name}: a step takes {times[Steps / 2]:F2} ms, the slowest but one {times[^2]:F2} ms");
    }
}
