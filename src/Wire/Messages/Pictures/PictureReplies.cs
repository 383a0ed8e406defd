namespace MorlenConnector;

public sealed class UserImageUpload : Response
{
    /// <summary>Of a picture that the service takes and games show, in pixels.</summary>
    public const int LargestSide = 1024;

    public string? uploadId { get; set; }

    /// <summary>Where to post the picture.</summary>
    public string? url { get; set; }

    /// <summary>Fields of the form that go with it.</summary>
    public List<KeyValue>? postParameters { get; set; }
}

public sealed class ImageUpload : Response
{
    public string? url { get; set; }

    public string? imageId { get; set; }

    public List<KeyValue>? postParameters { get; set; }
}

public sealed class ImageLocation : Response
{
    public string? imageId { get; set; }

    public string? url { get; set; }
}

public sealed class ImageList : Response
{
    public List<ImageLocation>? imageLocation { get; set; }
}
