using BrastelApi;

/// <summary>
/// A player's picture wherever one is shown, with the frame of their level and, if asked for, their tiles. While a
/// picture is on its way it shows the first letter of their name. A frame reaches an eighth beyond the box.
/// </summary>
public sealed class Avatar : Widget
{
    private const string GuideName = "Tobiro";

    private readonly PlayerAvatarVisuals visuals = new();
    private readonly Picture tileback = new() { TakesHits = false };
    private bool isNameSetExternally;

    public Avatar()
    {
        Parts.Add(visuals);
        Parts.Add(new SceneObject("Tileback", new Box { AnchorMin = new(0.58f, -0.14f), AnchorMax = new(1.16f, 0.44f) }) { tileback });
    }

    /// <summary>Shows the player, and follows their picture.</summary>
    public bool IsMine { get; init; }

    /// <summary>Shows the opponent of the current match until it is given somebody else.</summary>
    public bool AutoSet { get; init; }

    public bool ShowTileback { get; init; }

    /// <summary>Never has a frame.</summary>
    public bool ForceBasic { get; init; }

    /// <summary>A white line inside the box, where there is no frame.</summary>
    public float Ring { get => visuals.Ring; init => visuals.Ring = value; }

    public Shadow? Shadow { get => visuals.Shadow; init => visuals.Shadow = value; }

    public SceneObject LevelFrame => visuals.LevelFrame;

    /// <summary>Who is shown; null while it is blank.</summary>
    public DisplayUser? User { get; private set; }

    public static bool IsUserTobiro(DisplayUser user) => user is { ID: 0, DisplayName: GuideName };

    public void TrySetProfileImageFromDisplayUser(DisplayUser user)
    {
        User = user;
        var isGuide = IsUserTobiro(user);
        isNameSetExternally |= !isGuide;
        visuals.UpdateFallbackLetterImage(user.DisplayName);
        visuals.UpdateFrame(isGuide || ForceBasic || !GameData.Instance.UseProgressionRoad() ? null : user.PublicWriteData);
        if (user.ImageSprite is { } shipped)
        {
            visuals.SetImageFromSprite(shipped);
        }
        else if (IsMine || (user.ID > 0 && string.IsNullOrEmpty(user.ImageURL)))
        {
            visuals.SetImageFromTexture(Faces.Guest);
        }

        if (IsMine && ImageUploader.Instance.HasPicture)
        {
            visuals.SetImageFromTexture(ImageUploader.Instance.GetImage(PictureFor(user)));
        }
        else if (!IsMine && user.ImageURL is { Length: > 0 } url)
        {
            visuals.SetImageFromTexture(RemoteImageCache.Instance.GetImage(url, PictureFor(user)));
        }

        UpdateEquippedTile(user);
    }

    public void ResetAvatarAndSetProfileFromDisplayUser(DisplayUser user) => TrySetProfileImageFromDisplayUser(user);

    /// <summary>A name with a tag is a person's, whom the service knows; any other is that of a bot.</summary>
    public void SetProfileImageFromUsername(string name)
    {
        var people = LocalProfileManager.Instance;
        if (!name.Contains('#'))
        {
            ShowOrBlank(people.GetDisplayUserForConcealedBotFromName(name));
            return;
        }

        var before = User;
        Brastel.Instance?.Get<FriendMethods>()?.FindFriend(name.EndsWith('#') ? name[..^1] : name)
            .Then(found =>
            {
                if (this.Alive() && User == before)
                {
                    TrySetProfileImageFromDisplayUser(people.GetDisplayUserFromCorePlayerData(found));
                }
            })
            .Catch(error => Log.Info($"[Avatar] Nobody to show: {error.Message}"));
    }

    public void Refresh()
    {
        if (IsMine)
        {
            TrySetProfileImageFromDisplayUser(LocalProfileManager.Instance.GetLocalDisplayUser());
        }
        else if (AutoSet && !isNameSetExternally)
        {
            TrySetProfileImageFromDisplayUser(LocalProfileManager.Instance.GetDisplayUserForCurrentMatch());
        }
    }

    public void SetToBlank()
    {
        User = null;
        tileback.File = null;
        visuals.SetToBlank();
    }

    /// <summary>The player has removed their picture.</summary>
    public void Reset()
    {
        AnalyticsInterface.Instance.OnProfilePictureSet();
        isNameSetExternally = false;
        Refresh();
    }

    public void SetImageFromTexture(PictureFile? picture)
    {
        visuals.SetImageFromTexture(picture);

        // It has been up since the player chose their new picture.
        if (SpinnerCanvasScript.HasInstance)
        {
            SpinnerCanvasScript.Instance!.HideSpinner();
        }
    }

    /// <summary>Takes a picture that is on its way; it is dropped when somebody else is shown by then.</summary>
    public Action<PictureFile?> PictureFor(DisplayUser user) =>
        picture => visuals.SetImageFromTexture(this.Alive() && User == user ? picture : null);

    public void UpdateEquippedTile(DisplayUser user)
    {
        if (!ShowTileback)
        {
            return;
        }

        var isOwn = user.Username != "" && user.Username == LocalProfileManager.Instance.GetLocalDisplayUser().Username;
        tileback.File = (isOwn ? UserStateUtil.PublicData : user.PublicWriteData) is { } data
            ? TileSnapshot.Instance.GetCachedAvatarTileSprite(data.CurrentTileback)
            : null;
    }

    protected override void Wake()
    {
        if (IsMine)
        {
            ImageUploader.Instance.OnPlayerChangedProfilePicture += WhileAlive<PictureFile>(SetImageFromTexture);
            ImageUploader.Instance.OnPlayerDeletedProfilePicture += WhileAlive(Reset);
            ImageUploader.Instance.OnUploadFailed += WhileAlive(Refresh);
            GameEvents.Current.SettingsChanged += WhileAlive(Refresh);
            GameEvents.Current.DocumentsMerged += WhileAlive(Refresh);
            Brastel.Instance?.Get<UserMethods>()?.CorePlayerData.OnUpdated += WhileAlive<CorePlayerData?>(_ => Refresh());
        }
    }

    protected override void Enable() => Refresh();

    protected override void Paused(bool paused)
    {
        if (!paused && IsMine)
        {
            Refresh();
        }
    }

    private void ShowOrBlank(DisplayUser? user)
    {
        if (user == null)
        {
            SetToBlank();
        }
        else
        {
            TrySetProfileImageFromDisplayUser(user);
        }
    }
}
