using BrastelApi.Happenings;

namespace Global;

public sealed partial class PopupManager
{
    /// <summary>Only maps have such an end.</summary>
    public void ShowChallengeCompletePopup(HappeningData happening, EventConfigurationBase eventConfig)
    {
        if (eventConfig.EventGameType is EventGameType.Journey or EventGameType.MiniGames)
        {
            var look = eventConfig.EventGameType == EventGameType.Journey
                ? PopupTypes.JourneyChallengeComplete
                : PopupTypes.MiniGameChallengeComplete;
            Show<ChallengeCompletedPopup>(
                PopupTypes.ChallengeComplete, popup => popup.Initialize(happening, eventConfig),
                template: GetResourceOfType<SceneTemplate>(look));
        }
    }
}
