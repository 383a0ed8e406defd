/*
 * Holds the id and the asset manager settings with which CrossPromoApi starts up.
 */
using Kov.Core.AssetManager;

namespace Kov.Core.CrossPromo;

public static class CrossPromoConfig
{
    public const string Id = "CrossPromo";
    public const FileType CacheFileType = FileType.Images;

    public static AssetManagerConfig AssetManagerConfig { get; } = new(Id, CacheFileType);
}
