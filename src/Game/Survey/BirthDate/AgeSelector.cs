/*
 * Turns the rows chosen on the month, day and year wheels into a birth date, an age and a
 * confidential survey answer. Initialize fills the wheels and then puts back a date saved earlier.
 * The public answers rest on BirthDate, which checks the wheels afresh each time it is read.
 */
using System.Globalization;

namespace Global.PlayerSurvey;

/// <summary>Three wheels that give a birth date. Each begins with its name, which is no choice.</summary>
public sealed class AgeSelector : SceneComponent, ISurveyResponse
{
    public const string DATE_FORMAT = "dd/MM/yyyy";
    public const string SAVED_DATE_KEY = "date_of_birth";

    private const int Years = 100;

    private readonly DateTime today = Clock.Current.LocalNow.Date;

    public required DateWheel MonthWheel { get; init; }

    public required DateWheel DayWheel { get; init; }

    public required DateWheel YearWheel { get; init; }

    private DateTime? BirthDate
    {
        get
        {
            // Row 0 is the wheel's name and row 1 this year, so row 3 means two years ago.
            var (month, day, year) = (MonthWheel.Value, DayWheel.Value, today.Year - YearWheel.Value + 1);
            // DaysInMonth is asked last, once the month is known to be real; day 31 in a month of
            // 30 days gives no date.
            var isDate = month > 0 && day > 0 && YearWheel.Value > 0 && day <= DateTime.DaysInMonth(year, month);
            return isDate && new DateTime(year, month, day) is var date && date < today ? date : null;
        }
    }

    public void Initialize()
    {
        MonthWheel.Initialize([Texts.Get("survey_month_label"), .. Texts.Current.Culture.DateTimeFormat.AbbreviatedMonthNames.Take(12)]);
        DayWheel.Initialize([Texts.Get("survey_day_label"), .. Enumerable.Range(1, 31).Select(day => $"{day}")]);
        YearWheel.Initialize([Texts.Get("survey_year_label"), .. Enumerable.Range(0, Years).Select(ago => $"{today.Year - ago}")]);
        TryLoadSavedConfidentialResponse();
    }

    public bool IsEnteredDateValid() => BirthDate != null;

    /// <summary>In whole years; 0 without a valid date.</summary>
    public int GetAge()
    {
        var born = BirthDate ?? today;
        var years = today.Year - born.Year;
        // A year is taken off before this year's birthday: born in December and asked in June, 13
        // calendar years later, gives 12.
        return born > today.AddYears(-years) ? years - 1 : years;
    }

    public ResponseData? GetQuestionResponse() => BirthDate is { } born
        ? new ConfidentialQuestionResponseData(SAVED_DATE_KEY, born.ToString(DATE_FORMAT, CultureInfo.InvariantCulture))
        : null;

    private void TryLoadSavedConfidentialResponse()
    {
        if (!UserStateUtil.Data.PersonalData.TryGetValue(SAVED_DATE_KEY, out var saved))
        {
            return;
        }

        if (!DateTime.TryParseExact(saved, DATE_FORMAT, CultureInfo.InvariantCulture, DateTimeStyles.None, out var born))
        {
            Log.Warning("Error parsing saved birth date: it is no date.");
            return;
        }

        // Month and day equal their row numbers because row 0 is the label; the year is turned
        // back with the sum used in BirthDate.
        MonthWheel.SetValue(born.Month);
        DayWheel.SetValue(born.Day);
        YearWheel.SetValue(today.Year - born.Year + 1);
    }
}
