/// <summary>The player's portrait in the frame that a level brings.</summary>
public sealed class FrameRewardItem : SceneComponent
{
    public required Picture FrameImage { get; init; }

    /// <summary>Veils the portrait until the level is reached.</summary>
    public required SceneObject AvatarCover { get; init; }

    public void Initialise(ProgressionFrame? frame, int level)
    {
        Object.Active = frame != null;
        FrameImage.Name = frame?.GetSpriteForAbsoluteLevel(level) ?? "";
    }

    public void SetUnlocked(bool isUnlocked) => AvatarCover.Active = !isUnlocked;
}
