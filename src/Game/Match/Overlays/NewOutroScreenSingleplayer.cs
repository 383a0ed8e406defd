/*
 * Shows the player's score alone, with Initialize starting OutroSequence once the base class has
 * read the report, and tells the tutorial when the home button appears.
 */
using Game.Match.Overlays;
using MatchMain;

/// <summary>Closes a match without an opponent.</summary>
public class NewOutroScreenSingleplayer : NewOutroScreenBase
{
    public required PlayerResult Player { get; init; }

    public override void Initialize()
    {
        base.Initialize();
        // Names the target only if the match was played to its end and lost; a missing or zero
        // target fails the pattern. NoRewards must be set in that case.
        if (!PlayerWon && !Report.EndedEarly && MatchController.getInstance().GetScoreTarget() is > 0 and var target)
        {
            NoRewards!.NoRewardsText.Translate("stage_target_missed", target);
        }

        OutroSequence();
    }

    public override void OutroSequence()
    {
        ShowVerdict(PlayerWon, "outro_well_done");
        Player.Show(Global.LocalProfileManager.Instance.GetLocalDisplayUser(), Report.TotalScore1, PlayerWon);
        Player.ShowFeats(IsRecord, Report.HasRoldo1);
        Player.Name.Key = "your_score";
        Player.FlyFrom(MainCanvasScript.getInstance()?.PlayerAvatar);
        base.OutroSequence();
    }

    public override void ActivateWinnersQuintleBadge()
    {
        // Without an opponent, a lost match has no winner whose card could be shown.
        if (PlayerWon && Report.HasRoldo1)
        {
            Player.ShowFullCard(Report.RoldoBonus);
        }
    }

    public override void HomeButtonShown()
    {
        base.HomeButtonShown();
        TutorialManager.Instance.AddOrModifyCurrentStepConditions(TutorialTerms.TRIGGER_OUTRO_HOME_SHOWN);
    }
}
