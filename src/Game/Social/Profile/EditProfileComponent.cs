/// <summary>A pencil that opens the picker. That of the name waits for its level.</summary>
public sealed class EditProfileComponent : SceneComponent
{
    public required ProfileAvatarNameInitType InitType { get; init; }

    public required Clickable EditButton { get; init; }

    public static bool CanEdit(ProfileAvatarNameInitType what) =>
        what != ProfileAvatarNameInitType.Name || !GameData.Instance.UseProgressionRoad() || LocalProfileManager.IsUnlocked();

    protected override void Wake()
    {
        EditButton.Clicked += () => PopupManager.Instance?.ShowProfileAvatarNamePicker(InitType);
        SlidesScript.getInstance().SlideUnloaded += WhileAlive<SlideType>(closed =>
        {
            if (closed == SlideType.ProgressionRoad)
            {
                ShowLock();
            }
        });
    }

    protected override void Enable() => ShowLock();

    private void ShowLock()
    {
        EditButton.Interactable = CanEdit(InitType);
        Object.Opacity = EditButton.Interactable ? 1 : 0;
    }
}
