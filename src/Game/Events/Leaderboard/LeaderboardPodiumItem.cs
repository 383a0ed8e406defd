/// <summary>A step of the podium, with its prizes on its front.</summary>
public sealed class LeaderboardPodiumItem : LeaderboardItem
{
    private const float RiseSeconds = 0.35f;

    private bool hasRisen;

    /// <summary>The step itself; it grows from its foot.</summary>
    public required SceneObject Step { get; init; }

    /// <summary>Who stands on it, or a question mark.</summary>
    public required SceneObject Top { get; init; }

    public required SceneObject Vacancy { get; init; }

    public required SceneObject Prizes { get; init; }

    public void Configure(int index, IEnumerable<EventReward> rewards)
    {
        UpdatePosition(index + 1);
        Prizes.Add(LeaderboardRewardPanel.Shown(rewards).Select(reward => GenericRewardItem.Make(Box.Sized(46, 46), reward).Object));
        Prizes.Active = Prizes.Children.Count > 0;
        (Step.Box.Scale, Top.Opacity) = (new(1, 0), 0);
    }

    /// <summary>Only the first time.</summary>
    public void Rise(float delay)
    {
        if (hasRisen)
        {
            return;
        }

        hasRisen = true;
        Step.Count(0, 1, RiseSeconds, part => Step.Box.Scale = new(1, part)).With(Ease.OutBack).Delay(delay);
        Top.FadeTo(1, Motion.Dim).Delay(delay + RiseSeconds);
        Top.Count(70, 0, RiseSeconds, up => Top.Box.Shift = new(0, up)).With(Ease.OutBack).Delay(delay + RiseSeconds);
    }

    protected override void LateFrame() => Vacancy.Active = !Holder.Active;
}
