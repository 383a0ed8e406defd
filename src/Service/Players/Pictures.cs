using System.Text;
using Base;
using Microsoft.AspNetCore.WebUtilities;
using Microsoft.Net.Http.Headers;
using MorlenConnector;
using Service.Http;
using Service.Store;

namespace Service.Players;

/// <summary>
/// Profile pictures. A client asks where to send one, posts it there as a form, and everybody fetches it from the same
/// address.
/// </summary>
public sealed class Pictures(Database database, World world)
{
    public const string Folder = "pictures/";

    private const string UploadField = "upload";
    private const int LargestSide = 1024;

    public void Map(Routes routes)
    {
        routes.Add<RequestUserImageUpload, UserImageUpload>(Expect);
        routes.Add<RequestUserImageUploadComplete, Response>((_, _) => new Response { status = CachedResponse.Fresh });
    }

    /// <summary>The picture behind an address, as far as this service gave that address to that player.</summary>
    public static string? Own(Tables tables, long playerId, string? address)
    {
        if (string.IsNullOrEmpty(address))
        {
            tables.Pictures.RemoveOthers(playerId, null);
            return null;
        }

        var id = address[(address.LastIndexOf('/') + 1)..];
        if (tables.Pictures.Owner(id) != playerId || !address.EndsWith($"/{Folder}{id}", StringComparison.Ordinal))
        {
            throw new Refused(ServerError.ENTITY_NOT_FOUND, "That picture wasn't uploaded here.");
        }

        tables.Pictures.RemoveOthers(playerId, id);
        return id;
    }

    public async Task<IResult> Upload(string id, HttpRequest request)
    {
        world.Enter();
        var form = await ReadForm(request);
        if (!form.TryGetValue("file", out var picture) || !Jpeg.IsSmall(picture, LargestSide))
        {
            return Results.BadRequest();
        }

        var uploadKey = Secrets.KeyOf(Encoding.UTF8.GetString(form.GetValueOrDefault(UploadField, [])));
        return database.Change(tables => tables.Pictures.Fill(id, uploadKey, picture)) ? Results.Ok() : Results.NotFound();
    }

    /// <summary>What lies at an address never changes: a new picture gets a new one.</summary>
    public IResult Download(string id) => database.Read(tables => tables.Pictures.Read(id)) is { } data
        ? Results.Bytes(data, "image/jpeg", entityTag: new EntityTagHeaderValue($"\"{id}\""))
        : Results.NotFound();

    /// <summary>The form's parts by their names. Clients send the picture with an empty file name, which the server's own reader takes for text.</summary>
    private static async Task<Dictionary<string, byte[]>> ReadForm(HttpRequest request)
    {
        var parts = new Dictionary<string, byte[]>();
        try
        {
            if (MediaTypeHeaderValue.TryParse(request.ContentType, out var type) && type.Boundary.HasValue)
            {
                var reader = new MultipartReader(HeaderUtilities.RemoveQuotes(type.Boundary).Value!, request.Body);
                while (await reader.ReadNextSectionAsync() is { } section)
                {
                    using var content = new MemoryStream();
                    await section.Body.CopyToAsync(content);
                    parts[HeaderUtilities.RemoveQuotes(section.GetContentDispositionHeader()?.Name ?? "").Value ?? ""] = content.ToArray();
                }
            }
        }
        catch (Exception e) when (e is IOException or InvalidDataException)
        {
            parts.Clear();
        }

        return parts;
    }

    private UserImageUpload Expect(RequestUserImageUpload request, Caller caller)
    {
        var id = Guid.NewGuid().ToString("N");
        var upload = Secrets.NewSession();
        database.Change(tables => tables.Pictures.Expect(id, caller.Id, Secrets.KeyOf(upload), Utils.GetEpochTimestamp()));
        return new UserImageUpload
        {
            status = CachedResponse.Fresh,
            uploadId = id,
            url = $"{caller.Address}{Folder}{id}",
            postParameters = [new KeyValue(UploadField, upload)],
        };
    }
}
