/// <summary>Says how many days it is to the streak's next tile back.</summary>
public sealed class NextTileContainer : SceneComponent
{
    public required SceneObject Indicator { get; init; }

    public required Text Days { get; init; }

    public required LetterTile Tile { get; init; }

    public required ClipPlayer Clips { get; init; }

    /// <summary>
    /// Hidden until PlayAnim's delay is over, and for good if PlayAnim is never called.
    /// </summary>
    protected override void Wake() => Indicator.Active = false;

    /// <summary>
    /// Text and style are set before the indicator appears, and the clip starts only once its
    /// object is shown.
    /// </summary>
    public void PlayAnim(float delay, int days, ProgressionRewardUnlockable tileBack) => After(delay, () =>
    {
        Days.Translate("daily_challenge_next_tile_time", days);
        Tile.Style = tileBack.Style;
        Indicator.Active = true;
        Clips.Play();
    });
}
