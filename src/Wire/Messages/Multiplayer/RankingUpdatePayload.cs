namespace MorlenConnector;

/// <summary>The ratings that a finished duel has changed.</summary>
public sealed record RankingUpdatePayload(List<RankingUpdate>? UpdatedRankings);
