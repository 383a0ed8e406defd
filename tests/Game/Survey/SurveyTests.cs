/*
 * Checks the player survey: how its configuration is read, which characters answers may contain,
 * when the invitation appears, and how age selector and greeting behave. The first tests only call
 * SurveyConfig.Import or a text rule. The others start a game, because they need its clock, its
 * document or its slides.
 */
using Engine;
using Global;
using Global.PlayerSurvey;
using Journeys;

namespace Game.Tests.Survey;

public class SurveyTests
{
    /// <summary>
    /// Wraps one question in the smallest survey that Import accepts. With two dollar signs only
    /// double braces are filled in, so the single ones stay part of the JSON.
    /// </summary>
    private static string With(string question) => $$"""{"Pages":[{"Sections":[{"Questions":[{{question}}]}]}]}""";

    /// <summary>
    /// A size may be written as a name or a number, and a number that no size has falls back to
    /// Short. The type is found although its assembly is given as "Any".
    /// </summary>
    [Theory]
    [InlineData("\"Mid\"", SliderSize.Mid)]
    [InlineData("5", SliderSize.Mid)]
    [InlineData("1000000", SliderSize.Short)]
    public void A_sliders_size_is_a_name_or_a_number(string written, SliderSize size)
    {
        var config = SurveyConfig.Import(With($$"""{"$type":"Global.PlayerSurvey.SliderQuestionConfig, Any","sliderSize":{{written}}}"""));

        Assert.Equal(size, Assert.IsType<SliderQuestionConfig>(config.Pages[0].Sections[0].Questions[0]).SliderSize);
    }

    /// <summary>
    /// A type that isn't a question is refused even though it exists, and so is a known question
    /// with a list in place of a number.
    /// </summary>
    [Theory]
    [InlineData("""{"$type":"System.IO.FileInfo, System.Runtime"}""")]
    [InlineData("""{"$type":"Global.PlayerSurvey.TextQuestionConfig","MaxCharacters":[]}""")]
    public void A_question_of_no_known_shape_is_refused(string question) =>
        Assert.Throws<InvalidDataException>(() => SurveyConfig.Import(With(question)));

    /// <summary>
    /// An email is put in lower case and keeps one @. A name keeps letters and spaces, so only the
    /// b of the tag remains. An id without its own rule leaves the text alone.
    /// </summary>
    [Theory]
    [InlineData("email", "Ab@@c", "ab@c")]
    [InlineData("name", "Å!sa <b>", "Åsa b")]
    [InlineData("wish", "<b>!", "<b>!")]
    public void Forbidden_characters_go_wherever_they_stand(string id, string written, string kept) =>
        Assert.Equal(kept, TextInputRule.GetInputRuleForQuestionId(id).TextValidator(written));

    [Fact]
    public void The_invitation_waits_for_its_level_and_comes_again_after_its_days_only_so_often()
    {
        using var game = new TestGame(prepared: new Prepared { Document = data => data.SurveyData.Clear() });
        UserStateUtil.Data.CurrentLevel = GameData.Instance.SurveyConfig.MinimumLevel - 1;
        Assert.False(PlayerSurveyController.Instance.CheckSurveyEligibility());
        UserStateUtil.Data.CurrentLevel++;

        // The days add up: invited on day 0, not on day 6, again on day 7, and no more on days 14
        // and 21. Select runs only when ToList asks, and asking twice would skip the days twice.
        var invited = new[] { 0, 0, 6, 1, 7, 7 }.Select(days =>
        {
            game.Table.Skip(TimeSpan.FromDays(days));
            return PlayerSurveyController.Instance.CheckSurveyEligibility();
        });

        Assert.Equal([true, false, false, true, false, false], invited.ToList());
    }

    /// <summary>
    /// Today is 26 December 2026: a birthday today counts, one tomorrow doesn't yet. 29 February
    /// 2001 never existed, and a birth date of today isn't accepted.
    /// </summary>
    [Theory]
    [InlineData(12, 26, 2013, 13)]
    [InlineData(12, 27, 2013, 12)]
    [InlineData(2, 29, 2000, 26)]
    [InlineData(2, 29, 2001, null)]
    [InlineData(12, 26, 2026, null)]
    public void The_age_counts_whole_years_of_a_real_date(int month, int day, int year, int? age)
    {
        using var game = new TestGame(new DateTime(2026, 12, 26, 12, 0, 0, DateTimeKind.Utc));
        game.GoTo(SceneNames.Home);
        SlidesScript.getInstance().ShowPlayerIntelSurvey();
        var selector = Find.All<AgeSelector>().Single();

        selector.MonthWheel.SetValue(month);
        selector.DayWheel.SetValue(day);
        // The wheel counts backwards from 1 for 2026, so 2013 is at 14.
        selector.YearWheel.SetValue(2027 - year);

        Assert.Equal(age, selector.IsEnteredDateValid() ? selector.GetAge() : null);
    }

    [Fact]
    public void Of_the_greeting_only_the_link_leads_to_the_terms()
    {
        using var game = new TestGame();
        game.GoTo(SceneNames.Home);
        SlidesScript.getInstance().ShowPlayerIntelSurvey();
        game.Wait(1);
        var text = Find.All<Game.Widgets.HyperlinkText>().Single().Object.Get<Text>()!;
        var lastLine = Enumerable.Range(-30, 60).Select(i => new System.Numerics.Vector2(10 * i, text.Box.CanvasBounds().Min.Y + 20));

        // A tap beside the link must open nothing. It has to come first, since the later tap fills
        // Opened.
        game.Player.Tap(text.Box.CanvasMiddle);
        Assert.True(string.IsNullOrEmpty(Links.Current.Opened));
        game.Player.Tap(lastLine.First(place => text.LinkAt(place) != null));
        Assert.Contains("/pages/terms", Links.Current.Opened);
    }
}
