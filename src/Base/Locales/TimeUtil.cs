using Base;

/// <summary>Countdowns and months in the player's language.</summary>
public static class TimeUtil
{
    /// <summary>The two largest parts of the time left: days and hours, hours and minutes, or minutes and seconds.</summary>
    public static string GetTimeRemainingText(TimeSpan left)
    {
        if (left.Days != 0)
        {
            return string.Format(Translations.Get("time_days_hours"), left.Days, left.Hours);
        }

        return left.Hours < 1
            ? string.Format(Translations.Get("time_minutes_seconds"), left.Minutes, left.Seconds)
            : string.Format(Translations.Get("time_hours_minutes"), left.Hours, left.Minutes);
    }

    /// <summary>It stands alone, so it starts with a capital in every language.</summary>
    public static string GetMonthName(DateTime date)
    {
        var name = Translations.Get("months_csv").Split(',')[date.Month - 1];
        return char.ToUpper(name[0]) + name[1..];
    }
}
