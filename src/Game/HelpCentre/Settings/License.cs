using System.Text;
using System.Text.RegularExpressions;

namespace KovCenterTool;

/// <param name="LicenseFile">A shipped text.</param>
public readonly partial record struct License(string Name, string LicenseFile)
{
    /// <summary>Below its name, in paragraphs that break where the screen ends.</summary>
    public string Read()
    {
        var text = Encoding.UTF8.GetString(Content.Read(LicenseFile) ?? []).ReplaceLineEndings("\n").Trim();
        return $"<b>{Name}</b>\n{Text.AsTyped(BreakInParagraph().Replace(text, " "))}";
    }

    [GeneratedRegex(@"(?<=\S)[ \t]*\n[ \t]*(?=[^\s*•-])")]
    private static partial Regex BreakInParagraph();
}
