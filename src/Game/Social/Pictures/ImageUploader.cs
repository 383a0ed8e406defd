using BrastelApi;

/// <summary>Changes the player's picture: it is shown at once, and taken back when the service doesn't get it.</summary>
public sealed class ImageUploader
{
    private const int Side = 256;
    private const int JpegQuality = 100;
    private const long LargestFile = 64 << 20;

    private bool waitingForUpload;

    /// <summary>When it was chosen, and again when the account has it.</summary>
    public event Action<PictureFile>? OnPlayerChangedProfilePicture;

    public event Action? OnPlayerDeletedProfilePicture;

    /// <summary>The picture that was announced didn't reach the account, which has the one from before.</summary>
    public event Action? OnUploadFailed;

    /// <summary>The picture that the player has chosen, until the account has it.</summary>
    public PictureFile? Chosen { get; private set; }

    public static ImageUploader Instance => World.Current.Get<ImageUploader>();

    /// <summary>Of the picture that the account has; empty without one.</summary>
    public static string StoredAddress => Users.CorePlayerData.Get()?.ApplicationAvatarUrl ?? "";

    private static UserMethods Users => Brastel.Instance!.Get<UserMethods>()!;

    /// <summary>Lets the player choose a photo among their files.</summary>
    public void SelectImage()
    {
        if (!waitingForUpload)
        {
            SpinnerCanvasScript.Instance?.ShowSpinner();
            PicturePicker.Current.Choose().Then(ImagePickerChoseImage, ImagePickerError);
        }
    }

    public void UploadTextureDirectly(PictureFile? picture)
    {
        if (picture != null)
        {
            TextureLoaded(ResampleAndCrop(picture));
        }
    }

    /// <summary>Hides the spinner when it is done.</summary>
    public void RemoveImage()
    {
        var old = StoredAddress;
        Store("").Then(
            _ =>
            {
                RemoteImageCache.Instance.RemoveImage(old);
                OnPlayerDeletedProfilePicture.Raise("[ImageUploader] deleted");
            },
            error =>
            {
                Log.Warning($"Caught exception while deleting profile image: {error.Message}");
                TellOfFailure("unexpected_error");
            }).Finally(HideSpinner);
    }

    internal static void Join(GameEvents game) => game.Started += () =>
    {
        if (SaveDataManager.Instance.ChosenPortrait is { } jpeg && PictureFile.TryDecode(jpeg) is { } picture)
        {
            Instance.TextureLoaded(picture);
        }
    };

    /// <summary>The square in the middle. Photos were turned upright when they were read.</summary>
    private static PictureFile ResampleAndCrop(PictureFile picture) => picture.Cut(Side, Side);

    private static PictureFile? Read(string path)
    {
        try
        {
            return new FileInfo(path).Length is > 0 and <= LargestFile ? PictureFile.TryDecode(File.ReadAllBytes(path)) : null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException)
        {
            return null;
        }
    }

    private static Promise<string> UploadImage(PictureFile picture) =>
        Brastel.Instance!.Get<PictureMethods>()!.Upload(picture.ToJpeg(JpegQuality));

    private static Promise<CorePlayerData> Store(string address) =>
        Users.RequestUpdateUser(new() { ["avatarId2"] = address == "" ? 0 : 1, ["applicationAvatarUrl"] = address });

    private static void HideSpinner() => SpinnerCanvasScript.Instance?.HideSpinner();

    private static void TellOfFailure(string term) =>
        PopupManager.Instance?.ShowError(term, forceActive: true);

    private static void ImagePickerError(Exception error)
    {
        Log.Warning("Image picker error: " + error.Message);
        HideSpinner();
        TellOfFailure("avatar_select_failed");
    }

    private static void TextureLoadFailed(string reason)
    {
        Log.Warning("Texture load failed: " + reason);
        HideSpinner();

        // A newcomer didn't ask for the picture that they are given.
        if (UserStateUtil.Data.CompletedMenuMatchTutorial)
        {
            TellOfFailure("error_profile_image");
        }
    }

    private void ImagePickerChoseImage(string? path)
    {
        if (path == null)
        {
            HideSpinner();
        }
        else if (Read(path) is { } photo)
        {
            UploadTextureDirectly(photo);
        }
        else
        {
            TextureLoadFailed("the file holds no picture.");
        }
    }

    private void TextureLoaded(PictureFile picture)
    {
        Chosen = picture;
        SaveDataManager.Instance.SaveChosenPortrait(picture.ToJpeg(JpegQuality));
        OnPlayerChangedProfilePicture.Raise("[ImageUploader] chosen", picture);

        // The service expects only one at a time.
        if (!waitingForUpload)
        {
            Upload(picture);
        }
    }

    private void Upload(PictureFile picture)
    {
        waitingForUpload = true;
        UploadImage(picture).Then(Store).Then(_ => Finish(picture, null), error => Finish(picture, error));
    }

    private void Finish(PictureFile picture, Exception? error)
    {
        waitingForUpload = false;
        if (Chosen is { } newer && newer != picture)
        {
            Upload(newer);
            return;
        }

        Chosen = null;
        SaveDataManager.Instance.SaveChosenPortrait(null);
        if (error != null)
        {
            OnUploadFailed.Raise("[ImageUploader] failed");
            TextureLoadFailed(error.Message);
        }
        else
        {
            HideSpinner();
            RemoteImageCache.Instance.GetImage(StoredAddress, null, forceUpdate: true, isMe: true);
            OnPlayerChangedProfilePicture.Raise("[ImageUploader] stored", picture);
        }
    }
}
