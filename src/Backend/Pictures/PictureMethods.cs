/*
 * Moves picture files over plain HTTP and reports each finished transfer through a promise. An
 * upload takes three steps: Expect asks the service for a place, Post sends the file there, and
 * Complete tells the service after a 200 answer. A download is a single GET whose status becomes a
 * result. Both put their HTTP response into the transfers list through WhenDone, and Update has to
 * be called regularly, because only there are finished responses noticed and their promises
 * resolved.
 */
using System.Net.Http.Headers;
using Base;
using MorlenConnector;
using static BrastelApi.UserImageGetResult;

namespace BrastelApi;

/// <summary>Brings profile pictures to the service and back. They travel as plain files, not as messages.</summary>
public sealed class PictureMethods : BrastelMethods<PictureRequests>
{
    private readonly List<(HttpResponse Response, Promise<HttpResponse> Done)> transfers = [];

    public bool IsTransferring => transfers.Count > 0;

    public override void Update()
    {
        // Goes backwards so that removing an entry does not shift those still to be checked.
        for (var i = transfers.Count - 1; i >= 0; i--)
        {
            if (transfers[i] is { Response.Done: true } transfer)
            {
                // Removed before the promise is resolved, so a handler that looks at
                // IsTransferring no longer counts this transfer, and one that starts another only
                // adds to the end.
                transfers.RemoveAt(i);
                // The response is disposed as soon as Resolve returns, so handlers must have taken
                // what they need from it by then.
                using (transfer.Response)
                {
                    transfer.Done.Resolve(transfer.Response);
                }
            }
        }
    }

    /// <summary>The promise brings the picture's address, which then goes into the account as "applicationAvatarUrl".</summary>
    public Promise<string> Upload(byte[] jpeg) =>
        Requests.Expect().Then(place => WhenDone(Post(place, jpeg)).Then(response =>
            response is { Error: false, Status: 200 }
                ? Requests.Complete().Select(_ => place.url!)
                : Promise<string>.Rejected(new IOException($"The picture was not taken: {response.ErrorMessage ?? response.Status.ToString()}"))));

    /// <param name="cacheKey">Of the copy that the caller holds, if any.</param>
    public Promise<UserImageGetResult> Download(string url, string? cacheKey = null)
    {
        var headers = new Dictionary<string, string>();
        if (cacheKey != null)
        {
            // If the picture still has this ETag, the service can answer 304 without a body; the
            // result is then NOT_MODIFIED and the caller goes on using its own copy.
            headers["If-None-Match"] = cacheKey;
        }

        // A transport error is checked before any status.
        return WhenDone(QueueExecutor.Executor.Get(url, headers)).Select(response => response switch
        {
            { Error: true } => new UserImageGetResult(ResultStatus.ERROR, ErrorMessage: "request object had an error: " + response.ErrorMessage),
            { Status: 200 } => new UserImageGetResult(ResultStatus.FOUND, response.Body, response.GetHeader("ETag")),
            { Status: 304 } => new UserImageGetResult(ResultStatus.NOT_MODIFIED, CacheKey: response.GetHeader("ETag")),
            { Status: 404 } => new UserImageGetResult(ResultStatus.NOT_FOUND, ErrorMessage: "status code 404 returned"),
            _ => new UserImageGetResult(ResultStatus.ERROR, ErrorMessage: $"status code {response.Status} returned"),
        });
    }

    /// <summary>
    /// Builds the form in memory: first the parameters that the service gave with the place, then
    /// the picture as the field "file".
    /// </summary>
    private HttpResponse Post(UserImageUpload place, byte[] jpeg)
    {
        using var form = new MultipartFormDataContent();
        foreach (var parameter in place.postParameters ?? [])
        {
            form.Add(new StringContent(parameter.value ?? ""), parameter.key!);
        }

        var picture = new ByteArrayContent(jpeg);
        picture.Headers.ContentType = new MediaTypeHeaderValue("image/jpeg");
        // Set by hand to give the field its quoted name and an empty file name; the form keeps a
        // disposition that is already there.
        picture.Headers.ContentDisposition = new ContentDispositionHeaderValue("form-data") { Name = "\"file\"", FileName = "\"\"" };
        form.Add(picture);

        using var body = new MemoryStream();
        form.CopyTo(body, null, CancellationToken.None);
        // The content type must come from this same form, as it carries the boundary that
        // separates the parts in the body.
        return QueueExecutor.Executor.Request(
            place.url!, body.ToArray(), new Dictionary<string, string> { ["Content-Type"] = form.Headers.ContentType!.ToString() });
    }

    /// <summary>
    /// A failed transfer also resolves this promise, so callers have to look at Error and Status
    /// themselves.
    /// </summary>
    private Promise<HttpResponse> WhenDone(HttpResponse response)
    {
        var done = new Promise<HttpResponse>();
        transfers.Add((response, done));
        return done;
    }
}

public sealed class PictureRequests(QueueExecutor queueExecutor, Utils utils) : BrastelRequests(queueExecutor, utils)
{
    /// <summary>Asks where to put a new picture.</summary>
    public Promise<UserImageUpload> Expect() => Send(new RequestUserImageUpload());

    public Promise<Response> Complete() => Send(new RequestUserImageUploadComplete());
}
