/*
 * Brings the help centre into a chosen state by playing the steps a player would take. The samples
 * build on each other: Sections starts with Categories, Article with Sections, and the searches go
 * through Search, so a change to an early step reaches all that follow.
 */
using KovCenterTool;

namespace Game.HelpCentre;

internal static class HelpSamples
{
    [Sample("HelpCentre")]
    public static void Categories(Player robin)
    {
        KovCenter.HelpCenter.Open(QVKovCenter.PlayerLanguage, null);
        // Waits before returning, so that callers can tap straight away.
        robin.AwaitArticles();
    }

    [Sample("HelpSections")]
    public static void Sections(Player robin)
    {
        Categories(robin);
        robin.Tap("Category");
        robin.AwaitArticles();
    }

    [Sample("HelpArticle")]
    public static void Article(Player robin)
    {
        Sections(robin);
        // The same name is tapped a second time, now on the page that the first tap opened.
        robin.Tap("Category");
        robin.AwaitArticles();
        // Takes the third toggle, counting from 0; ElementAt throws if there are fewer than three.
        robin.Tap(robin.Stage.Root.FindAll<ArticleToggleElement>().ElementAt(2).Object);
    }

    [Sample("HelpSearch")]
    public static void Found(Player robin) => Search(robin, "computer");

    [Sample("HelpNothingFound")]
    public static void NothingFound(Player robin)
    {
        Search(robin, "xylophone");
        robin.AwaitOtherAnswers();
    }

    [Sample("HelpOutOfReach")]
    public static void OutOfReach(Player robin)
    {
        // Must come before the help centre is opened, so that it opens without the service.
        robin.Table.StopService();
        Categories(robin);
    }

    [Sample("Support")]
    public static void Conversation(Player robin)
    {
        Categories(robin);
        robin.Tap("Contact");
        robin.WriteToSupport("I watched a video for the gift in the shop, but the gems never came.");
        // The first message is written with the service running, the second after service and
        // network are gone, and the last text is merely typed. This puts three stages of a message
        // in one picture.
        robin.Table.StopService();
        App.Current.NetworkReachable = false;
        robin.WriteToSupport("One more thing about my tiles.");
        robin.Type("Can I change their colour? I have looked for it everywhere.");
    }

    private static void Search(Player robin, string word)
    {
        Categories(robin);
        robin.SearchHelp(word);
    }
}
