using Engine;
using Game.Widgets;
using Global;
using SkiaSharp;

namespace Journeys;

/// <summary>Players' pictures.</summary>
public static class Looks
{
    public static void TakePortrait(this Player player, string name)
    {
        player.Until("the player is logged in", () => MatchController.getInstance().Initialized);
        ImageUploader.Instance.UploadTextureDirectly(Portrait.AsPicture(name));
        player.Until("the picture has arrived", () => ImageUploader.StoredAddress != "");
    }

    /// <summary>Whether the portrait in that object shows this picture, as nearly as a photo's file keeps it.</summary>
    public static bool Shows(this SceneObject? place, PictureFile picture) =>
        place?.Find<Portrait>()?.File is { } shown && Glance(shown).Zip(Glance(picture), (one, other) => Math.Abs(one - other)).Average() < 4;

    private static byte[] Glance(PictureFile picture)
    {
        using var pixels = SKBitmap.Decode(picture.Cut(256, 256).Cut(16, 16).ToJpeg(100));
        return pixels.Bytes;
    }
}
