using System.Diagnostics.CodeAnalysis;
using System.Text.RegularExpressions;

namespace KovCenterTool;

public static partial class StringExtension
{
    public const string Strong = "<color=#000000>";
    public const string EndOfStrong = "</color>";

    // A last part that repeats a group of letters would take seconds to refuse a long word.
    private const string EmailAddressRegex = @"^[a-zA-Z0-9_'+*$%\^&!\.\-]+@([a-zA-Z0-9\-]+\.)+[a-zA-Z0-9:]{2,}\z";

    private static readonly string[] Tags =
        ["<div", "<span", "<p", "<font", "<ol", "<li", "<em", "<img", "<h1", "<h2", "<h3", "<h4", "<h5", "<h6", "<a"];

    private static readonly (string Find, string Replacement)[] ToReplace =
    [
        ("<p>??</p>", ""), ("<br />", "\r\n"), ("<br>", "\r\n"), ("<p>", ""), ("</p>", "\r\n"),
        ("<ol>", ""), ("</ol>", ""), ("<li>", "• "), ("</li>", ""),
        ("<em>", Strong), ("</em>", EndOfStrong), ("<strong>", Strong), ("</strong>", EndOfStrong),
        ("<b>", Strong), ("</b>", EndOfStrong),
        ("<div>", ""), ("</div>", ""), ("<font>", ""), ("</font>", ""), ("<img>", ""), ("<span>", ""), ("</span>", ""),
        ("&nbsp;", ""), ("&amp;", "&"), ("&rsquo;", "'"), ("&ldquo;", "\""), ("&rdquo;", "\""),
        ("&ndash;", "-"), ("&mdash;", "-"), ("&gt;", ">"),
    ];

    public static bool IsNullOrEmpty([NotNullWhen(false)] this string? s) => string.IsNullOrEmpty(s);

    /// <summary>For a part of an address; a blank becomes "%20", which mail programs understand too.</summary>
    public static string Escape(this string s) => Uri.EscapeDataString(s);

    public static bool IsValidEmail(this string s) => EmailAddress().IsMatch(s);

    public static bool IsValidUri(this string s) => Kov.Core.Utils.StringExtensions.IsValidUri(s);

    public static string ApplyEventFormatting(this string s) => s.ToLowerInvariant().Replace(' ', '_').Replace("&", "and");

    /// <summary>An article as a text with marks. Tags that aren't known stay as they stand.</summary>
    public static string ConvertHtmlTags(this string s)
    {
        s = Tags.Aggregate(s, (text, tag) => Regex.Replace(text, tag + "[^>]*>", tag + ">", RegexOptions.NonBacktracking));
        return ToReplace.Aggregate(s, (text, pair) => text.Replace(pair.Find, pair.Replacement, StringComparison.Ordinal));
    }

    [GeneratedRegex(EmailAddressRegex)]
    private static partial Regex EmailAddress();
}
