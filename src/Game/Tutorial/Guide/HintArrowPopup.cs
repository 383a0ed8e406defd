using Game.Tutorial;

/// <summary>A wide bubble with an arrow that points at something from above or below.</summary>
public sealed class HintArrowPopup : SceneComponent
{
    private const float TipFromTarget = 84;
    private const float BubbleFromTip = 102;
    private const float TargetsOnTheLeft = -125;

    // The guide stands out above the bubble.
    private const float Headroom = 90;

    public required ClipPlayer Clips { get; init; }
    public required SpeechBubble Bubble { get; init; }

    /// <summary>Its object is the arrow's tip, which points down unless it is turned.</summary>
    public required TagToPositionAdjuster Arrow { get; init; }

    /// <summary>Holds the guide at its left edge; mirrored, at its right.</summary>
    public required SceneObject GuideSide { get; init; }

    public bool IsActive { get; private set; }

    /// <param name="useUpperArrow">The bubble lies below the target.</param>
    public void ShowHint(string content, string arrowObjectTag, bool useUpperArrow = false, float additionalOffset = 0)
    {
        IsActive = Object.Active = true;
        var away = useUpperArrow ? -1 : 1;
        Arrow.Box.Angle = useUpperArrow ? 180 : 0;
        Arrow.TriggerRepositionManual(arrowObjectTag, new Vector2(0, away * (TipFromTarget + additionalOffset)));
        Bubble.Say(content);

        var half = Bubble.Box.Height / 2;
        var reach = Stage.Height / 2 - half;
        Bubble.Box.Y = Math.Clamp(Arrow.Box.Y + away * (BubbleFromTip + half), 24 - reach, reach - Headroom);
        var side = Arrow.Box.X < TargetsOnTheLeft ? -1 : 1;
        GuideSide.Box.Scale = new Vector2(side, 1);
        Bubble.Words.Box.X = side * Math.Abs(Bubble.Words.Box.X);
        Clips.Play("miniHandyHintAppear");
    }

    public void HideHint()
    {
        if (IsActive)
        {
            IsActive = false;
            Arrow.LetGo();
            Clips.Play("miniHandyHintDisappear");
        }
    }
}
