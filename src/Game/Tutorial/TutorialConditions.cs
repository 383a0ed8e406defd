/// <summary>What the player has done, or has to do: reports by their ids, some with a value.</summary>
public sealed class TutorialConditions
{
    public Dictionary<string, string?> Conditions { get; } = [];

    /// <summary>The word has the length of the requirement and each of its letters, however often.</summary>
    public static bool RackRequirementMet(string? currentRackWord, string? requirement) =>
        requirement == null || (currentRackWord?.Length == requirement.Length && requirement.All(currentRackWord.Contains));

    public void ClearAllConditions() => Conditions.Clear();

    public void AddOrModifyCondition(string id, string? meta) => Conditions[id] = meta;

    /// <summary>Whether these reports meet all those requirements. One without a value is met by any report of its id.</summary>
    public bool CheckAgainstConditions(TutorialConditions conditionsToCheck)
    {
        foreach (var (id, requirement) in conditionsToCheck.Conditions)
        {
            var isMet = Conditions.TryGetValue(id, out var seen) && (id == TutorialTerms.TRIGGER_RACK_CONTAINS
                ? RackRequirementMet(seen, requirement)
                : string.IsNullOrEmpty(requirement) || seen == requirement);
            if (!isMet)
            {
                return false;
            }
        }

        return true;
    }
}
