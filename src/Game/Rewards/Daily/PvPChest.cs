/*
 * Holds one chest's threshold, rewards and sprite paths; the paths come from the metal given in
 * code and aren't part of the JSON.
 */
using System.Text.Json.Serialization;

/// <summary>A chest that points fill.</summary>
public sealed class PvPChest()
{
    internal PvPChest(string name, string metal) : this() =>
        (ChestName, ChestSprite, OpenSprite) = (name, $"own/chest-{metal}-closed", $"own/chest-{metal}-open");

    public string ChestName { get; set; } = "";

    public int Threshold { get; set; }

    public List<EventReward> Rewards { get; set; } = [];

    [JsonIgnore]
    public string ChestSprite { get; } = "";

    [JsonIgnore]
    public string OpenSprite { get; } = "";

    /// <summary>
    /// Name and sprites stay, and the rewards list is taken over, not copied.
    /// </summary>
    public void ImportSettings(PvPChest received) => (Threshold, Rewards) = (received.Threshold, received.Rewards);
}
