/*
 * Leads one player through the help centre in a single run, where each step starts from the screen
 * that the step before has left. The first half reads, rates, searches and writes to support. Then
 * the game is closed and started again from the same data folder, which shows that the
 * conversation outlives it, and a change to German shows that the articles follow the language.
 * OpenHelp expects the settings to be open, and HelpWithoutService uses it too.
 */
using Engine;
using Global;
using KovCenterTool;

namespace Journeys;

/// <summary>Robin browses the help centre, rates an article, searches, writes to support, and finds the message again later.</summary>
public sealed class FindAnAnswer : Journey
{
    private const string Message = "Where are <b>my</b> gems?";

    public override void Play(Table table)
    {
        var robin = table.Join(prepared: new() { Level = 6 });
        robin.Tap("Settings");
        OpenHelp(robin);
        robin.Picture("categories");
        robin.Choose("Playing a match");
        robin.Choose("Words and points");
        // The last heading serves as a mark: if its Y falls by more than 200, say from 100 to
        // below -100, the article has made room for itself within the list.
        var next = robin.Stage.Root.FindAll<ArticleToggleElement>().Last();
        var before = next.Box.CanvasMiddle.Y;
        robin.Choose("100 extra points");
        robin.Expect("the article opens in place", robin.Reads("Five gold petals") && next.Box.CanvasMiddle.Y < before - 200);
        robin.Tap("Like");
        robin.Wait(0.5f);
        robin.Expect("thanks take the question's place", robin.Reads("Thank you!") && robin.Sees("Like") == null);

        robin.SearchHelp("JOKER");
        robin.Expect("the search finds it", robin.Reads("Search results") && robin.Reads("swaps and wildcards"));
        robin.SearchHelp("xylophone & co");
        // The second half matters as much: the hits of the search before must have gone.
        robin.Expect("nonsense finds nothing", robin.Reads("Nothing about") && !robin.Reads("swaps and wildcards"));
        robin.Press(Key.Escape);
        robin.Expect("back at the articles, all closed", robin.Reads("Which words count?") && !robin.Reads("Five gold petals"));

        robin.Tap("Contact");
        robin.WriteToSupport(Message);
        robin.Until("the reply says what it is", () => robin.Reads("This is an automatic reply"));
        robin.Picture("conversation");
        robin.Tap("Conversation/Done");
        robin.Expect("the cross closes all of it", !KovCenter.IsOpen);
        robin.Tap("ShowLicences");
        robin.Expect("the word lists are named", robin.Reads("Wiktionary") && robin.Reads("SIL OPEN FONT"));

        table.Leave(robin);
        robin = table.Join(dataFolder: robin.DataFolder);
        robin.Tap("Settings");
        OpenHelp(robin);
        robin.Tap("Contact");
        robin.Wait(1);
        robin.Expect("the message is still there", robin.Reads(Message));
        robin.Tap("Conversation/Back");
        robin.Choose("Friends and chat");
        robin.Tap("HelpCenter/Done");
        // Goes on language by language, so the place of German in the row doesn't matter, but the
        // loop ends only there.
        while (UserStateUtil.Data.Preferences.PlayerLocale != LocaleUtil.LOCALE.de)
        {
            robin.Tap("Language/Next");
        }

        OpenHelp(robin);
        robin.Choose("Freunde und Chat");
        robin.Expect("what was seen in English follows too", robin.Reads("Chat und Sicherheit"));
    }

    internal static void OpenHelp(Player player)
    {
        player.Tap("HelpCentre");
        player.AwaitArticles();
    }
}
