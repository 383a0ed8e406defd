/*
 * Edits the progression road in a table's settings so that classic matches between people unlock
 * at level 2, for tests that need a player who is still below that.
 */
using System.Text.Json.Nodes;
using Journeys;

namespace Game.Tests.Social;

internal static class LateMatches
{
    /// <summary>As shipped, nobody is too new to be played.</summary>
    public static void OpenMatchesAtLevel2(this Table table) => table.EditSetting("ProgressionRoadTable", road =>
    {
        var levels = road["ProgressionRoadTiers"]![0]!["ProgressionRoadLevels"]!;
        // Whatever level 1 unlocked is removed, while level 2 keeps its features and gains one.
        // The index is one less than the level.
        levels[0]!["UnlockableFeatures"] = new JsonArray();
        levels[1]!["UnlockableFeatures"]!.AsArray().Add("UnlockClassicPvP");
    });
}
