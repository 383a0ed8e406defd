/*
 * Brings the player home until the guide points at the statistics, follows the hint there and
 * back, and checks that it stays away. The setting and the player's record are prepared before
 * joining, so the count of visits starts from a known zero. ComeHomeAgain makes each further visit
 * by loading the home scene anew.
 */
using Global;

namespace Journeys;

/// <summary>At the third visit without a look at the statistics the guide points at them, shows the way back, and is gone.</summary>
public sealed class HintAtHome : Journey
{
    public override void Play(Table table)
    {
        // With 3 as the only tier the hint is due at the third visit.
        table.EditSetting("NewProgressionSettings", settings => settings["HandyHintSettingsList"]!.AsArray()
            .First(hint => (string?)hint!["HintName"] == TutorialTerms.HINT_VIEW_STATS)!["Tiers"] = new System.Text.Json.Nodes.JsonArray(3));
        var robin = table.Join(prepared: new Prepared
        {
            Document = data => data.HandyHints[TutorialTerms.HINT_VIEW_STATS] = new() { ["currentValue"] = 0, ["currentLevel"] = 0 },
        });
        var (tutorial, pupil) = (TutorialManager.Instance, new Pupil(robin));
        // Joining is the first visit and the loop adds two, so the hint is due right after it.
        for (var visit = 1; visit < 3; visit++)
        {
            ComeHomeAgain();
        }

        robin.Until("the guide points at the button", () => pupil.Step == TutorialTerms.TAG_AREA_STATS_BUTTON);
        robin.Wait(0.4f);
        robin.Picture("hint");
        robin.Expect("and says why", robin.Reads("best words") && !robin.IsOpen(robin.Sees("YourTiles")!));
        robin.Tap(TutorialTerms.TAG_AREA_STATS_BUTTON);
        robin.Until("the hand shows the way back", () => NpcGuideManager.getInstance().GuideHand.IsActive, 6);
        robin.Tap(TutorialTerms.TAG_AREA_BACK_BUTTON);
        ComeHomeAgain();
        robin.Wait(2);
        robin.Expect("it is gone for good", pupil.IsFree && tutorial.HandyHintCompleted(TutorialTerms.HINT_VIEW_STATS, UserStateUtil.Data));

        void ComeHomeAgain()
        {
            // Loading only starts once the guide has let go, so that no running step is cut off.
            robin.Until("home is left alone", () => pupil.IsFree);
            robin.Stage.Scenes.Load(SceneNames.Home);
            robin.Wait(0.1f);
        }
    }
}
