/*
 * Keeps flags for what the player has been shown or given at the start, and two counters for each
 * handy hint. A flag that is missing from a stored document reads as false, so that step counts as
 * not yet done. The two hint methods work only on hints that the dictionary already holds, and log
 * an error for others. They touch the document in memory, so a change lasts only once the document
 * is written.
 */
using System.Text.Json.Serialization;

/// <summary>What the player has been shown.</summary>
public sealed partial class QvPrivateUserStateData
{
    /// <summary>Until then the document is kept in memory only, unless a write is forced.</summary>
    [JsonPropertyName("_completedGameTutorial")]
    public bool CompletedGameTutorial { get; set; }

    [JsonPropertyName("_completedTobiroChallengeTutorial")]
    public bool CompletedTobiroChallengeTutorial { get; set; }

    [JsonPropertyName("_completedCurrencyTutorial")]
    public bool CompletedCurrencyTutorial { get; set; }

    [JsonPropertyName("_completedMenuMatchTutorial")]
    public bool CompletedMenuMatchTutorial { get; set; }

    [JsonPropertyName("_completedProgressionRoadTutorial")]
    public bool CompletedProgressionRoadTutorial { get; set; }

    [JsonPropertyName("_completedNotificationTutorial")]
    public bool CompletedNotificationTutorial { get; set; }

    [JsonPropertyName("_claimedTutorialGems")]
    public bool ClaimedTutorialGems { get; set; }

    [JsonPropertyName("_claimedTutorialTickets")]
    public bool ClaimedTutorialTickets { get; set; }

    /// <summary>New players get coins once.</summary>
    [JsonPropertyName("_claimedStarterCoinsNew")]
    public bool ClaimedStarterCoinsNew { get; set; }

    [JsonPropertyName("_claimedFirstTileback")]
    public bool ClaimedFirstTileback { get; set; }

    [JsonPropertyName("_claimedFirstCardPack")]
    public bool ClaimedFirstCardPack { get; set; }

    [JsonPropertyName("_selectedLanguageFirstTime")]
    public bool SelectedLanguageFirstTime { get; set; }

    [JsonPropertyName("_changedNameFromGuest")]
    public bool ChangedNameFromGuest { get; set; }

    /// <summary>By hint: "currentValue" and "currentLevel"; -1 in both when the hint never comes again.</summary>
    [JsonPropertyName("_handyHints")]
    public Dictionary<string, Dictionary<string, int>> HandyHints { get; set; } = [];

    /// <param name="data">"currentValue" or "currentLevel".</param>
    /// <returns>-1 for a hint that nobody knows.</returns>
    public int GetHandyHintData(string hint, string data)
    {
        if (HandyHints.TryGetValue(hint, out var counters))
        {
            // A known hint that lacks this counter gives 0: with only "currentValue" = 3 stored,
            // asking for "currentLevel" returns 0.
            return counters.GetValueOrDefault(data);
        }

        // The same -1 is stored for a hint that never comes again, so only this log tells an
        // unknown hint from a finished one.
        Log.Error($"[UserStateData]: <color=red>Error retrieving hint -{hint} with data {data}.</color>");
        return -1;
    }

    public void SetHandyHintData(string hint, string data, int value)
    {
        if (HandyHints.TryGetValue(hint, out var counters))
        {
            // Overwrites the counter or adds it where the hint has none of that name; the name
            // itself isn't checked.
            counters[data] = value;
        }
        else
        {
            // The value is dropped here, since an unknown hint is not created.
            Log.Error($"[UserStateData]: <color=red>Error setting hint -{hint} with data {data} </color>");
        }
    }
}
