/// <summary>Something that a loot box always holds, in a fixed amount or a drawn one.</summary>
public sealed class LootBoxReward
{
    private const int Samples = 100;

    public EventReward Reward { get; set; } = null!;

    public bool UseRange { get; set; }

    public int MinAmount { get; set; }

    public int MaxAmount { get; set; }

    /// <summary>Turns an even draw from 0 to 1 into a place in the range.</summary>
    public SerializableAnimationCurve? SerializableCurve { get; set; }

    /// <summary>The mean amount of a range, for those who balance the tables.</summary>
    public float Average => Enumerable.Range(0, Samples).Sum(i => GetValueAtCurveTime((float)i / Samples)) / (float)Samples;

    public int GetValueAtCurveTime(float time) =>
        (int)((SerializableCurve?.Evaluate(time) ?? time) * (MaxAmount - MinAmount) + MinAmount);

    internal EventReward Draw(Random random)
    {
        var drawn = Reward.Clone();
        if (UseRange)
        {
            drawn.Amount = Math.Min(Math.Max(GetValueAtCurveTime(random.NextSingle()), MinAmount), MaxAmount);
        }

        return drawn;
    }
}
