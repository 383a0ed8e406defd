namespace Game.Widgets;

/// <summary>A time where there is room for its largest part only: "6d", "23h".</summary>
public static class ShortTime
{
    public static string Of(TimeSpan time) => time switch
    {
        { Days: > 0 } => Texts.Get("time_only_days", time.Days),
        { Hours: > 0 } => Texts.Get("time_only_hours", time.Hours),
        { Minutes: > 0 } => Texts.Get("time_only_minutes", time.Minutes),
        _ => Texts.Get("time_only_seconds", Math.Max(0, time.Seconds)),
    };
}
