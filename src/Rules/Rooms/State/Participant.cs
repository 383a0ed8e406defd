namespace MorlenMultiplayer;

public interface IParticipant
{
    long UserId { get; }
}

public sealed record CommonParticipant(long UserId) : IParticipant;

/// <summary>Names a player of whom nothing else is at hand.</summary>
public sealed record UserIdParticipant(long UserId) : IParticipant;
