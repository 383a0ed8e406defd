namespace MorlenConnector;

/// <summary>Asks where to post a new profile picture.</summary>
[API("user/imageUpload")]
public sealed class RequestUserImageUpload : Request<UserImageUpload>;

[API("user/imageUploadComplete")]
public sealed class RequestUserImageUploadComplete : Request<Response>;

/// <summary>The same for pictures of any kind.</summary>
public static class ImageUploadRequests
{
    [API("image/beginUpload")]
    public sealed class BeginUpload : Request<ImageUpload>;

    [API("image/completeUpload")]
    public sealed class CompleteUpload : Request<ImageLocation>
    {
        public ImageUpload? imageUpload { get; set; }
    }

    [API("image/listUploadedImages")]
    public sealed class ListUploadedImages : Request<ImageList>;
}
