using Base;
using SkiaSharp;
using Svg.Skia;

namespace Engine;

/// <summary>Makes pictures from the bytes of files.</summary>
internal static class PictureReader
{
    /// <summary>Null and a line in the log with the name when the file can't be read.</summary>
    public static PictureFile? Read(byte[] file, string name)
    {
        var reason = "";
        try
        {
            if ((name.EndsWith(".svg", StringComparison.Ordinal) ? ReadDrawing(file) : ReadPixels(file)) is { } picture)
            {
                return picture;
            }
        }
        catch (Exception error) when (error is not OutOfMemoryException)
        {
            reason = " " + error.Message;
        }

        Log.Error($"[Picture] Can't read the picture '{name}'.{reason}");
        return null;
    }

    private static PictureFile? ReadDrawing(byte[] file)
    {
        using var reader = new SKSvg();
        using var stream = new MemoryStream(file);
        if (reader.Load(stream) is not { CullRect: { IsEmpty: false } bounds })
        {
            return null;
        }

        // The reader's own drawing would keep the whole parsed document alive, some 250 KB of it.
        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(SKRect.Create(bounds.Size));
        canvas.Translate(-bounds.Left, -bounds.Top);
        LargeGradients.Draw(canvas, reader);
        var drawing = recorder.EndRecording();
        return new PictureFile(bounds.Size, canvas => canvas.DrawPicture(drawing));
    }

    /// <param name="largestSide">Of the file's own size: reading a giant smaller than it is can take as long as all of it.</param>
    public static PictureFile? ReadPixels(byte[] file, int largestSide = int.MaxValue)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        if (codec == null || Math.Max(codec.Info.Width, codec.Info.Height) > largestSide)
        {
            return null;
        }

        // Photos can be read smaller than they are.
        var size = codec.GetScaledDimensions(Math.Min(1, PictureFile.LargestSide / (float)Math.Max(codec.Info.Width, codec.Info.Height)));
        if (size.Width > PictureFile.LargestSide * 2 || size.Height > PictureFile.LargestSide * 2)
        {
            return null;
        }

        var info = new SKImageInfo(size.Width, size.Height);
        using var bitmap = new SKBitmap(info);
        if (codec.GetPixels(info, bitmap.GetPixels()) != SKCodecResult.Success)
        {
            return null;
        }

        bitmap.SetImmutable();
        return new PictureFile(Upright(SKImage.FromBitmap(bitmap), codec.EncodedOrigin));
    }

    /// <summary>Cameras save pictures as they are held, and say how to turn them.</summary>
    private static SKImage Upright(SKImage image, SKEncodedOrigin origin)
    {
        var (degrees, isMirrored) = origin switch
        {
            SKEncodedOrigin.TopRight => (0, true),
            SKEncodedOrigin.BottomRight => (180, false),
            SKEncodedOrigin.BottomLeft => (180, true),
            SKEncodedOrigin.LeftTop => (90, true),
            SKEncodedOrigin.RightTop => (90, false),
            SKEncodedOrigin.RightBottom => (270, true),
            SKEncodedOrigin.LeftBottom => (270, false),
            _ => (0, false),
        };
        if (degrees == 0 && !isMirrored)
        {
            return image;
        }

        var (width, height) = degrees % 180 == 0 ? (image.Width, image.Height) : (image.Height, image.Width);
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        surface.Canvas.Translate(width / 2f, height / 2f);
        surface.Canvas.Scale(isMirrored ? -1 : 1, 1);
        surface.Canvas.RotateDegrees(degrees);
        surface.Canvas.DrawImage(image, -image.Width / 2f, -image.Height / 2f, SKSamplingOptions.Default);
        image.Dispose();
        return surface.Snapshot();
    }
}
