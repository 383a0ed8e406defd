/// <summary>One portrait in the row from which a player picks theirs.</summary>
public sealed class AvatarPickerBanner : BaseBanner
{
    public required Portrait AvatarImage { get; init; }

    public required SceneObject SelectedCheckmark { get; set; }

    public ProfileAvatarData? AvatarData { get; private set; }

    public void Initialize(ProfileAvatarData avatar)
    {
        AvatarData = avatar;
        AvatarImage.File = avatar.AvatarSprite;
    }

    public void ReinitSprite(PictureFile picture) => Initialize(AvatarData! with { AvatarSprite = picture });
}
