using Engine;
using Game.Look;
using KovCenterTool;

namespace Journeys;

/// <summary>A player in the help centre.</summary>
public static class Reader
{
    /// <summary>Articles come in real time, which a quick table leaves far behind.</summary>
    public static void AwaitArticles(this Player player)
    {
        player.Until(
            "the help centre has loaded",
            () =>
            {
                var isLoading = KovCenter.HelpCenter.Navigation.Preloader is { IsOn: true, State: PreloaderState.Loading };
                Thread.Sleep(isLoading ? 10 : 0);
                return !isLoading;
            },
            seconds: 60);
        player.Wait(Motion.Page);
    }

    /// <summary>They are fetched beside the game, in real time.</summary>
    public static void AwaitOtherAnswers(this Player player) => player.Until(
        "other answers are offered",
        () =>
        {
            var areThere = player.Stage.Root.FindAll<ArticleToggleElement>().Any();
            Thread.Sleep(areThere ? 0 : 10);
            return areThere;
        },
        seconds: 60);

    /// <summary>Clicks the row of the help centre that has these words.</summary>
    public static void Choose(this Player player, string words)
    {
        player.Expect($"there is a row '{words}'", player.Reads(words));
        player.Tap(player.Stage.Root.FindAll<ButtonElement>().First(row => row.Text.Contains(words)).Button.Object);
        player.AwaitArticles();
    }

    public static void SearchHelp(this Player player, string words)
    {
        player.Tap("HelpCenter/Search");
        KovCenter.HelpCenter.Navigation.Search.Text = "";
        player.Type(words);
        player.Press(Key.Enter);
        player.AwaitArticles();
    }

    public static void WriteToSupport(this Player player, string text)
    {
        player.Wait(Motion.Page);
        player.Tap("Conversation/Line");
        player.Type(text);
        player.Press(Key.Enter);
        player.Wait(Motion.Page);
    }
}
