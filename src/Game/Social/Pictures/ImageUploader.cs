using BrastelApi;

/// <summary>
/// Changes or removes the player's picture: that shows at once, and is taken back when the service doesn't get it.
/// </summary>
public sealed class ImageUploader
{
    private const int Side = 256;
    private const int JpegQuality = 100;
    private const long LargestFile = 64 << 20;

    /// <summary>What the player did last, until the account has it.</summary>
    private Wish? wish;
    private bool isSending;

    /// <summary>When it was chosen, and again when the account has it.</summary>
    public event Action<PictureFile>? OnPlayerChangedProfilePicture;

    public event Action? OnPlayerDeletedProfilePicture;

    /// <summary>What was announced didn't reach the account, which has the picture from before.</summary>
    public event Action? OnUploadFailed;

    /// <summary>By what the player did last, whether the account has it yet or not.</summary>
    public bool HasPicture => wish == null ? StoredAddress != "" : wish.Picture != null;

    public static ImageUploader Instance => World.Current.Get<ImageUploader>();

    /// <summary>Of the picture that the account has; empty without one.</summary>
    public static string StoredAddress => Users.CorePlayerData.Get()?.ApplicationAvatarUrl ?? "";

    private static UserMethods Users => Brastel.Instance!.Get<UserMethods>()!;

    /// <summary>Lets the player choose a photo among their files.</summary>
    public void SelectImage()
    {
        SpinnerCanvasScript.Instance?.ShowSpinner();
        PicturePicker.Current.Choose().Then(ImagePickerChoseImage, ImagePickerError);
    }

    /// <summary>The player's picture if it is at hand. Otherwise null, and the callback gets it later, if it comes.</summary>
    public PictureFile? GetImage(Action<PictureFile> callback) =>
        wish?.Picture ?? (HasPicture ? RemoteImageCache.Instance.GetImage(StoredAddress, callback, isMe: true) : null);

    public void UploadTextureDirectly(PictureFile? picture)
    {
        if (picture != null)
        {
            Grant(ResampleAndCrop(picture));
        }
    }

    public void RemoveImage()
    {
        RemoteImageCache.Instance.RemoveImage(StoredAddress);
        Grant(null);
    }

    internal static void Join(GameEvents game) => game.Started += () =>
    {
        if (SaveDataManager.Instance.ChosenPortrait is { Length: 0 })
        {
            Instance.RemoveImage();
        }
        else if (SaveDataManager.Instance.ChosenPortrait is { } jpeg && PictureFile.TryDecode(jpeg) is { } picture)
        {
            Instance.Grant(picture);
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

    /// <returns>Where it lies then.</returns>
    private static Promise<string> UploadImage(PictureFile? picture) => picture == null
        ? Promise<string>.Resolved("")
        : Brastel.Instance!.Get<PictureMethods>()!.Upload(picture.ToJpeg(JpegQuality));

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

    /// <param name="picture">Null for none.</param>
    private void Grant(PictureFile? picture)
    {
        var latest = wish = new Wish(picture);
        SaveDataManager.Instance.SaveChosenPortrait(picture?.ToJpeg(JpegQuality) ?? []);
        if (picture != null)
        {
            OnPlayerChangedProfilePicture.Raise("[ImageUploader] chosen", picture);
        }
        else
        {
            OnPlayerDeletedProfilePicture.Raise("[ImageUploader] deleted");
        }

        // The service expects one at a time, and drops it when it hears of another, or that there is none.
        if (!isSending)
        {
            Send(latest);
        }
    }

    private void Send(Wish sent)
    {
        isSending = true;
        UploadImage(sent.Picture).Then(Store).Then(_ => Finish(sent, null), error => Finish(sent, error));
    }

    private void Finish(Wish sent, Exception? error)
    {
        isSending = false;
        if (wish is { } newer && newer != sent)
        {
            Send(newer);
            return;
        }

        wish = null;
        SaveDataManager.Instance.SaveChosenPortrait(null);
        if (error != null)
        {
            OnUploadFailed.Raise("[ImageUploader] failed");
            TextureLoadFailed(error.Message);
        }
        else if (sent.Picture is { } picture)
        {
            HideSpinner();
            RemoteImageCache.Instance.GetImage(StoredAddress, null, forceUpdate: true, isMe: true);
            OnPlayerChangedProfilePicture.Raise("[ImageUploader] stored", picture);
        }
    }

    private sealed record Wish(PictureFile? Picture);
}
