namespace Service.Documents;

/// <summary>The few plain pages that the game opens in a browser, each in the asked language or else in English.</summary>
public sealed class Pages(string folder)
{
    public Task Show(HttpContext http) => Write(http, $"{http.GetRouteValue("name")}", $"{http.Request.Query["language"]}");

    public async Task Write(HttpContext http, string name, string asked)
    {
        // Only names that are found in the folder ever become paths.
        var known = Directory.Exists(folder) ? Directory.GetFiles(folder, "*.*.html").ToDictionary(file => Path.GetFileName(file)) : [];
        var language = new[] { asked, "en" }.FirstOrDefault(code => known.ContainsKey($"{name}.{code}.html"));
        if (language == null)
        {
            http.Response.StatusCode = StatusCodes.Status404NotFound;
            return;
        }

        var frame = await File.ReadAllTextAsync(Path.Combine(folder, "frame.html"));
        var page = await File.ReadAllTextAsync(known[$"{name}.{language}.html"]);
        http.Response.ContentType = "text/html; charset=utf-8";
        http.Response.Headers.ContentSecurityPolicy = "default-src 'none'; style-src 'unsafe-inline'";
        await http.Response.WriteAsync(frame.Replace("{language}", language).Replace("{page}", page));
    }
}
