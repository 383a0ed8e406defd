using Game.Social;

/// <summary>The row of portraits in the picker, with the player's own picture among them.</summary>
public sealed class PortraitPanel : SceneComponent
{
    private AvatarPickerBanner? selected;
    private AvatarPickerBanner? custom;
    private string lastCustomAvatarChooseType = "";
    private bool useAvatarTriggered;
    private bool hasUploadFailed;

    public event Action<PictureFile>? Selected;

    /// <summary>With the kind of the choice, and the name of a shipped portrait.</summary>
    public event Action<string, string>? Picked;

    public required ScrollSnapNew Carousel { get; init; }

    public required Button UseAvatarButton { get; init; }

    public required Button ChoosePhotoButton { get; init; }

    public void SpawnBanners()
    {
        Carousel.AddBanners([.. GameData.Instance.AvatarDataTable.Shuffled().Select(Spawn)]);
        Select((AvatarPickerBanner)Carousel.GetClosestBannerToCenter()!.Banner, withSound: false);
    }

    /// <summary>Puts a picture of the player's own into the row, in place of the one before, and selects it.</summary>
    public void OfferOwn(PictureFile picture)
    {
        if (custom == null)
        {
            custom = Spawn(new ProfileAvatarData(picture, IsMaleAvatar: false));
            Carousel.AddBanners([custom]);
        }

        custom.ReinitSprite(picture);
        Carousel.SnapToBanner(custom);
        if (selected == custom)
        {
            Selected?.Invoke(picture);
        }

        Select(custom);
    }

    protected override void Wake()
    {
        Carousel.BannerSelected += middle => Select((AvatarPickerBanner)middle.Banner);
        UseAvatarButton.Clicked += UseAvatar;
        ChoosePhotoButton.Clicked += ChoosePhoto;
        ImageUploader.Instance.OnPlayerChangedProfilePicture += WhileAlive<PictureFile>(PictureChanged);
        ImageUploader.Instance.OnUploadFailed += WhileAlive(() => hasUploadFailed = true);
    }

    private AvatarPickerBanner Spawn(ProfileAvatarData avatar)
    {
        var banner = PortraitPanelLook.Banner(avatar.Name == "" ? "OwnPicture" : avatar.Name);
        banner.Initialize(avatar);
        banner.Buttons[0].Clicked += () =>
        {
            Select(banner);
            Carousel.GlideTo(banner);
        };
        Carousel.ContentHolder.Add(banner.Object);
        return banner;
    }

    private void Select(AvatarPickerBanner banner, bool withSound = true)
    {
        if (banner == selected)
        {
            return;
        }

        selected?.SelectedCheckmark.Active = false;
        (selected = banner).SelectedCheckmark.Active = true;
        Selected?.Invoke(banner.AvatarData!.AvatarSprite);
        if (withSound)
        {
            AudioManager.instance?.PlaySound("Onb_Profile_AvatarSpinnerTick");
        }
    }

    private void ChoosePhoto()
    {
        if (ConnectionManager.HasConnectionElsePopup())
        {
            AnalyticsInterface.Instance.OnProfileChoosePhoto();
            lastCustomAvatarChooseType = "ChoosePhoto";
            ImageUploader.Instance.SelectImage();
        }
    }

    private void PictureChanged(PictureFile picture)
    {
        hasUploadFailed = false;
        SpinnerCanvasScript.Instance?.HideSpinner();

        // A picture is announced again when it has arrived, and the player may have scrolled on by then.
        if (!useAvatarTriggered && picture != custom?.AvatarData!.AvatarSprite)
        {
            OfferOwn(picture);
        }
    }

    /// <summary>A photo was sent when it was chosen.</summary>
    private void UseAvatar()
    {
        useAvatarTriggered = true;
        var avatar = selected!.AvatarData!;
        if (selected != custom || hasUploadFailed)
        {
            ImageUploader.Instance.UploadTextureDirectly(avatar.AvatarSprite);
        }

        Picked?.Invoke(selected == custom ? lastCustomAvatarChooseType : "PremadeAvatar", avatar.Name);
    }
}
