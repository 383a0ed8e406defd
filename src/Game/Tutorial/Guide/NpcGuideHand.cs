/// <summary>A hand that shows where to click. It does nothing until it has appeared.</summary>
public sealed class NpcGuideHand : SceneComponent
{
    public required ClipPlayer Clips { get; init; }
    public required TagToPositionAdjuster Adjuster { get; init; }

    public bool IsActive { get; private set; }

    public void Appear(string appearOnTag)
    {
        if (!IsActive)
        {
            // The hand starts from where it last stood. This call lets go of the adjuster, so the
            // tag has to be handed over after it, not before.
            Appear(Box.Position);
            Adjuster.TriggerRepositionManual(appearOnTag);
        }
    }

    /// <param name="pos">A point of the canvas.</param>
    public void Appear(Vector2 pos)
    {
        if (!IsActive)
        {
            IsActive = Object.Active = true;
            // A move begun by GoToPos could still be running and would drag the hand away from
            // pos.
            Stage.Tweens.StopAll(Object);
            Adjuster.LetGo();
            Box.Position = pos;
            Play("GuideHandAppear");
        }
    }

    public void Disappear()
    {
        // Play ignores a hand that isn't active, so the clip has to start before the flag falls.
        Play("GuideHandDisappear");
        IsActive = false;
    }

    public void Click() => Play("GuideHandClick");

    public void Reorder() => Play("GuideHandReorder");

    public void GoToPos(Vector2 pos, float time)
    {
        if (IsActive)
        {
            // The adjuster must not hold the hand to a tag while the move takes it elsewhere.
            Adjuster.LetGo();
            Object.MoveTo(pos, time).With(Ease.InOutExpo);
        }
    }

    private void Play(string clip)
    {
        if (IsActive)
        {
            Clips.Play(clip);
        }
    }
}
