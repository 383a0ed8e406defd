namespace MorlenConnector;

/// <summary>Short links lie at the service, below its address.</summary>
public static class ShortLinks
{
    /// <summary>How every long link begins. Nobody ever asks this address for anything.</summary>
    public const string BaseLink = "https://quintle.example/";

    public const string Folder = "l/";

    /// <summary>The refusal of a service that only its own machine reaches.</summary>
    public const string NotShared = "not shared";

    [API("links/shorten")]
    public sealed class Shorten : Request<LinkResponse>
    {
        public string? link { get; set; }
    }

    [API("links/open")]
    public sealed class Open : Request<LinkResponse>
    {
        /// <summary>The last piece of a short link.</summary>
        public string? code { get; set; }
    }

    public sealed class LinkResponse : Response
    {
        public string? link { get; set; }
    }
}
