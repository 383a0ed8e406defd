/*
 * Opens the three popups of the survey; the invitation and the thanks get their data through a
 * callback given to Show, while the notice needs none.
 */
using Global.PlayerSurvey;

namespace Global;

public sealed partial class PopupManager
{
    public void ShowPlayerSurveyIntroPopup(Action showSurveySlideAction, Action dismissPopupAction) =>
        Show<PlayerSurveyIntroPopup>(
            PopupTypes.PlayerSurveyIntroPopup, popup => popup.Initialize(showSurveySlideAction, dismissPopupAction));

    public void ShowPlayerSurveyOutroPopup(EventReward? reward = null) =>
        Show<PlayerSurveyOutroPopup>(PopupTypes.PlayerSurveyOutroPopup, popup => popup.Initialize(reward));

    public void ShowPlayerSurveyNotEligiblePopup() => Show<NoticePopup>(PopupTypes.PlayerSurveyNotEligiblePopup);
}
