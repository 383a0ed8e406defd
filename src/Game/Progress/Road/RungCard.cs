namespace Game.Progress;

/// <summary>The card of a level, which says by its face and its right end whether it is locked, waits or is done.</summary>
public sealed class RungCard : SceneComponent
{
    private static readonly Fill Waiting = SKColors.White.WithAlpha(232);
    private static readonly Fill Done = SKColors.White.WithAlpha(160);

    public required Panel Face { get; init; }

    /// <summary>Side and gold ring.</summary>
    public required SceneObject Highlight { get; init; }

    public required Button ClaimButton { get; init; }

    public required SceneObject Padlock { get; init; }

    public required SceneObject Tick { get; init; }

    public required Particles Cheer { get; init; }

    /// <summary>The prizes, which have more room where nothing is to be pressed.</summary>
    public required SceneObject Things { get; init; }

    public void Show(LadderItemState state)
    {
        Things.Box.CopyFrom(Box.Inset(26, 0, state == LadderItemState.Claimable ? 170 : 100, 0));
        Face.Fill = state == LadderItemState.Locked ? Waiting : Done;
        Highlight.Active = ClaimButton.Object.Active = state == LadderItemState.Claimable;
        Padlock.Active = state == LadderItemState.Locked;
        Tick.Active = state == LadderItemState.Unlocked;
        Stage.Tweens.StopAll(ClaimButton.Object);
        ClaimButton.Box.Scale = Vector2.One;
    }

    public void PlayUnlockAnimation()
    {
        Highlight.Opacity = 0;
        Highlight.FadeTo(1, Motion.Petal);
        (Tick.Active ? Tick : ClaimButton.Object).PopIn(Motion.Release);
        Cheer.Burst(24);
    }
}
