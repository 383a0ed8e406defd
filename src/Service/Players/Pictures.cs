using MorlenConnector;
using Base;
using Microsoft.Net.Http.Headers;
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
        if (!request.HasFormContentType)
        {
            return Results.BadRequest();
        }

        var form = await request.ReadFormAsync();
        if (form.Files.GetFile("file") is not { } file)
        {
            return Results.BadRequest();
        }

        using var picture = new MemoryStream();
        await file.CopyToAsync(picture);
        var data = picture.ToArray();
        if (!Jpeg.IsSmall(data, LargestSide))
        {
            return Results.BadRequest();
        }

        var uploadKey = Secrets.KeyOf(form[UploadField].ToString());
        return database.Change(tables => tables.Pictures.Fill(id, uploadKey, data)) ? Results.Ok() : Results.NotFound();
    }

    /// <summary>What lies at an address never changes: a new picture gets a new one.</summary>
    public IResult Download(string id) => database.Read(tables => tables.Pictures.Read(id)) is { } data
        ? Results.Bytes(data, "image/jpeg", entityTag: new EntityTagHeaderValue($"\"{id}\""))
        : Results.NotFound();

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
