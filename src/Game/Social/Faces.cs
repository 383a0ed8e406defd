namespace Global;

/// <summary>Finds a face for everybody.</summary>
internal static class Faces
{
    /// <summary>Animals that no shipped opponent has, so that nobody plays against a twin.</summary>
    private static readonly string[] ForPlayers =
    [
        "fox", "tiger-face", "dog-face", "monkey-face", "mouse-face", "hamster", "pig-face", "cow-face", "whale", "butterfly", "dragon-face",
    ];

    /// <summary>The player's, until they have chosen one.</summary>
    public static PictureFile Guest => PictureFile.Of("own/portrait-guest");

    /// <summary>Somebody's own portrait; who has none gets one that stays the same.</summary>
    public static void Show(this Portrait portrait, DisplayUser user)
    {
        var isMe = user.ImageSprite == null && user.ID == MatchController.getInstance().MyUserId;
        var url = portrait.Source = user.ImageURL;
        if (!string.IsNullOrEmpty(url) && RemoteImageCache.Instance.GetImage(url, Arrived, forceUpdate: false, isMe) is { } own)
        {
            portrait.File = own;
        }
        else if (isMe)
        {
            portrait.File = Guest;
        }
        else
        {
            portrait.Name = user.ImageSprite ?? ForPlayers[(int)((ulong)user.ID % (ulong)ForPlayers.Length)];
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
