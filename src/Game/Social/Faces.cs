namespace Global;

/// <summary>Finds a face for everybody. A person has the same one on their own screen as on everybody else's.</summary>
internal static class Faces
{
    /// <summary>Of whoever has no picture, or one that can't be had.</summary>
    public static PictureFile Guest => PictureFile.Of("own/portrait-guest");

    public static void Show(this Portrait portrait, DisplayUser user)
    {
        var isMe = user.ImageSprite == null && user.ID == MatchController.getInstance().MyUserId;
        var url = portrait.Source = user.ImageURL;
        var own = isMe ? ImageUploader.Instance.GetImage(Arrived)
            : string.IsNullOrEmpty(url) ? null
            : RemoteImageCache.Instance.GetImage(url, Arrived);
        if (own != null)
        {
            portrait.File = own;
        }
        else if (user.ImageSprite is { } shipped)
        {
            portrait.Name = shipped;
        }
        else
        {
            portrait.File = Guest;
        }

        void Arrived(PictureFile picture)
        {
            if (portrait.Alive() && portrait.Source == url)
            {
                portrait.File = picture;
            }
        }
    }
}
