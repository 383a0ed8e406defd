/*
 * Shows the closing popup of a map event, built from the scene template that the map's kind names
 * as its ending; for other kinds of event it shows nothing.
 */
using BrastelApi.Happenings;

namespace Global;

public sealed partial class PopupManager
{
    /// <summary>Only maps have such an end.</summary>
    public void ShowChallengeCompletePopup(HappeningData happening, EventConfigurationBase eventConfig)
    {
        if (EventKinds.Of(eventConfig) is MapKind kind)
        {
            Show<ChallengeCompletedPopup>(
                PopupTypes.ChallengeComplete, popup => popup.Initialize(happening, eventConfig),
                template: GetResourceOfType<SceneTemplate>(kind.Ending));
        }
    }
}
