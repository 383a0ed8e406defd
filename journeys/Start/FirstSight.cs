/*
 * Takes a newcomer from the terms through the choice of German into the guided first match, then
 * closes the game there and starts it again on the same folder. The second start has to skip the
 * terms and begin the match anew in German.
 */
using Engine;
using Game.Analytics;
using Game.Widgets;
using Global;
using KovCenterTool;

namespace Journeys;

/// <summary>The very first start: nothing happens before the terms are accepted, then a language is chosen. Only the language is asked again.</summary>
public sealed class FirstSight : Journey
{
    public override void Play(Table table)
    {
        var robin = table.JoinAsNewcomer();
        robin.Until("the terms", () => robin.Sees("AcceptTerms") != null);
        robin.Press(Key.Escape);
        robin.Wait(1);
        robin.Tap(new System.Numerics.Vector2(0, 600));
        robin.Picture("terms");
        robin.Tap("ReadTerms");
        robin.Wait(0.5f);
        robin.Picture("terms-text");
        robin.Expect("they can be read at once", robin.Reads("Quintle talks to one service"));
        robin.Press(Key.Escape);
        robin.Expect("they stay, and there is no account", KovCenter.IsOpen && robin.Account.PlayerName == null);

        robin.Tap("AcceptTerms");
        robin.Tap("Language/Previous");
        // One step back comes first, so both arrows are used; then it goes forward until the
        // stored preference is German.
        while (UserStateUtil.Data.Preferences.PlayerLocale != LocaleUtil.LOCALE.de)
        {
            robin.Tap("Language/Next");
        }

        robin.Wait(0.6f);
        robin.Picture("language");
        var done = robin.Sees("FirstLanguageSelect/Done")!;
        robin.Expect("the texts have followed", done.Get<Button>()!.Label == "Fertig" && !KovCenter.IsOpen);
        // Done is found once and tapped twice by its place, as a double click would. One
        // TutorialFunnel report further down shows that only one match came of it.
        robin.Tap(done.Box.CanvasMiddle);
        robin.Tap(done.Box.CanvasMiddle);
        robin.Until("the first game can begin", () => robin.Stage.Scenes.Active != SceneNames.FirstLanguageSelect);
        robin.Expect("with German words", DictionaryManager.getInstance().InPrimaryDictionary("STEIN"));
        robin.Until("the service will write in German", () => GameShell.getInstance().PlayerData.GetLocale() == "de");

        robin.Until("the guide asks for a word", () => robin.Reads("Legen wir ein Wort"));
        robin.Expect("in one match, though Done was clicked twice", Reports.Current.Named("TutorialFunnel").Count == 1);
        table.Leave(robin);
        robin = table.Join(dataFolder: robin.DataFolder);
        // Either outcome ends the wait, so terms that come up again fail at the next line with a
        // clear message and not as a timeout.
        robin.Until("loading is over", () => KovCenter.IsOpen || GameShell.getInstance().Initialized);
        robin.Expect("the terms stay accepted", !KovCenter.IsOpen);
        robin.Until("an unfinished first match begins anew, in German", () => robin.Reads("Legen wir ein Wort"));
    }
}
