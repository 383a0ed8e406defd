/*
 * Answers four GET routes with JSON lists from the handbooks, one ContentFile for each language. A
 * handler picks the book with BookFor, finds the category or section whose id is in the route, and
 * leaves the response to Answer. Search goes through all articles of a book, so it first takes a
 * turn in Budgets.
 */
using Service.Files;
using Service.Http;

namespace Service.Help;

/// <summary>Hands out the help centre's articles to whoever asks, in their language or else in English.</summary>
public sealed class Articles(string folder, string lastGoodFolder, Budgets budgets)
{
    private const string Root = Gate.Root + "v2/help_center/";
    private const string English = "en-us";

    /// <summary>
    /// The folder is listed once, when this object is made: later edits of a listed file are seen
    /// through ContentFile, but a new language needs a restart. The file name is the key, so
    /// en-us.json serves "en-us". Without the folder there are no books.
    /// </summary>
    private readonly Dictionary<string, ContentFile<Handbook>> books =
        (Directory.Exists(folder) ? Directory.GetFiles(folder, "*.json") : []).ToDictionary(
            file => Path.GetFileNameWithoutExtension(file),
            file => new ContentFile<Handbook>(file, lastGoodFolder, Handbook.Read, () => new Handbook([])));

    public void Map(WebApplication app)
    {
        app.MapGet(Root + "{culture}/categories.json", ListCategories);
        app.MapGet(Root + "{culture}/categories/{id}/sections.json", ListSections);
        app.MapGet(Root + "{culture}/sections/{id}/articles.json", ListArticles);
        app.MapGet(Root + "articles/search.json", Search);
    }

    /// <summary>
    /// Compared as text, so an id that isn't a number matches nothing and ends in a 404 instead of
    /// a parsing error.
    /// </summary>
    private static bool IsAsked(HttpContext http, long id) => $"{http.GetRouteValue("id")}" == $"{id}";

    private static object Describe(HelpSection section, HelpArticle article) =>
        new { id = article.Id, section_id = section.Id, name = article.Title, title = article.Title, body = string.Concat(article.Body) };

    /// <param name="entries">Null where what was asked for doesn't exist.</param>
    private static Task Answer(HttpContext http, string name, IEnumerable<object>? entries)
    {
        // An empty list is still an answer, with a count of 0; only null makes a 404.
        if (entries?.ToList() is not { } list)
        {
            http.Response.StatusCode = StatusCodes.Status404NotFound;
            return Task.CompletedTask;
        }

        return http.Response.WriteAsJsonAsync(new Dictionary<string, object> { [name] = list, ["count"] = list.Count });
    }

    /// <summary>
    /// The search route has no culture, so the locale in its query counts there. An unknown
    /// language falls back to English, and without an English book to an empty one.
    /// </summary>
    private Handbook BookFor(HttpContext http) =>
        (books.GetValueOrDefault($"{http.GetRouteValue("culture") ?? http.Request.Query["locale"]}") ?? books.GetValueOrDefault(English))
        ?.Current ?? new Handbook([]);

    private Task ListCategories(HttpContext http) => Answer(
        http,
        "categories",
        BookFor(http).Categories.Select(category => new { id = category.Id, name = category.Name, picture = category.Picture }));

    private Task ListSections(HttpContext http)
    {
        var category = BookFor(http).Categories.Find(category => IsAsked(http, category.Id));
        return Answer(http, "sections", category?.Sections.Select(section => new { id = section.Id, category_id = category.Id, name = section.Name }));
    }

    private Task ListArticles(HttpContext http)
    {
        var section = BookFor(http).Sections.FirstOrDefault(section => IsAsked(http, section.Id));
        return Answer(http, "articles", section?.Articles.Select(article => Describe(section, article)));
    }

    /// <summary>Reads all articles, and anybody may ask for it.</summary>
    private async Task Search(HttpContext http)
    {
        var origin = Gate.OriginOf(http);
        // The searches from one origin share one client name, so they run one after another.
        var hadTurn = await budgets.InTurn(
            $"{origin} {Root}",
            origin,
            Limits.Work,
            async bill =>
            {
                // Set before the work, because Budgets charges the bill even when the search or
                // the writing of its answer fails.
                bill.Requests = Limits.CostOfASearch;
                var found = BookFor(http).Search($"{http.Request.Query["query"]}");
                await Answer(http, "results", found.Select(entry => Describe(entry.Section, entry.Article)));
            },
            http.RequestAborted);
        if (!hadTurn)
        {
            http.Response.StatusCode = StatusCodes.Status429TooManyRequests;
        }
    }
}
