namespace Kov.Core.AssetManager;

public enum FileType
{
    Any = 0,
    Images = 1,
    Texts = 2,
}

/// <summary>Where a cache lies, what it takes, and how many files it keeps.</summary>
public sealed record AssetManagerConfig(string Folder, FileType FileType = FileType.Images, byte MaxFiles = 30)
{
    public string AssetManagerPath => Path.Combine("Assets", Folder);
}
