/// <summary>Shows one tip while a match is prepared, another one each time.</summary>
public sealed class QuickTipController : SceneComponent
{
    public required IReadOnlyList<SceneObject> RegularTips { get; init; }

    public required IReadOnlyList<SceneObject> DailyChallengeTips { get; init; }

    protected override void Wake()
    {
        foreach (var tip in RegularTips.Concat(DailyChallengeTips))
        {
            tip.Active = false;
        }

        var isDaily = GameModel.getInstance().CurrentEventConfig?.EventGameType == EventGameType.DailyChallenge;
        var tips = isDaily ? DailyChallengeTips : RegularTips;
        tips[World.Current.Get<TipOrder>().Next(tips.Count)].Active = true;
    }

    /// <summary>Remembers the last tip for as long as the game runs.</summary>
    internal sealed class TipOrder
    {
        private int last = -1;

        public int Next(int count)
        {
            last = last < 0 ? Random.Shared.Next(count) : last + 1 < count ? last + 1 : 0;
            return last;
        }
    }
}
