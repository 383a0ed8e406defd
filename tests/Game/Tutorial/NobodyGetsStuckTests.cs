using System.Numerics;
using Engine;
using Global;
using Journeys;

namespace Game.Tests.Tutorial;

/// <summary>Three robots go from an empty data folder to a free home screen. A tag that is missing on the way is an error in the log.</summary>
public sealed class NobodyGetsStuckTests : IDisposable
{
    // What the service, the guide and the second level give.
    private const int GemsAtTheEnd = 10 + 10 + 15;

    private readonly QuickTable table = new();

    public static TheoryData<int> Choices => new(Enumerable.Range(0, 10));

    public void Dispose() => table.Dispose();

    [Theory]
    [MemberData(nameof(Choices))]
    public void Whoever_does_what_the_guide_shows_gets_home_in_each_language(int choice)
    {
        var robin = table.JoinAsNewcomer();
        robin.Tap("AcceptTerms");
        for (var i = 0; i < choice; i++)
        {
            robin.Tap("Language/Next");
        }

        var pupil = new Pupil(robin) { IsInAHurry = true };
        pupil.FollowUntil("the home screen is free", () => pupil.IsFree);

        Assert.Equal(GemsAtTheEnd, Purse.Gems.Amount);
        var isEnglish = UserStateUtil.Data.Preferences.PlayerLocale is LocaleUtil.LOCALE.en_GB or LocaleUtil.LOCALE.en_US;
        Assert.Equal(isEnglish, UserStateUtil.Data.GtwProgressUserState.IsCompleted);
    }

    [Fact]
    public void So_does_whoever_clicks_everywhere_else_first()
    {
        var robin = table.JoinAsNewcomer().AcceptTermsAndLanguage(withPuzzle: true);
        var pupil = new Pupil(robin) { IsInAHurry = true };
        var tried = new HashSet<string>();
        var places = Enumerable.Range(0, 77).Select(i => new Vector2(i % 7 * 110 - 330, 600 - i / 7 * 122)).ToList();
        var next = 0;

        pupil.FollowUntil("the home screen is free", () =>
        {
            var isNewStep = tried.Add(pupil.Step);
            for (var clicks = isNewStep ? places.Count : 2; clicks > 0 && TutorialManager.Instance.TutorialRunning; clicks--)
            {
                ClickUnlessWanted(robin, places[next++ % places.Count]);
            }

            return pupil.IsFree;
        });

        Assert.Equal(GemsAtTheEnd, Purse.Gems.Amount);
    }

    [Fact]
    public void So_does_whoever_is_killed_at_each_step()
    {
        var robin = table.JoinAsNewcomer().AcceptTermsAndLanguage(withPuzzle: true);
        var seen = new HashSet<string>();
        while (true)
        {
            var pupil = new Pupil(robin) { IsInAHurry = true };
            pupil.FollowUntil("a new step or a free home screen", () => pupil.IsFree || seen.Add(Moment(robin, pupil)));
            if (pupil.IsFree)
            {
                break;
            }

            robin = table.Join(dataFolder: table.Kill(robin));
        }

        Assert.InRange(seen.Count, 25, 60);
        Assert.Equal(GemsAtTheEnd, Purse.Gems.Amount);
    }

    [Fact]
    public void Whoever_is_killed_over_the_question_for_a_name_is_asked_again()
    {
        var robin = table.JoinAsNewcomer().AcceptTermsAndLanguage(withPuzzle: true);
        var pupil = new Pupil(robin) { IsInAHurry = true };
        pupil.FollowUntil("a name is asked for", IsAsked);

        robin = table.Join(dataFolder: table.Kill(robin));
        robin.Until("it is asked for again", IsAsked);

        static bool IsAsked() => PopupManager.Instance!.CurrentPopupType == PopupTypes.SuggestNameChangePopup;
    }

    private static string Moment(Player robin, Pupil pupil) =>
        pupil.Step != "" ? pupil.Step
        : robin.Stage.Scenes.Active == SceneNames.GuessTheWord ? $"{GuessTheWord.GTWModel.getInstance().currentRound} {PopupManager.IsPopupOpen}"
        : !UserStateUtil.Data.CompletedGameTutorial ? ""
        : $"{robin.Stage.Scenes.Active} {UserStateUtil.Data.TotalGamesPlayed} {PopupManager.Instance!.CurrentPopupType} "
            + $"{UserStateUtil.Data.CashedOutLevels.Count()}";

    private static void ClickUnlessWanted(Player robin, Vector2 place)
    {
        var screen = ScreenBlockerManager.getInstance();
        if (screen.IsBlocking && screen.OpenArea?.CoversCanvasPoint(place) != true && !screen.SkipButton.Box.CoversCanvasPoint(place))
        {
            robin.Stage.Keys.Release(Key.Escape);
            robin.Tap(place);
        }
    }
}
