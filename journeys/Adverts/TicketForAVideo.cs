/*
 * Starts Robin with no tickets and 5 gems and enters the cup three times. The second match must
 * use up the gems, because the video is looked for with an empty purse, and the ticket that it
 * brings must then pay for the third.
 */
using Global;
using static Journeys.Rankings;

namespace Journeys;

/// <summary>Without tickets a cup asks for gems, and without gems a video brings the ticket.</summary>
public sealed class TicketForAVideo : Journey
{
    public override void Play(Table table)
    {
        table.RunOnlyEvent("highscore", "CrownCup");
        var robin = table.Join(prepared: new Prepared { Level = 7, Tickets = 0, Gems = 5 });
        robin.OpenCup();
        robin.Tap("PlayEvent");
        robin.PlayToTheEnd();
        robin.CloseAllUntil("the next match has a price", () => robin.Sees("PlayEvent/Fee") != null);
        robin.Picture("gems");
        robin.Tap("PlayEvent");
        robin.PlayToTheEnd();
        robin.Expect("it cost all gems", robin.Account.Gems == 0);

        robin.AtHome().EscapeUntil("home is free", () => !SlidesScript.IsSlideOpen && !PopupManager.IsPopupOpen);
        robin.OpenCup();
        robin.Until("a video is offered", () => robin.Sees("Watch") != null);
        robin.Wait(0.5f);
        robin.Picture("video");
        robin.Tap("Watch");
        robin.WatchAdvert();
        // Waiting for the popups to close as well keeps the tap on PlayEvent below from meeting
        // one of them.
        robin.CloseAllUntil("the ticket has come", () => Purse.Tickets.Amount == 1 && !PopupManager.IsPopupOpen);
        robin.Picture("ticket");
        robin.Tap("PlayEvent");
        robin.UntilScene(SceneNames.Match);
        // Checked as soon as the match scene is there: the ticket is taken on the way in, not at
        // the end.
        robin.Expect("it pays for the match", Purse.Tickets.Amount == 0);
    }
}
