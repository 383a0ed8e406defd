/*
 * Keeps the player's experiments in the store under "ab_tests". ABTestPersistedData passes
 * questions and changes on to ABTestData, which holds one entry for each test. With nothing stored
 * the questions are put to new, empty data, so they answer false.
 */
using System.Text.Json.Serialization;
using MorlenConnector;

namespace BrastelApi;

/// <summary>The experiments that the player takes part in.</summary>
public sealed class ABTestPersistedData(IPersistence files) : PersistedData<ABTestData>(files, "ab_tests")
{
    public void Set(IEnumerable<ABTest> abTests) => UpdateData(data => data.Set(abTests));

    public bool HasTests() => GetOrCreateNew().HasTests;

    public bool ContainsTest(string name, string group) => GetOrCreateNew().ContainsTest(name, group);
}

public sealed class ABTestData
{
    [JsonPropertyName("_abTests"), JsonInclude]
    private List<ABTestEntryData> Tests { get; set; } = [];

    [JsonIgnore]
    public bool HasTests => Tests.Count > 0;

    /// <summary>
    /// Name and group must match in the same entry, and case counts.
    /// </summary>
    public bool ContainsTest(string name, string group) => Tests.Any(test => test.Name == name && test.Group == group);

    /// <summary>
    /// Replaces the whole list, so a test missing from the new ones is forgotten.
    /// </summary>
    public void Set(IEnumerable<ABTest> abTests) =>
        Tests = [.. abTests.Select(test => new ABTestEntryData { Name = test.name, Group = test.group, Data = test.data })];
}

public sealed class ABTestEntryData
{
    [JsonPropertyName("_data")]
    public string? Data { get; init; }

    [JsonPropertyName("_group")]
    public string? Group { get; init; }

    [JsonPropertyName("_name")]
    public string? Name { get; init; }
}
