namespace MorlenMultiplayer;

/// <summary>The keys under which rooms and matchmakers are told what to be.</summary>
public static class RoomParameter
{
    public const string MaxRounds = "maxRounds";
    public const string MinVersion = "minVersion";
    public const string Seed = "seed";
    public const string Language = "language";
    public const string BoardRecipe = "BoardRecipe";
    public const string RankingNamespace = "rankingNamespace";
    public const string RankingTemplateName = "rankingTemplateName";
    public const string RankingMatchingOffset = "rankingMatchingOffset";
    public const string ChallengerUserId = "challengerUserId";
    public const string ChallengeType = "challengeType";
    public const string PoolId = "poolId";
    public const string Namespace = "namespace";
    public const string RoomTemplateNames = "roomTemplateNames";
    public const string Quality = "quality";
    public const string EventType = "EventType";
    public const string IsClientBotRoom = "isClientBotRoom";
    public const string EventId = "eventId";
    public const string MaxParticipants = "maxParticipants";
    public const string HappeningsInstanceId = "happeningsInstanceId";
    public const string Locale = "locale";
}
