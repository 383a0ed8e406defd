using System.Globalization;
using System.Net;
using System.Text.RegularExpressions;
using Service.Files;

namespace Service.Help;

/// <param name="Picture">One of those that the game knows, or none.</param>
public sealed record HelpCategory(long Id, string Name, List<HelpSection> Sections, string? Picture = null);

public sealed record HelpSection(long Id, string Name, List<HelpArticle> Articles);

/// <param name="Body">HTML, in pieces: the game shows p, ol, li, b, strong, em and br, and any other tag as it stands.</param>
/// <param name="Keywords">What else people call it when they search.</param>
public sealed record HelpArticle(long Id, string Title, List<string> Body, string Keywords = "");

/// <summary>The help centre's articles in one language.</summary>
public sealed partial class Handbook(List<HelpCategory> categories)
{
    private const int ShortestWord = 2;
    private const int MostWords = 12;
    private const int WeightOfATitle = 5;

    public List<HelpCategory> Categories => categories;

    public IEnumerable<HelpSection> Sections => categories.SelectMany(category => category.Sections);

    public static Handbook Read(string text)
    {
        var book = new Handbook(ContentJson.Read<List<HelpCategory>>(text));
        var names = book.Categories.Select(category => (category.Id, category.Name))
            .Concat(book.Sections.Select(section => (section.Id, section.Name)));
        return names.GroupBy(entry => entry.Id).FirstOrDefault(same => same.Key <= 0 || same.Count() > 1) is { } bad
            ? throw ContentJson.Bad(text, bad.Last().Name, "It needs an id of its own, above 0.")
            : book;
    }

    /// <summary>Those that hold the most of the words, the best first. A word that is in a title counts more.</summary>
    public IEnumerable<(HelpSection Section, HelpArticle Article)> Search(string query)
    {
        var words = Word().Matches(query).Select(word => word.Value).Where(word => word.Length >= ShortestWord).Take(MostWords).ToList();
        var found = (
            from section in Sections
            from article in section.Articles
            let heading = $"{article.Title} {article.Keywords}"
            let body = WebUtility.HtmlDecode(Tag().Replace(string.Concat(article.Body), " "))
            let weights = words.ConvertAll(word => Holds(heading, word) ? WeightOfATitle : Holds(body, word) ? 1 : 0)
            orderby weights.Sum() descending
            select (Section: section, Article: article, Words: weights.Count(weight => weight > 0))).ToList();
        var most = Math.Max(1, found.Select(entry => entry.Words).DefaultIfEmpty().Max());
        return found.Where(entry => entry.Words == most).Select(entry => (entry.Section, entry.Article));
    }

    /// <summary>Two letters are a part of nearly any text, so they count only as a word.</summary>
    private static bool Holds(string text, string word) => word.Length == ShortestWord
        ? Regex.IsMatch(text, $@"\b{Regex.Escape(word)}\b", RegexOptions.IgnoreCase)
        : CultureInfo.InvariantCulture.CompareInfo.IndexOf(text, word, CompareOptions.IgnoreCase | CompareOptions.IgnoreNonSpace) >= 0;

    [GeneratedRegex(@"\w+")]
    private static partial Regex Word();

    [GeneratedRegex("<[^>]*>")]
    private static partial Regex Tag();
}
