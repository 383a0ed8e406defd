/// <summary>Lets the frame of the player's own avatar arrive with a flourish, and follow their level.</summary>
public sealed class ProgressionAvatar : SceneComponent
{
    private const float ArrivesFrom = 1.3f;
    private const float Seconds = 0.4f;

    public required Avatar Avatar { get; init; }

    public void UpdateFrame() => Avatar.Refresh();

    protected override void Wake() => ProgressionManager.Instance.ExpUpdated += WhileAlive(UpdateFrame);

    protected override void Enable()
    {
        UpdateFrame();
        Avatar.LevelFrame.Box.Scale = new(ArrivesFrom);
        Avatar.LevelFrame.ScaleTo(1, Seconds).With(Ease.OutBack);
    }

    protected override void Disable() => Object.Stage?.Tweens.StopAll(Avatar.LevelFrame, complete: true);
}
