/*
 * Checks the wheels when the main button is pressed, asks the player to confirm the age they give,
 * and then either moves the survey on or blocks it. The age that is judged is the one shown in the
 * popup, even if the wheels move meanwhile.
 */
namespace Global.PlayerSurvey;

/// <summary>Asks for the birth date, and turns away whoever is too young.</summary>
public sealed class AgeEntryPage : SurveySignupPage
{
    public required AgeSelector AgeSelector { get; init; }

    private static PopupManager Popups => PopupManager.Instance!;

    public override void Initialize() => AgeSelector.Initialize();

    public override void MainButtonPress()
    {
        if (!AgeSelector.IsEnteredDateValid())
        {
            Popups.ShowError("survey_invalid_birth_date_message");
            return;
        }

        var age = AgeSelector.GetAge();
        Popups.ShowGenericYesNoPopup(
            Texts.Get("survey_birth_date_confirmation", age),
            Texts.Get("generic_message_yes"),
            Texts.Get("generic_message_cancel"),
            () => Confirm(age),
            () => Popups.DismissPopup());
    }

    private void Confirm(int age)
    {
        Popups.DismissPopup();
        // The answer comes later, when the page may already be gone.
        if (!this.Alive())
        {
            return;
        }

        // Whoever is exactly MinimumAge may go on.
        if (age >= Slide.Survey.MinimumAge)
        {
            Slide.MainButtonPress();
            return;
        }

        PlayerSurveyUtil.Record(Slide.Survey, state => state.SurveyBlocked = true);
        Popups.ShowPlayerSurveyNotEligiblePopup();
        Slide.Leave();
    }
}
