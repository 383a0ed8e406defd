/*
 * Turns requests for categories, sections, articles and searches into futures. Each public method
 * builds a cache key and an address and hands them to Get, which answers from the cache or starts
 * ProcessRequest on the dispatcher. That routine waits for the reply, reads its JSON and settles
 * the future. Keys carry the language, so a change of language leads to new requests, and only
 * successful replies are stored.
 */
using System.Text.Json;
using BrastelApi;
using MorlenConnector;

namespace KovCenterTool;

/// <summary>Fetches the help centre's articles in its language, each reply once a run.</summary>
public sealed class RequestManager
{
    /// <summary>
    /// A null for a property that isn't nullable raises a JsonException, so such a reply fails in
    /// Read and no null body reaches the conversion.
    /// </summary>
    private static readonly JsonSerializerOptions Json = new() { RespectNullableAnnotations = true };

    private readonly MemoryPersistence cache = new();

    public static RequestManager Instance => World.Current.Get<RequestManager>();

    private static Language Language => Localisation.GetCurrentLanguage();

    private static string BaseAddress => KovCenterSettings.GetHelpDeskApiUrl();

    public IFuture<GetCategoriesResponse> GetCategories() =>
        Get<GetCategoriesResponse>("categories", $"Categories{Language}", BaseAddress + "categories.json");

    public IFuture<GetSectionsResponse> GetSections(long categoryId) =>
        Get<GetSectionsResponse>("sections", $"Sections{categoryId}{Language}", $"{BaseAddress}categories/{categoryId}/sections.json");

    public IFuture<GetArticlesResponse> GetArticles(long sectionId) => Get<GetArticlesResponse>(
        "articles", $"Articles{sectionId}{Language}", $"{BaseAddress}sections/{sectionId}/articles.json", reply => reply.articles);

    public IFuture<SearchArticlesResponse> SearchArticles(string query)
    {
        var culture = Localisation.GetCurrentCultureName();
        // Searching has no culture in its path, so the culture and the one character after it are
        // cut from the end of the base address. For "en-us" that is six characters. The base
        // address must therefore end in the current culture.
        var address = $"{BaseAddress[..^(culture.Length + 1)]}articles/search.json?query={query.Escape()}&locale={culture}";
        return Get<SearchArticlesResponse>("articles", $"SearchArticles{query}{Language}", address, reply => reply.results);
    }

    private static IEnumerable<Wait?> ProcessRequest<T>(string address, Future<T> future)
    {
        Say($"Requesting <color='#ff9900'>{address}</color>");
        // Stays open over the wait, and is disposed when the routine ends.
        using var answer = Brastel.Instance!.QueueExecutor.Executor.Get(address, new Dictionary<string, string>());
        yield return Wait.Until(() => answer.Done);
        // The transport's own message goes first; without one, any status but 200 counts as a
        // failure.
        var failure = answer.ErrorMessage ?? (answer.Status == 200 ? null : $"HTTP {answer.Status}");
        if (failure == null && Read<T>(answer.Body) is { } reply)
        {
            future.Assign(reply);
        }
        else
        {
            future.Fail(new IOException("Error requesting data - " + (failure ?? "the reply can't be read")));
        }
    }

    private static T? Read<T>(byte[] body)
    {
        try
        {
            return JsonSerializer.Deserialize<T>(body, Json);
        }
        catch (JsonException)
        {
            return default;
        }
    }

    private static void Say(string line) => KovLogger.Log(line, nameof(RequestManager));

    /// <summary>
    /// Callers that ask for the same key before the first reply has come each send a request, as
    /// the cache is filled only on success.
    /// </summary>
    private Future<T> Get<T>(string kind, string key, string address, Func<T, ArticleModel[]>? articlesOf = null) where T : class
    {
        var future = new Future<T>();
        if (cache.Get<T>(key) is { } known)
        {
            Say($"Using <color='#55FF00'>cached</color> {kind} content from key: <color='#ff9900'>{key}</color>");
            future.Assign(known);
            return future;
        }

        Say($"Requesting {kind} content, will store on key: <color='#ff9900'>{key}</color>");
        // Registered before the future is handed out, so it runs ahead of the caller's callbacks,
        // and they see converted bodies. The cache keeps the converted reply, so a later hit isn't
        // converted again.
        future.OnSuccess(reply =>
        {
            Array.ForEach(articlesOf?.Invoke(reply.Value) ?? [], article => article.body = article.body.ConvertHtmlTags());
            cache.Put(key, reply.Value);
        });
        Dispatcher.Run(ProcessRequest(address, future));
        return future;
    }
}
