/*
 * Opens and closes the menu under the portrait and passes its rows on to the name and portrait
 * picker or to the removal of the picture. Wake connects the buttons once, while Enable works out
 * anew at each opening what the player may do and how tall the paper is. Enable and Disable also
 * switch the portrait's layer, so it is raised just while the menu is open. The menu closes itself
 * before an edit, after a removal and when a slide loads.
 */
using Game.Social;

/// <summary>The menu that hangs from the player's portrait.</summary>
public sealed class ProfileDropDown : SmallSheet
{
    public required Button EditAvatarButton { get; init; }

    public required Button EditNameButton { get; init; }

    /// <summary>On the name's row until its level is reached.</summary>
    public required SceneObject Padlock { get; init; }

    public required Button DeleteButton { get; init; }

    /// <summary>Lifts the portrait above the dim.</summary>
    public required Layer PortraitLayer { get; init; }

    public void Button_DropdownPressed()
    {
        TutorialManager.Instance.AddOrModifyCurrentStepConditions(TutorialTerms.TRIGGER_PROFILE_CLICKED);
        if (Object.Active)
        {
            Close();
        }
        else
        {
            AnalyticsInterface.Instance.OnClickedProfilePicture();
            Open();
        }
    }

    public void DeleteAvatar()
    {
        AnalyticsInterface.Instance.OnProfileDeletePhoto();
        ImageUploader.Instance.RemoveImage();
        // The row and the paper's height are only worked out in Enable, so closing makes the next
        // opening show the menu without this row.
        Close();
    }

    /// <summary>The guide may be pointing at something on it.</summary>
    public override bool Escaped() => TutorialManager.Instance.IsGuiding || base.Escaped();

    protected override void Wake()
    {
        base.Wake();
        EditAvatarButton.Clicked += () => Edit(ProfileAvatarNameInitType.Avatar);
        EditNameButton.Clicked += () => Edit(ProfileAvatarNameInitType.Name);
        DeleteButton.Clicked += DeleteAvatar;
        SlidesScript.getInstance().SlideLoading += WhileAlive<SlideType>(_ => Close());
    }

    protected override void Enable()
    {
        base.Enable();
        EditNameButton.Interactable = EditProfileComponent.CanEdit(ProfileAvatarNameInitType.Name);
        Padlock.Active = !EditNameButton.Interactable;
        DeleteButton.Object.Active = ImageUploader.Instance.HasPicture;
        // The row for removal is the last one, so hiding it just shortens the paper: 666 with
        // three rows, 554 with two.
        Paper.Box.Height = ProfileMenuLook.HeightWith(DeleteButton.Object.Active ? 3 : 2);
        PortraitLayer.Enabled = true;
    }

    protected override void Disable() => PortraitLayer.Enabled = false;

    protected override void Focused(bool focused)
    {
        // Closes when focus is gained, not when it is lost. While the tutorial is guiding, the
        // menu stays open.
        if (focused && !TutorialManager.Instance.IsGuiding)
        {
            Close();
        }
    }

    private void Edit(ProfileAvatarNameInitType what)
    {
        Close();
        PopupManager.Instance?.ShowProfileAvatarNamePicker(what);
    }
}
