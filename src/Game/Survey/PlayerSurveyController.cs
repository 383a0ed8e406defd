/*
 * Checks the settings and the player's own record to see if an invitation is due, shows it and
 * notes that it was shown. CheckSurveyEligibility is the whole path: Refusal gives a reason or
 * null, ForceShowSurvey opens the popup, and ScheduleNextSurveyShow writes the count and the next
 * date. The popup calls back into ShowSurveySlide or Dismiss. The record is kept under the
 * SurveyId, so a survey with a new id starts afresh.
 */
namespace Global.PlayerSurvey;

/// <summary>Decides when the player is invited to the survey.</summary>
public sealed class PlayerSurveyController
{
    public static PlayerSurveyController Instance => World.Current.Get<PlayerSurveyController>();

    private static SurveyConfig Survey => GameData.Instance.SurveyConfig;

    /// <summary>
    /// The clamp keeps a negative or huge number in the settings from giving a date in the past or
    /// one that DateTime can't hold.
    /// </summary>
    private static TimeSpan Pause => TimeSpan.FromDays(Math.Clamp(Survey.DaysUntilNextPopup, 0, 36_500));

    /// <summary>Invites the player if that is due.</summary>
    public bool CheckSurveyEligibility()
    {
        if (!ShouldPushSurvey())
        {
            return false;
        }

        // The showing is counted at once, whatever the player then does with the invitation.
        ForceShowSurvey();
        ScheduleNextSurveyShow();
        return true;
    }

    public bool ShouldPushSurvey()
    {
        if (Refusal() is not { } reason)
        {
            return true;
        }

        PlayerSurveyUtil.Tell(reason);
        return false;
    }

    public void ScheduleNextSurveyShow()
    {
        // Date drops the time of day, so with a pause of 7 days an invitation at 15:00 sets the
        // next date to midnight seven days on.
        var next = ServerTimeUtil.GetServerTime().Date + Pause;
        PlayerSurveyUtil.Tell($"Scheduling next show date for {next:dd/MM/yyyy}");
        PlayerSurveyUtil.Record(Survey, state =>
        {
            state.NextShowDateInTicks = next.Ticks;
            state.PopupCount++;
        });
    }

    public void ShowSurveySlide()
    {
        // The invitation goes first, so that it doesn't stay over the slide.
        PopupManager.Instance!.DismissPopup();
        SlidesScript.getInstance().ShowPlayerIntelSurvey();
    }

    public void Dismiss()
    {
        PopupManager.Instance!.DismissPopup();
        AnalyticsInterface.Instance.OnPlayerSurveyPopupClosed();
    }

    public void TestShowSurvey() => CheckSurveyEligibility();

    /// <summary>Invites without asking whether it is due, and without counting it.</summary>
    public void ForceShowSurvey() => PopupManager.Instance!.ShowPlayerSurveyIntroPopup(ShowSurveySlide, Dismiss);

    /// <summary>
    /// Gives the reason not to invite, or null if the player may be invited. The first reason that
    /// applies wins, so the order decides which line is logged.
    /// </summary>
    private static string? Refusal()
    {
        if (!Survey.Enabled)
        {
            return "Survey not enabled in config, not showing";
        }

        if (UserStateUtil.Data.CurrentLevel < Survey.MinimumLevel)
        {
            return $"Survey begins at level {Survey.MinimumLevel}, not showing";
        }

        // No record under this id means that the player hasn't met the survey, so there is no
        // count or date to check.
        if (UserStateUtil.Data.SurveyData.GetValueOrDefault(Survey.SurveyId) is not { } state)
        {
            PlayerSurveyUtil.Tell("First time encountering this survey, showing");
            return null;
        }

        return state switch
        {
            { SurveyComplete: true } => "Survey already complete, not showing",
            { SurveyBlocked: true } => "Survey has been blocked because of invalid age, not showing",
            _ when state.PopupCount >= Survey.MaxPopupCount => $"Survey has been shown more than {Survey.MaxPopupCount} times",
            _ when ServerTimeUtil.GetServerTime().IsBefore(new DateTime(state.NextShowDateInTicks), Pause) =>
                $"Survey show time {new DateTime(state.NextShowDateInTicks):dd/MM/yyyy} hasn't been reached yet, not showing",
            _ => null,
        };
    }
}
