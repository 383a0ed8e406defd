/// <summary>Drawing by weight.</summary>
public static class Weights
{
    /// <summary>Null when there is nothing; the first when nothing weighs anything.</summary>
    public static T? Draw<T>(IReadOnlyList<T> things, IEnumerable<float> weights) where T : class
    {
        var weighed = things.Zip(weights).Where(pair => pair.Second > 0).ToList();
        var left = Luck.Current.Random.NextDouble() * weighed.Sum(pair => (double)pair.Second);
        foreach (var (thing, weight) in weighed)
        {
            left -= weight;
            if (left <= 0)
            {
                return thing;
            }
        }

        return things.Count > 0 ? things[0] : null;
    }
}
