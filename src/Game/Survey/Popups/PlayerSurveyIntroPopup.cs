/*
 * Shows what the survey pays and hands the player's decision to the two callbacks given to
 * Initialize, which PlayerSurveyController supplies.
 */
namespace Global.PlayerSurvey;

/// <summary>Invites to the survey.</summary>
public sealed class PlayerSurveyIntroPopup : PopUp
{
    private Action? dismiss;

    public required Button ContinueButton { get; init; }

    public required SurveyRewardStrip RewardStrip { get; init; }

    public void Initialize(Action showSurveySlideAction, Action dismissPopupAction)
    {
        RewardStrip.Initialize(GameData.Instance.SurveyConfig.PlayerSurveyReward, "survey_intro_popup_reward_label");
        ContinueButton.Clicked += showSurveySlideAction;
        dismiss = dismissPopupAction;
    }

    public override void EscapeClicked() => DismissPopup();

    /// <summary>
    /// The callback also reports the closing to analytics. Before Initialize it is null and nothing
    /// happens.
    /// </summary>
    protected override void CloseClicked() => dismiss?.Invoke();
}
