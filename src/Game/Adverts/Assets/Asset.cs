namespace Kov.Core.AssetManager;

public enum AssetType
{
    Undefined = 0,
    Image = 1,
    Text = 2,
}

public enum AssetStatus
{
    Undefined = 0,
    Downloading = 1,
    Ready = 2,
    Error = 3,
}

/// <summary>A file somewhere on the net, and how far it has come.</summary>
public class Asset(AssetType type, string url, string? fileExtension)
{
    public AssetType Type => type;

    public string Url => url;

    public string? FileExtension => fileExtension;

    /// <summary>After a download, what goes to the disk.</summary>
    public byte[]? Bytes { get; set; }

    public AssetStatus Status { get; set; }

    public string? ErrorMessage { get; set; }

    /// <summary>Resolves when it is ready, for those who asked while it was on its way.</summary>
    public Promise Arrival { get; } = new();
}

public sealed class ImageAsset(AssetType type, string url, string fileExtension) : Asset(type, url, fileExtension)
{
    public PictureFile? Texture { get; set; }
}

public sealed class TextAsset(AssetType type, string url, string fileExtension) : Asset(type, url, fileExtension)
{
    public string? Text { get; set; }
}

public sealed class AssetManagerException(string message) : Exception(message);
