namespace BrastelApi;

public static class UriExtensions
{
    /// <summary>As they stand in the query, not decoded. The values of a key that comes twice are joined by commas.</summary>
    public static Dictionary<string, string> GetQueryParameters(this Uri uri) => uri.Query.TrimStart('?')
        .Split(['&', ';'], StringSplitOptions.RemoveEmptyEntries)
        .Select(piece => piece.Split('=', StringSplitOptions.RemoveEmptyEntries))
        .Where(parts => parts.Length > 0)
        .GroupBy(parts => parts[0], parts => string.Join('=', parts[1..]))
        .ToDictionary(same => same.Key, same => string.Join(',', same));
}
