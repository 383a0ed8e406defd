using System.Text.Json.Nodes;
using BrastelApi.Happenings;
using Global;

namespace Journeys;

/// <summary>What journeys and samples do with the events that have a ranking.</summary>
public static class Rankings
{
    public static LeaderboardMatchEventMethods Cups => LeaderboardMatchEventMethods.Get();

    public static CollectionEventMethods Collection => CollectionEventMethods.Get();

    public static GlobalLeaderboardEventMethods League => GlobalLeaderboardEventMethods.Get();

    /// <summary>Takes all other events off the calendar.</summary>
    /// <param name="setting">The content that it has every time, where it takes turns.</param>
    public static void RunOnlyEvent(this Table table, string type, string? setting = null) => table.EditContent("happenings.json", plans =>
    {
        plans.AsArray().RemoveAll(plan => (string?)plan!["type"] != type);
        if (setting != null)
        {
            plans[0]!["turns"] = new JsonArray(new JsonObject { ["ApplicationSetting"] = setting });
        }
    });

    public static void UntilEventsAreKnown(this Player player) =>
        player.Until("the events are there", () => QuintleHappeningsMethods.Get()!.Initialised && League.Initialised);

    public static void UntilPopup<T>(this Player player) where T : PopUp =>
        player.Until($"a {typeof(T).Name} is in front", () => PopupManager.Instance!.CurrentPopup?.Get<T>() != null);

    /// <summary>Enters a score as the end of a match does.</summary>
    public static void Score(this Player player, HappeningData happening, int points)
    {
        player.Enter();
        Cups.SubmitScoreToLeaderboardEvent(happening, points, null);
        player.Wait(0.1f);
    }

    /// <summary>From the home screen through an instant match, and home again.</summary>
    public static void PlayAMatch(this Player player)
    {
        MatchController.getInstance().StartRandomInstantMatch(StartLocation.HomeScreen, StartState.Random);
        player.Until("the match is on", () => player.Stage.Scenes.Active == SceneNames.Match, 60);
        new WordRobot(player).PlayMatch();
        player.CloseAllUntil("the result can be left", () => player.Sees("OutroHome") is { } home && player.IsOpen(home));
        player.Tap("OutroHome");
        player.AtHome();
    }

    /// <summary>Closes the game, lets time pass and starts it again.</summary>
    public static Player ReturnAfter(this Player player, TimeSpan time)
    {
        player.Table.Leave(player);
        player.Table.Skip(time);
        return player.Table.Join(player.Name, dataFolder: player.DataFolder).AtHome();
    }

    public static Player AtHome(this Player player)
    {
        player.Until("the home screen is there", () => Default.Controller.getInstance() != null, 60);
        return player;
    }

    /// <summary>Presses Escape on every popup and page until something is so.</summary>
    public static void EscapeUntil(this Player player, string what, Func<bool> isSo)
    {
        for (var tries = 0; tries < 60 && !isSo(); tries++)
        {
            player.Wait(0.4f);
            if (!isSo() && (PopupManager.IsPopupOpen || SlidesScript.IsSlideOpen))
            {
                player.Press(Engine.Key.Escape);
            }
        }

        player.Expect(what, isSo());
    }
}
