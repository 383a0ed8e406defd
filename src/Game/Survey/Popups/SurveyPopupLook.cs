/*
 * Lays out the survey's three popups: the invitation, the thanks and the notice for a player who
 * isn't eligible. Each method makes its button and, where there is one, its prize strip first,
 * because the builder places them and the popup component needs the same instances to fill them
 * and listen to them.
 */
using Global.PlayerSurvey;

namespace Game.Survey;

internal static class SurveyPopupLook
{
    [Template("Prefabs/Popups/PlayerSurveyIntroPopup")]
    public static SceneObject Invitation()
    {
        var (button, prize) = (Buttons.Primary("survey_intro_popup_button"), SurveyLook.Prize(Colours.Cream));
        return new PopupBuilder().Close().Art("own/head-survey", 270)
            .Title("survey_make_quintle_better_title").Body("survey_intro_popup_description")
            .Add(prize).Button(button, "SurveyJoin", 380)
            .Build(new PlayerSurveyIntroPopup { ContinueButton = button, RewardStrip = prize.Get<SurveyRewardStrip>()! });
    }

    [Template("Prefabs/Popups/PlayerSurveyOutroPopup")]
    public static SceneObject Thanks()
    {
        var (button, prize) = (Buttons.Gold("survey_button_claim"), SurveyLook.Prize(Colours.Cream));
        // Unlike the invitation, this one doesn't call Close, which leaves the claim button and
        // Escape as its ways out.
        return new PopupBuilder().Art("own/message-glad", 270)
            .Title("survey_outro_popup_title").Body("survey_outro_popup_description")
            .Add(prize).Button(button, "SurveyClaim", 380)
            .Build(new PlayerSurveyOutroPopup { ClaimButton = button, RewardStrip = prize.Get<SurveyRewardStrip>()! });
    }

    [Template("Prefabs/Popups/PlayerSurveyNotEligiblePopup")]
    public static SceneObject TooYoung()
    {
        var button = Buttons.Primary("survey_not_eligible_popup_button");
        return new PopupBuilder().Art("own/message-sad", 270)
            .Title("survey_not_eligible_popup_title").Body("survey_not_eligible_popup_description")
            .Button(button).Build(new NoticePopup { ContinueButton = button });
    }
}
