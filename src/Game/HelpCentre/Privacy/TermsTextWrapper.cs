using System.Net;
using System.Text;
using System.Text.RegularExpressions;

namespace KovCenterTool;

/// <summary>The terms themselves. Those that ship with the game are there at once, and give way to the service's own.</summary>
public sealed partial class TermsTextWrapper : ReadingWrapper
{
    private const string Shipped = $"service/{ServicePages.Folder}{ServicePages.Terms}";

    public void Show(Uri page)
    {
        if (!Object.Active)
        {
            Open(QVKovCenter.PlayerLanguage);
        }

        var own = $"{Shipped}.{Texts.Current.Language}.html";
        Read(Content.Read(Content.PathOf(own) == null ? $"{Shipped}.en.html" : own));
        ServicePages.Fetch(page, WhileAlive<byte[]?>(Read));
    }

    protected override void Enable()
    {
        base.Enable();
        Sheet.Title.Localise("terms_of_service");
    }

    private static SceneObject MakeRow(Match part)
    {
        var words = WebUtility.HtmlDecode(Unknown().Replace(part.Groups["words"].Value.ReplaceLineEndings(" "), ""));
        return part.Groups["kind"].Value switch
        {
            "h2" => ReadingLook.Heading(words),
            "li" => ReadingLook.Point(words),
            _ => ReadingLook.Paragraph(words),
        };
    }

    private void Read(byte[]? page)
    {
        if (page != null)
        {
            Sheet.Text.Show(Parts().Matches(Encoding.UTF8.GetString(page)), MakeRow);
        }
    }

    [GeneratedRegex("<(?<kind>h2|p|li)>(?<words>.*?)</\\k<kind>>", RegexOptions.Singleline)]
    private static partial Regex Parts();

    /// <summary>Tags that no text of the game knows, and the indent of a line.</summary>
    [GeneratedRegex("<(?!/?b>)[^>]*>|(?<= ) +")]
    private static partial Regex Unknown();
}
