/*
 * Plays a bot match on a 120 second clock and taps the video swap three times: the video fails to
 * show, runs to its end, and is closed early. After these taps it compares swaps, letters, gems
 * and time left with values noted before. A second match shows that the offer starts afresh.
 */
using Engine;
using Global;
using MatchMain;

namespace Journeys;

/// <summary>Robin swaps for videos against the clock. Only one that ran to its end pays, and a match has two.</summary>
public sealed class FreeSwap : Journey
{
    public override void Play(Table table)
    {
        var robin = table.Join();
        var (hand, gems) = (new Hand(robin), Purse.Gems.Amount);
        var rules = EventController.getInstance().StandardBotEventConfiguration;
        (rules.SwapCost, rules.TimeLimitType, rules.TimeInSeconds) = ([10], TimeLimitTypes.Game, 120);
        MatchController.getInstance().StartBotMatch();
        hand.AwaitTurn();

        // The switch must be back off before the next tap, or that video would fail too. Two more
        // are played afterwards, so a failed one doesn't count towards the two.
        AdNetwork.Current.Videos.FailsToShow = true;
        robin.Tap("VideoSwap");
        robin.Until("the game says that it can't be shown", () => Find.All<GenericMessagePopup>().Any());
        AdNetwork.Current.Videos.FailsToShow = false;
        PopupManager.Instance!.DismissPopup();
        robin.Until("it is offered again", () => IsOffered(robin));

        robin.Tap("VideoSwap");
        // Read after the tap, when the clock should already stand. The check below wants exactly
        // this value again, though five seconds and the rest of the video pass in between.
        var timeLeft = MatchModel.getInstance().timeLeft;
        robin.Wait(5);
        robin.Picture("video");
        robin.WatchAdvert();
        robin.Expect("the clock stood behind the video", MatchModel.getInstance().timeLeft == timeLeft);
        robin.Until("the letters are swapped", () => Hand.Report.SwapsRewardedVideoThisRound == 1);
        robin.Expect("it cost no gems", Purse.Gems.Amount == gems);

        robin.Until("the next video is offered", () => IsOffered(robin) && Hand.IsMyTurn);
        hand.AwaitTurn();
        var letters = Hand.Letters;
        robin.Tap("VideoSwap");
        robin.CloseAdvert();
        robin.Wait(3);
        robin.Expect("one that was closed early gives nothing", Hand.Letters == letters && Hand.Report.SwapsRewardedVideoThisRound == 1);
        robin.Expect("but it counts, so there is no third", !IsOffered(robin));
        // Compared with the reading at the first video: if that was 100, less than 98 must be left
        // now.
        robin.Expect("the clock runs again", MatchModel.getInstance().timeLeft < timeLeft - 2);

        robin.Tap("MenuButton");
        robin.Tap("Resign");
        robin.Tap("OutroHome");
        robin.UntilScene(SceneNames.Home);
        MatchController.getInstance().StartBotMatch();
        hand.AwaitTurn();
        robin.Expect("the next match has videos again", IsOffered(robin));
    }

    /// <summary>
    /// A button that is seen but can't be pressed counts as not offered.
    /// </summary>
    private static bool IsOffered(Player player) =>
        player.Sees("VideoSwap") != null && MainCanvasScript.getInstance().Actions.VideoSwapButton.Button.Interactable;
}
