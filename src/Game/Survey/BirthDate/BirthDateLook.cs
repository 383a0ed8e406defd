/*
 * Builds the page on which the birth date is chosen: three rolling wheels, an AgeSelector that
 * reads them and an AgeEntryPage that uses it. Make places the wheels in the order in which the
 * player's culture writes dates, and Wheel builds each drum with its rows still empty, since
 * AgeSelector fills them later.
 */
using Global.PlayerSurvey;

namespace Game.Survey;

internal static class BirthDateLook
{
    /// <summary>
    /// An odd number of rows leaves one in the middle, with three above and three below.
    /// </summary>
    private const float Height = 7 * DateWheel.RowHeight;

    private static readonly Fill Drum = Fill.Down(
        (0, Colours.SwitchOff), (0.22f, Colours.SurfaceQuiet), (0.78f, Colours.SurfaceQuiet), (1, Colours.SwitchOff));

    public static SceneObject Make()
    {
        // The widths and two gaps of 14 fill the box of 650: 220 + 182 + 220 + 28.
        var (month, day, year) = (Wheel("Month", 220), Wheel("Day", 182), Wheel("Year", 220));
        // The wheels are sorted by where their letter first stands: in M/d/yyyy, M is at 0, d at 2
        // and y at 4.
        var order = Texts.Current.Culture.DateTimeFormat.ShortDatePattern;
        var selector = new AgeSelector
        {
            MonthWheel = month.Get<DateWheel>()!,
            DayWheel = day.Get<DateWheel>()!,
            YearWheel = year.Get<DateWheel>()!,
        };
        var page = new AgeEntryPage { MainButton = SurveyLook.MainButton(), AgeSelector = selector };
        return SurveyLook.Signup(
            page, "SurveyBorn", "own/head-birth-date", "survey_birth_date_page_title",
            new SceneObject("Wheels", Box.At(50, 650, 650, Height))
            {
                new Row { Spacing = 14 },
                new[] { (month, 'M'), (day, 'd'), (year, 'y') }.OrderBy(wheel => order.IndexOf(wheel.Item2)).Select(wheel => wheel.Item1),
                selector,
            });
    }

    private static SceneObject Wheel(string name, float width)
    {
        var rows = new SceneObject("Rows", Box.At(0, 0, width, Height).HeldAt(0.5f, 1));
        var scroll = new ScrollView { Content = rows };
        return new SceneObject(name, Box.Sized(width, Height))
        {
            new Mask { Radius = Radii.MatchCard },
            new Panel { Fill = Drum },
            scroll,
            new SceneObject("Chosen", Box.Sized(width, DateWheel.RowHeight + 3)) { new Panel { Fill = Colours.OwnRow, TakesHits = false } },
            rows,
            new DateWheel { Scroll = scroll },
        };
    }
}
