/*
 * Wraps a version text and parses it only on use. Making one from text checks nothing; GetVersion,
 * ToString and the comparisons throw when the text is unusable. VersionParser does the parsing,
 * trying the whole text before the numbers at its start.
 */
using System.Text.Json.Serialization;
using System.Text.RegularExpressions;

namespace KovCenterTool;

/// <summary>A version as a setting writes it; words may follow its numbers.</summary>
[method: JsonConstructor]
public sealed record VersionConfig(string? version) : IComparable<VersionConfig>, IComparable<Version>
{
    public VersionConfig(Version parsed) : this(parsed.ToString())
    {
    }

    /// <summary>Fails with an <see cref="ArgumentException"/> when the text is none.</summary>
    public Version GetVersion() => version.IsNullOrEmpty()
        ? throw new ArgumentNullException(nameof(version), $"[VersionConfig] - {version} is null or empty and can not be parsed!")
        : new VersionParser(version).GetVersion();

    /// <summary>
    /// A null other sorts first, as Version.CompareTo gives 1 for null.
    /// </summary>
    public int CompareTo(VersionConfig? other) => CompareTo(other?.GetVersion());

    public int CompareTo(Version? other) => GetVersion().CompareTo(other);

    public override string ToString() => GetVersion().ToString();
}

public sealed class VersionParser(string text)
{
    /// <summary>
    /// Two to four numbers, as Version needs: "14.4 beta" gives 14.4, while "14" matches nothing
    /// and fails.
    /// </summary>
    public const string VersionRegexPattern = @"^\d+(\.\d+){1,3}";

    private readonly Version version =
        Version.TryParse(text, out var parsed) || Version.TryParse(Regex.Match(text, VersionRegexPattern).Value, out parsed)
            ? parsed
            : throw new ArgumentException($"'{text}' is no version.", nameof(text));

    public Version GetVersion() => version;
}
