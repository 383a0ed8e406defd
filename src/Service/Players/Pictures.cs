using System.Text;
using Microsoft.AspNetCore.WebUtilities;
using Microsoft.Net.Http.Headers;
using MorlenConnector;
using Service.Http;
using Service.Store;

namespace Service.Players;

/// <summary>
/// Pictures that players upload. A client asks where to send one, posts it there as a form, and everybody fetches it from
/// the same address.
/// </summary>
public sealed class Pictures(Database database, Budgets budgets)
{
    public const string Folder = "pictures/";

    private const string UploadField = "upload";

    /// <summary>As the standard for forms has it, and two quotation marks.</summary>
    private const int LongestBoundary = 70 + 2;

    /// <summary>The kinds: a player shows one portrait, and may have some other pictures.</summary>
    private const string Portrait = "portrait-";
    private const string Image = "image-";

    public void Map(Routes routes)
    {
        routes.Add<RequestUserImageUpload, UserImageUpload>(BeginPortrait);
        routes.Add<RequestUserImageUploadComplete, Response>((_, _) => new Response { status = CachedResponse.Fresh });
        routes.Add<ImageUploadRequests.BeginUpload, ImageUpload>(BeginImage);
        routes.Add<ImageUploadRequests.CompleteUpload, ImageLocation>(CompleteImage);
        routes.Add<ImageUploadRequests.ListUploadedImages, ImageList>(ListImages);
    }

    /// <summary>The portrait behind an address, as far as this service gave that address to that player.</summary>
    public static string? Choose(Tables tables, long playerId, string? address)
    {
        var id = string.IsNullOrEmpty(address) ? null : address[(address.LastIndexOf('/') + 1)..];
        if (id != null && !(tables.Pictures.Has(playerId, id) && address!.EndsWith($"/{Folder}{id}", StringComparison.Ordinal)))
        {
            throw Refused.NotFound("That picture wasn't uploaded here.");
        }

        tables.Pictures.RemoveOld(playerId, Portrait, 0, kept: id);
        return id;
    }

    /// <summary>Only who has asked for a place knows its name: strangers can't make the service hold what they send.</summary>
    public async Task<IResult> Upload(string id, HttpRequest request)
    {
        if (!database.Read(tables => tables.Pictures.IsAwaited(id)))
        {
            return Results.NotFound();
        }

        Gate.Expect(request.HttpContext, Limits.PictureForm);
        var form = await ReadForm(request);
        if (!form.TryGetValue("file", out var picture) || !Jpeg.IsSmall(picture, UserImageUpload.LargestSide))
        {
            return Results.BadRequest();
        }

        var uploadKey = Secrets.KeyOf(Encoding.UTF8.GetString(form.GetValueOrDefault(UploadField, [])));
        var isTaken = false;
        var hadTurn = await budgets.InTurn(
            $"{Gate.OriginOf(request.HttpContext)} {Folder}",
            Gate.OriginOf(request.HttpContext),
            Limits.Work,
            async _ => isTaken = await database.Change(tables => tables.Pictures.Fill(id, uploadKey, picture)),
            request.HttpContext.RequestAborted);
        return !hadTurn ? Results.StatusCode(StatusCodes.Status429TooManyRequests) : isTaken ? Results.Ok() : Results.NotFound();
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
            if (MediaTypeHeaderValue.TryParse(request.ContentType, out var type) && type.Boundary is { HasValue: true, Length: <= LongestBoundary })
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

    private async Task<UserImageUpload> BeginPortrait(RequestUserImageUpload request, Caller caller)
    {
        var (id, form) = await Begin(caller, Portrait, 0);
        return new UserImageUpload { status = CachedResponse.Fresh, uploadId = id, url = AddressOf(id, caller), postParameters = form };
    }

    private async Task<ImageUpload> BeginImage(ImageUploadRequests.BeginUpload request, Caller caller)
    {
        var (id, form) = await Begin(caller, Image, Limits.Images - 1);
        return new ImageUpload { status = CachedResponse.Fresh, imageId = id, url = AddressOf(id, caller), postParameters = form };
    }

    private ImageLocation CompleteImage(ImageUploadRequests.CompleteUpload request, Caller caller)
    {
        var id = request.imageUpload?.imageId ?? "";
        return database.Read(tables => tables.Pictures.Has(caller.Id, id))
            ? new ImageLocation { status = CachedResponse.Fresh, imageId = id, url = AddressOf(id, caller) }
            : throw Refused.NotFound("That picture wasn't uploaded here.");
    }

    private ImageList ListImages(ImageUploadRequests.ListUploadedImages request, Caller caller) => new()
    {
        status = CachedResponse.Fresh,
        imageLocation = database.Read(tables => tables.Pictures.Of(caller.Id, Image))
            .ConvertAll(id => new ImageLocation { imageId = id, url = AddressOf(id, caller) }),
    };

    /// <summary>Makes room for one more, so that nobody fills the disk: the oldest go, but for the portrait in use.</summary>
    private async Task<(string Id, List<KeyValue> Form)> Begin(Caller caller, string kind, int kept)
    {
        var id = kind + Guid.NewGuid().ToString("N");
        var upload = Secrets.NewSession();
        await database.Change(tables =>
        {
            tables.Pictures.RemoveOld(caller.Id, kind, kept, tables.Players.Find(caller.Id)!.PictureId);
            tables.Pictures.Expect(id, caller.Id, Secrets.KeyOf(upload), Utils.GetEpochTimestamp());
        });
        return (id, [new KeyValue(UploadField, upload)]);
    }

    private static string AddressOf(string id, Caller caller) => $"{caller.Address}{Folder}{id}";
}
