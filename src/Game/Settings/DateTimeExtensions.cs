/*
 * Formats dates in the culture of the player's locale, looked up on each call, so a changed locale
 * applies to the next date.
 */
using System.Globalization;

/// <summary>Dates as the player's language writes them.</summary>
public static class DateTimeExtensions
{
    private static CultureInfo Culture => CultureInfo.GetCultureInfo(LocaleUtil.GetCultureCode(UserStateUtil.Data.Preferences.PlayerLocale));

    public static string ToShortDateStringCultureDependent(this DateTime date) => date.ToString("d", Culture);

    /// <summary>
    /// A lone "M" is .NET's month-and-day pattern, not the month's number.
    /// </summary>
    public static string ToMonthDayStringCultureDependent(this DateTime date) => date.ToString("M", Culture);
}
