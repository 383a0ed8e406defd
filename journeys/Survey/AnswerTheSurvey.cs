/*
 * Sends two players through the same survey. Kim gives an age of 10, is turned away and leaves no
 * personal data. Robin is invited after a resigned match, gives an age of 30, answers, and is
 * killed before claiming the prize, which the next start has to pay. GiveAge does the opening
 * steps for both.
 */
using Engine;
using Game.Analytics;
using Global;
using Global.PlayerSurvey;

namespace Journeys;

/// <summary>A child is turned away from the survey for good; a grown-up answers it and is paid, though the game dies.</summary>
public sealed class AnswerTheSurvey : Journey
{
    public override void Play(Table table)
    {
        // Both start without survey data, so neither counts as having been asked before.
        var uninvited = new Prepared { Level = 13, Document = data => data.SurveyData.Clear() };
        var kim = table.Join("Kim", uninvited);
        PlayerSurveyController.Instance.TestShowSurvey();
        GiveAge(kim, 10);
        kim.Until("Kim is turned away", () => kim.Reads("Thanks anyway!"));
        kim.Expect("for good, and nothing is kept", !PlayerSurveyController.Instance.ShouldPushSurvey() && UserStateUtil.Data.PersonalData.Count == 0);
        table.Leave(kim);

        var robin = table.Join("Robin", uninvited);
        robin.Tap("Play");

        // Nothing is won, so nothing else has to be shown at home.
        robin.Until("the match has begun", () => Hand.IsMyTurn);
        robin.Tap("MenuButton");
        robin.Tap("Resign");
        robin.Tap("OutroHome");
        robin.Until("the invitation after the match", () =>
        {
            var isInvited = robin.Sees("SurveyJoin") != null;
            // The invitation is looked for first, so Escape closes other popups but not the one
            // that is awaited.
            if (!isInvited && PopupManager.Instance?.HasPopup == true)
            {
                robin.Press(Key.Escape);
            }

            return isInvited;
        });
        GiveAge(robin, 30);
        robin.Tap("generic_message_yes");
        robin.Tap("SurveyContinue");
        robin.Expect("the open question is marked", robin.Reads("Please answer every starred question"));
        robin.Tap("SurveyList");
        robin.Tap(Find.All<Text>().First(text => text.Content == "Every week").Box.CanvasMiddle);
        robin.Until("the mark goes once it is answered", () => !robin.Reads("Please answer every starred question"), 1);
        robin.Tap("SurveyText");
        // The exclamation mark is typed to be dropped: the stored name below has to be "Robin".
        robin.Type("Rob!in");
        // Read before the answers go in, so the prize can be measured against it later.
        var gems = Purse.Gems.Amount;
        robin.Tap("SurveyContinue");
        robin.Until("the thanks", () => robin.Sees("SurveyClaim") != null);
        // Single throws unless exactly one response was reported. The name must not be in it; it
        // is looked for in PersonalData instead.
        var sent = Reports.Current.Named("PlayerSurveyResponse").Single()["Responses"];
        robin.Expect($"only the ordinary answers are sent: {sent}", sent == "people: Yes, likes: , hard: 2, often: Every week");
        robin.Expect("the others stay", UserStateUtil.Data.PersonalData["name"] == "Robin" && UserStateUtil.Data.PersonalData.Count == 2);

        // The claim button is in sight but untouched. Kill copies the folder as it is, so the 20
        // gems can only come from what was written by then.
        robin = table.Join(dataFolder: table.Kill(robin));
        robin.Until("the prize is paid", () => Purse.Gems.Amount == gems + 20);
        robin.Expect("the survey is over", !PlayerSurveyController.Instance.ShouldPushSurvey());
    }

    private static void GiveAge(Player player, int years)
    {
        player.Tap("SurveyJoin");
        player.Wait(1);
        player.Tap("SurveyBegin");
        player.Wait(1);
        foreach (var wheel in new[] { "Month", "Day" })
        {
            var middle = player.Sees(wheel)!.Box.CanvasMiddle;
            player.Drag(middle, middle + new System.Numerics.Vector2(0, 80), 1.5f);
        }

        // The year is set directly, not dragged like the other wheels, and one higher than the
        // age: 11 for Kim, 31 for Robin.
        player.Sees("Year")!.Get<DateWheel>()!.SetValue(years + 1);
        player.Wait(1);
        player.Tap("SurveyBorn");
        player.Tap("Confirm");
        player.Wait(1);
    }
}
