namespace Global;

public sealed partial class PopupManager
{
    /// <param name="avatarPickedCallback">With the kind of the choice and the name of a shipped portrait.</param>
    /// <param name="profileCreatedCallback">With whether the wheels made the name.</param>
    public void ShowProfileAvatarNamePicker(
        ProfileAvatarNameInitType initType,
        Action<string, string>? avatarPickedCallback = null,
        Action<bool>? profileCreatedCallback = null,
        bool fromSuggestName = false) => Show<ProfileAvatarNamePickerPopup>(
            PopupTypes.ProfileAvatarNamePicker,
            popup => popup.Initialize(initType, avatarPickedCallback, profileCreatedCallback, fromSuggestName),
            Priority.LEVEL_80);

    public void ShowSuggestNameChangePopup() =>
        Show<SuggestNameChangePopup>(PopupTypes.SuggestNameChangePopup, popup => popup.Initialize(), Priority.LEVEL_40);
}
