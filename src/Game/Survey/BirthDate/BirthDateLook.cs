using Global.PlayerSurvey;

namespace Game.Survey;

internal static class BirthDateLook
{
    private const float Height = 7 * DateWheel.RowHeight;

    private static readonly Fill Drum = Fill.Down(
        (0, Colours.SwitchOff), (0.22f, Colours.SurfaceQuiet), (0.78f, Colours.SurfaceQuiet), (1, Colours.SwitchOff));

    public static SceneObject Make()
    {
        SceneObject[] wheels = [Wheel("Month", 50, 220), Wheel("Day", 284, 182), Wheel("Year", 480, 220)];
        var selector = new AgeSelector
        {
            MonthWheel = wheels[0].Get<DateWheel>()!,
            DayWheel = wheels[1].Get<DateWheel>()!,
            YearWheel = wheels[2].Get<DateWheel>()!,
        };
        var page = new AgeEntryPage { MainButton = SurveyLook.MainButton(), AgeSelector = selector };
        return SurveyLook.Signup(
            page, "SurveyBorn", "own/head-birth-date", "survey_birth_date_page_title",
            new SceneObject("Wheels") { wheels, selector });
    }

    private static SceneObject Wheel(string name, float x, float width)
    {
        var rows = new SceneObject("Rows", Box.At(0, 0, width, Height).HeldAt(0.5f, 1));
        var scroll = new ScrollView { Content = rows };
        return new SceneObject(name, Box.At(x, 650, width, Height))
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
