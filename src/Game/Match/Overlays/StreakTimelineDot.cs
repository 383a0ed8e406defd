/*
 * Shows a day's number and, when asked, a tick or a reward's tile, both of which Wake hides.
 * ShowTick and ShowTile reveal them at once; PlayAnim waits out its delay, then reveals the tick
 * together with the sound and the clip.
 */
using Game.Match.Overlays;

/// <summary>One day on the streak's timeline.</summary>
public sealed class StreakTimelineDot : SceneComponent
{
    public required SceneObject Tick { get; init; }

    public required LetterTile Tile { get; init; }

    public required Text Day { get; init; }

    public required ClipPlayer Clips { get; init; }

    protected override void Wake() => Tick.Active = Tile.Object.Active = false;

    public void ShowDay(int day, bool isToday)
    {
        Day.Content = $"{day}";
        if (isToday)
        {
            DailyOutroLook.Stress(this);
        }
    }

    public void ShowTick() => Tick.Active = true;

    public void ShowTile(ProgressionRewardUnlockable tileBack)
    {
        // The style is set first, so the tile does not appear in an earlier one.
        Tile.Style = tileBack.Style;
        Tile.Object.Active = true;
    }

    /// <summary>After the delay the day turns gold and gets its tick.</summary>
    public void PlayAnim(float delay) => After(delay, () =>
    {
        ShowTick();
        AudioManager.instance?.PlaySound("OutroDCStreakTick");
        Clips.Play();
    });
}
