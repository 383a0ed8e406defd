/// <summary>What the build server has written beside the game; a build without it has the number 0.</summary>
public sealed class BuildMetadata
{
    public const string AssetName = "BuildMetadata";

    private const string File = AssetName + ".json";

    public static BuildMetadata Instance { get; } = (Content.PathOf(File) == null ? null : Content.ReadJson<BuildMetadata>(File)) ?? new();

    public int JenkinsBuildNumber { get; init; }
}
