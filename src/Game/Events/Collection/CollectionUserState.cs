/// <summary>What the player has collected in the current collection event.</summary>
public sealed class CollectionUserState
{
    /// <summary>The event that all of this belongs to.</summary>
    public string LastSeenHappeningId { get; set; } = "";

    public DictionaryCode CollectionDictionaryCode { get; set; } = DictionaryCode.en;

    public int CollectionIntroPops { get; set; }

    public int ObtainedCollectables { get; set; }

    public int LastRewardTierCashedOut { get; set; } = -1;

    public bool EndedPopupSeen { get; set; }

    /// <summary>Collected since the event ended; they count for the next one once the player has seen how this one ended.</summary>
    public int CollectedForNext { get; set; }

    /// <summary>The collection before. A clock that ran ahead leads back to it.</summary>
    public CollectionUserState? Former { get; set; }
}
