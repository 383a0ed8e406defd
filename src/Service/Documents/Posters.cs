namespace Service.Documents;

/// <summary>The pictures of the other games that campaigns promote. Games keep them by their folder's name.</summary>
public sealed class Posters(string folder)
{
    public async Task Show(HttpContext http)
    {
        // Only names that are found in the folder ever become paths.
        var asked = Path.Join(folder, $"{http.GetRouteValue("edition")}", $"{http.GetRouteValue("name")}");
        var known = Directory.Exists(folder) ? Directory.GetFiles(folder, "*.png", SearchOption.AllDirectories) : [];
        if (!known.Contains(asked))
        {
            http.Response.StatusCode = StatusCodes.Status404NotFound;
            return;
        }

        http.Response.ContentType = "image/png";
        await http.Response.Body.WriteAsync(await File.ReadAllBytesAsync(asked));
    }
}
