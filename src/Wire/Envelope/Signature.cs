namespace MorlenConnector;

/// <summary>The few fields of any request that say who sends it. They can be read without building all the rest.</summary>
public sealed record Signature(long userId, string? session, string? version, string? timestamp, string? ticket, int protocol = 0);
