using Global;

namespace Journeys;

/// <summary>What every player does now and then, whatever the story is about.</summary>
public static class Habits
{
    public static void UntilScene(this Player player, string scene) =>
        player.Until($"the scene '{scene}' comes", () => player.Stage.Scenes.Active == scene, 60);

    public static void UntilPopup<T>(this Player player) where T : PopUp =>
        player.Until($"a {typeof(T).Name} is in front", () => PopupManager.Instance!.CurrentPopup?.Get<T>() != null);

    /// <summary>From the home screen through an instant match, and home again.</summary>
    public static void PlayAMatch(this Player player)
    {
        MatchController.getInstance().StartRandomInstantMatch(StartLocation.HomeScreen, StartState.Random);
        player.PlayToTheEnd();
        player.AtHome();
    }

    /// <summary>Plays the match that is about to begin, and leaves its result.</summary>
    public static void PlayToTheEnd(this Player player)
    {
        player.UntilScene(SceneNames.Match);
        new WordRobot(player).PlayMatch();
        player.CloseAllUntil("the result can be left", () => player.Sees("OutroHome") is { } home && player.IsOpen(home));
        player.Tap("OutroHome");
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
        player.Until("the home screen is there", () => HomeScreen.getInstance() != null, 60);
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

    /// <summary>Takes whatever the popups bring until something is so, and leaves one kind of them open.</summary>
    public static void CloseAllUntil(
        this Player player, string what, Func<bool> isSo, PopupTypes spared = PopupTypes.ChallengeComplete)
    {
        for (var tries = 0; tries < 120 && !isSo(); tries++)
        {
            if (PopupManager.IsPopupOpen && PopupManager.Instance!.CurrentPopupType != spared)
            {
                player.Press(Engine.Key.Escape);
            }

            player.Wait(0.5f);
        }

        player.Expect(what, isSo());
    }
}
