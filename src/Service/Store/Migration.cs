namespace Service.Store;

/// <summary>
/// One step in the growth of the store: a numbered file in the folder "Migrations". A step that has been released never
/// changes; the next one alters what it made.
/// </summary>
public sealed record Migration(string Name, string Sql)
{
    private const string Folder = "Migrations/";

    /// <summary>In the order of their numbers.</summary>
    public static IReadOnlyList<Migration> All { get; } =
    [
        .. typeof(Migration).Assembly.GetManifestResourceNames()
            .Where(resource => resource.StartsWith(Folder, StringComparison.Ordinal))
            .Order(StringComparer.Ordinal)
            .Select(Read),
    ];

    private static Migration Read(string resource)
    {
        using var file = new StreamReader(typeof(Migration).Assembly.GetManifestResourceStream(resource)!);
        return new Migration(Path.GetFileNameWithoutExtension(resource), file.ReadToEnd());
    }
}
