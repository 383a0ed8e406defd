/*
 * Offers buttons that open the player survey's popups through Watch, and two that replace the
 * saved survey or personal data with an empty collection through WriteToDisk.
 */
using Global.PlayerSurvey;

namespace Game.Testers;

[Page(PageAttribute.Progression)]
internal sealed class SurveyOptions : OptionGroup
{
    [Category("Player Survey")]
    public void ForceShowPlayerSurveyPopup() => Watch(PlayerSurveyController.Instance.ForceShowSurvey);

    public void TryShowPlayerSurveyPopup() => Watch(PlayerSurveyController.Instance.TestShowSurvey);

    public void ResetAllSavedSurveyData() => WriteToDisk(data => data.SurveyData = []);

    public void ResetAllSavedPersonalData() => WriteToDisk(data => data.PersonalData = []);

    public void ForceShowOutroPopup() => Watch(() => Popups?.ShowPlayerSurveyOutroPopup());
}
