/*
 * Shows the player survey: its invitation, its closing popups and the slides with the questions.
 * The slides form a chain, in which Greeting opens the survey, BirthDate calls it and taps
 * onwards, and Questions continues from BirthDate.
 */
using Global.PlayerSurvey;

namespace Game.Survey;

internal static class SurveySamples
{
    [Sample("SurveyInvitation")]
    public static void Invitation() => PlayerSurveyController.Instance.ForceShowSurvey();

    [Sample("SurveyThanks")]
    public static void Thanks() => PopupManager.Instance!.ShowPlayerSurveyOutroPopup(GameData.Instance.SurveyConfig.PlayerSurveyReward);

    [Sample("SurveyTooYoung")]
    public static void TooYoung() => PopupManager.Instance!.ShowPlayerSurveyNotEligiblePopup();

    [Sample("SurveyGreeting", Scene = SceneNames.Home)]
    public static void Greeting() => SlidesScript.getInstance().ShowPlayerIntelSurvey();

    [Sample("SurveyBirthDate", Scene = SceneNames.Home)]
    public static void BirthDate(Player robin)
    {
        // The date and the name are stored before Greeting opens the survey, so they are already
        // there when it starts.
        UserStateUtil.Data.PersonalData[AgeSelector.SAVED_DATE_KEY] = "14/05/1991";
        UserStateUtil.Data.PersonalData["name"] = "Robin of the Oak";
        Greeting();
        robin.Wait(1);
        robin.Tap("SurveyBegin");
    }

    [Sample("SurveyQuestions", Scene = SceneNames.Home)]
    public static void Questions(Player robin)
    {
        BirthDate(robin);
        // A called sample brings no waiting time of its own, so each slide gets a second before
        // the next tap.
        robin.Wait(1);
        robin.Tap("SurveyBorn");
        robin.Tap("Confirm");
        robin.Wait(1);
        robin.Tap("generic_message_yes");
        robin.Tap("survey_likes_quick");
        robin.Tap("SurveyContinue");
    }
}
