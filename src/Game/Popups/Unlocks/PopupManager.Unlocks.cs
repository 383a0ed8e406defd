/*
 * Makes and initialises the two unlock popups, then queues them at LEVEL_40, so that waiting ones
 * come after those of the default LEVEL_50.
 */
namespace Global;

public sealed partial class PopupManager
{
    public FeatureUnlockedPopup ShowFeatureUnlockedPopup(FeaturePanelPair? featurePanelPair) =>
        Show<FeatureUnlockedPopup>(PopupTypes.LevelFeatureUnlockedPopup, popup => popup.Initialise(featurePanelPair), Priority.LEVEL_40);

    public void ShowFrameUnlockedPopup(ProgressionFrame? frame) =>
        Show<FrameUnlockedPopup>(PopupTypes.FrameUnlockedPopup, popup => popup.Initialize(frame), Priority.LEVEL_40);
}
