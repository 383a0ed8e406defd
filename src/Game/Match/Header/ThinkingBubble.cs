namespace MatchMain;

/// <summary>Says whether the opponent thinks or is away. It hangs from the opponent's face.</summary>
public sealed class ThinkingBubble : SceneComponent
{
    private const float In = 0.2f;
    private const float Out = 0.12f;
    private const float RightEdge = 716;

    public required Text Status { get; init; }

    public required Bubble Body { get; init; }

    public void SetStatus(bool isThinking)
    {
        Status.Key = isThinking ? "in_game_thinking" : "in_game_away";
        Body.Fill = isThinking ? Colours.Pale : MatchColours.Away;
        Fit();
    }

    public void Appear()
    {
        Object.Active = true;
        Fit();
        Stage.Tweens.StopAll(Object);
        Object.Opacity = 1;
        Object.Box.Scale = new Vector2(0.6f);
        Object.ScaleTo(1, In).With(Ease.OutBack);
    }

    public void Vanish()
    {
        if (Object.Active)
        {
            Stage.Tweens.StopAll(Object);
            Object.FadeTo(0, Out).Then(() => Object.Active = false);
        }
    }

    protected override void Wake() => Object.Active = false;

    /// <summary>As wide as its words, with its right edge where it was.</summary>
    private void Fit()
    {
        var width = Status.Measure().X + 50;
        Box.CopyFrom(Box.At(RightEdge - width, 140, width, 52));
    }
}
