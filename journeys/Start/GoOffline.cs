/*
 * Stops the service while Robin has the page of new games open, checks that a game with people is
 * refused, and starts a bot match meanwhile. The service comes back during that match, which has
 * to go on undisturbed.
 */
using Engine;
using Global;

namespace Journeys;

/// <summary>The service goes away while somebody is at home: people are out of reach, the bot is not, and all mends by itself.</summary>
public sealed class GoOffline : Journey
{
    public override void Play(Table table)
    {
        var robin = table.Join(prepared: new() { Level = 3, Gems = 25, Document = data => data.TotalInstantGamesPlayed = 20 });
        robin.Until("the bar shows the service's gems", () => robin.Reads("25"));
        robin.Tap("Play");
        robin.Until("the page of new games", () => robin.Sees("AtYourPace") != null);

        table.StopService();
        robin.Until("the game notices", () => !ConnectionManager.HasConnection, 120);
        robin.Tap("AtYourPace");
        robin.Until("it says that it is offline", () => Find.All<OfflineErrorPopup>().Any());
        robin.Wait(0.5f);
        robin.Picture("offline");
        // A popup may lie over a slide, so Escape is repeated until both are gone, with a pause
        // for each to close.
        while (PopupManager.IsPopupOpen || SlidesScript.IsSlideOpen)
        {
            robin.Press(Key.Escape);
            robin.Wait(0.6f);
        }

        robin.Tap("Play");
        // The turn has to come while the service is still stopped, which shows that the bot does
        // without it.
        new Hand(robin).AwaitTurn();
        table.StartService();
        robin.UntilConnected();
        robin.Until("the game notices that too", () => ConnectionManager.HasConnection);
        robin.Expect("the match against the bot goes on", new WordRobot(robin).PlayRound());
    }
}
