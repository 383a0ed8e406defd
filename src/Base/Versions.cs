namespace Base;

public static class Versions
{
    /// <summary>Of this very program, whatever a test lets it pass for.</summary>
    public static Version Built { get; } = typeof(Versions).Assembly.GetName().Version!;

    public static Version Running => Read(App.Current.Version)!;

    /// <summary>With all four numbers, so that 2.5 is the same as 2.5.0. Null for what is no version.</summary>
    public static Version? Read(string? text) => Version.TryParse(text?.Contains('.') == false ? text + ".0" : text, out var version)
        ? new Version(version.Major, version.Minor, Math.Max(0, version.Build), Math.Max(0, version.Revision))
        : null;
}
