namespace MorlenMultiplayer.RoundBased;

/// <summary>Where a duel stands.</summary>
/// <param name="TimeoutAt">The deadline of the current round, in milliseconds since 1970.</param>
public sealed record RoundBasedDictionaryState(long TimeoutAt, int CurrentRoundIndex);

public sealed record SubmitRoundDictionaryPayload(int RoundIndex, double Score);

public sealed record DeclineGameDictionaryPayload(long Inviter);

public sealed record InviteToGameDictionaryPayload(List<long> Invitees);

public sealed record TimeoutRoundPlayerDictionaryPayload(int RoundIndex, long UserId);

/// <summary>How well a recorded opponent should have played.</summary>
public sealed record RecordingQualityPayload(long desiredQuality, long maxQualityDeviation)
{
    public static RecordingQualityPayload Create(long desiredQuality, long maxQualityDeviation) =>
        new(desiredQuality, maxQualityDeviation);
}

public interface IRoundBasedRound
{
    double GetScore();
}
