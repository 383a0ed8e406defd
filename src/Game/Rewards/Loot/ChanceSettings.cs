/// <summary>How likely each rarity is, in percent.</summary>
public sealed class ChanceSettings()
{
    public ChanceSettings(ChanceSettings other) : this() =>
        (CommonChance, RareChance, EpicChance) = (other.CommonChance, other.RareChance, other.EpicChance);

    public float CommonChance { get; set; } = 80;

    public float RareChance { get; set; } = 15;

    public float EpicChance { get; set; } = 5;

    public float TotalChance => CommonChance + RareChance + EpicChance;

    /// <summary>
    /// The sum need not be 100. NaN fails, since comparisons with it are false.
    /// </summary>
    internal bool IsSound => CommonChance >= 0 && RareChance >= 0 && EpicChance >= 0 && TotalChance <= 300;

    public Rarity Roll(Random random)
    {
        // The draw is compared with running sums: with 80, 15 and 5, a 90 is past 80 but within
        // 95, so it gives Rare.
        var drawn = random.Next((int)TotalChance + 1);
        return drawn <= CommonChance ? Rarity.Common : drawn <= CommonChance + RareChance ? Rarity.Rare : Rarity.Epic;
    }
}
