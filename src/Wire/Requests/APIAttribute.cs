using System.Reflection;

namespace MorlenConnector;

/// <summary>Where a request goes and how it is to be handled on its way.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class APIAttribute(string uri) : Attribute
{
    public string uri { get; } = uri;

    public string? description { get; set; }

    /// <summary>Kept on the device until it is answered, also over a restart.</summary>
    public bool persisted { get; set; }

    /// <summary>Waits until the player is logged in.</summary>
    public bool requiresLogin { get; set; } = true;

    /// <summary>Requests of one queue go out strictly one after the other.</summary>
    public string queueId { get; set; } = "default";

    /// <summary>False drops a request that equals one still waiting in its queue.</summary>
    public bool allowDuplicate { get; set; } = true;

    public static APIAttribute GetAttributeFromRequestType(Type requestType) =>
        requestType.GetCustomAttribute<APIAttribute>(inherit: false)
        ?? throw new InvalidOperationException($"{requestType.Name} names no path.");
}
