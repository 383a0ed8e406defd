using System.Reflection;
using Base;
using Engine;
using Game.Testers;
using Global;
using Journeys;

namespace Game.Tests.Testers;

public sealed class EveryOptionTests
{
    [Theory]
    [InlineData(PageAttribute.Options, SceneNames.Home)]
    [InlineData(PageAttribute.Options, SceneNames.Match)]
    [InlineData(PageAttribute.PopupTest, SceneNames.Home)]
    [InlineData(PageAttribute.PopupTest, SceneNames.Match)]
    [InlineData(PageAttribute.Progression, SceneNames.Home)]
    [InlineData(PageAttribute.Progression, SceneNames.Match)]
    public void No_option_fails(string page, string scene)
    {
        using var table = new QuickTable { FailsOnErrors = false };
        var robin = table.Join(prepared: new Prepared { Level = 12 });
        var tester = Tester.Appoint(robin);
        var (crashes, failures, pressing) = (0, new List<string>(), "");
        App.Current.Crash = _ => crashes++;
        World.Current.Get<Log>().Written += line => failures.AddRange(line.Level == LogLevel.Error ? [$"{pressing}: {line.Text}"] : []);

        foreach (var option in DebugOptions.Current.All.Where(option => option.Page == page))
        {
            ReturnTo(scene, robin);
            pressing = option.Member.Name;
            Use(option, tester, robin);
            DebugPanel.Current.Hide();
            robin.Wait(1);
        }

        var purposeful = page == PageAttribute.Options ? 1 : 0;
        Assert.Equal(purposeful, failures.RemoveAll(failure => failure.StartsWith("ForceNonFatal") && failure.Contains("IndexOutOfRange")));
        Assert.True(failures.Count == 0, string.Join('\n', failures));
        Assert.Equal((purposeful, purposeful == 1), (crashes, App.Current.QuitAsked));
    }

    private static void Use(Option option, Tester tester, Player robin)
    {
        var name = option.Member.Name;
        if (option.Member is not PropertyInfo)
        {
            tester.Press(name);
            return;
        }

        var before = option.Value;
        if (before is string)
        {
            tester.Enter(name, name == "TileName" ? "Coral" : "Halloween");
        }
        else
        {
            robin.Tap(tester.RowOf(name).Find(before is bool ? "Switch" : "More")!);
        }

        // The shop's switch tells what an open shop shows.
        Assert.True(before is bool || !before!.Equals(option.Value), name);
    }

    /// <summary>Clears away what the last option has opened, so that the next one's popup is really shown.</summary>
    private static void ReturnTo(string scene, Player robin)
    {
        if (robin.Stage.IsCovered)
        {
            robin.Wait(AdNetwork.Current.Videos.Seconds + 1);
            robin.Press(Key.Escape);
            robin.Wait(1);
        }

        UserStateUtil.Data.WaitingPrizes.Clear();
        UserStateUtil.Data.UnclaimedMatchRewards.Clear();
        PopupManager.Instance!.DismissAllPopups();
        var isInMatch = robin.Stage.Scenes.Active == SceneNames.Match
            && World.Current.Get<MatchModel>().matchState == MatchModel.MatchState.active;
        if (scene == SceneNames.Match ? isInMatch : robin.Stage.Scenes.Active == scene)
        {
            return;
        }

        robin.Stage.Scenes.LoadNow(SceneNames.Home);
        if (scene == SceneNames.Match)
        {
            MatchController.getInstance().StartDefaultOfflineBotMatch(StartLocation.HomeScreen, StartState.Regular);
            robin.Until("the match runs", () => robin.Stage.Scenes.Active == scene && Journeys.Hand.IsMyTurn);
        }
    }
}
