/*
 * Checks that CurrentDateText writes the day of the stage's clock, not the computer's, into the
 * Text beside it.
 */
using System.Globalization;

namespace Engine.Tests;

public class CurrentDateTextTests
{
    [Fact]
    public void Shows_the_day_it_appeared()
    {
        // Fixes the order of day and month and the language of the month's name, whatever machine
        // the test runs on.
        CultureInfo.CurrentUICulture = CultureInfo.GetCultureInfo("en-GB");
        using var stage = new TestStage();
        var text = new Text();
        stage.Add(new SceneObject("Date") { text, new CurrentDateText() });
        stage.Steps();
        Assert.Contains("26 December 2026", text.Content);
    }
}
