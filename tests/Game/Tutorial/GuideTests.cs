using System.Numerics;
using Engine;
using Global;
using Journeys;
using static TutorialTerms;

namespace Game.Tests.Tutorial;

public sealed class GuideTests
{
    private static ScreenBlockerManager Blockers => ScreenBlockerManager.getInstance();

    [Theory]
    [InlineData(TRIGGER_RACK_WORD, "BEAR", "BEAR", true)]
    [InlineData(TRIGGER_RACK_WORD, "BEAR", "BARE", false)]
    [InlineData(TRIGGER_RACK_WORD, "BEAR", "bear", false)]
    [InlineData(TRIGGER_RACK_WORD, "", "BARE", true)]
    [InlineData(TRIGGER_RACK_CONTAINS, "BEAR", "BARE", true)]
    [InlineData(TRIGGER_RACK_CONTAINS, "BEAR", "BRAVE", false)]
    [InlineData(TRIGGER_RACK_CONTAINS, "BEAR", null, false)]
    public void A_step_counts_only_the_right_report_after_it_began(string id, string required, string? reported, bool isMet)
    {
        var step = new Game.Tutorial.StepProtocol();
        step.Report(id, required);
        step.Require(id, required);
        Assert.False(step.IsMet);

        step.Report(id, reported);
        Assert.Equal(isMet, step.IsMet);
    }

    [Fact]
    public void Opening_and_frame_fit_their_target_in_every_window()
    {
        using var game = new TestGame();
        game.GoTo(SceneNames.Home);
        game.Wait(1);
        var start = Find.Tag(TAG_AREA_HOME_START_BUTTON)!;
        Blockers.DimBackground();
        Blockers.SetBlockedArea(TAG_AREA_HOME_START_BUTTON);
        Blockers.HighlightArea(TAG_AREA_HOME_START_BUTTON);
        game.Wait(0.5f);

        foreach (var window in new Screen[] { new(1080, 1920), new(720, 1600), new(1400, 500) })
        {
            using var picture = SkiaSharp.SKBitmap.FromImage(((HeadlessPlayer)game.Player).Draw(window));
            var (min, max) = start.Box.CanvasBounds();
            var (left, middle) = (window.ToWindow(min).X, window.ToWindow((min + max) / 2).Y);
            bool IsBlocked(float x) => game.Stage.Input.Under(window.ToCanvas(x, middle)).First().Get<ScreenBlockerDynamicItem>() != null;
            SkiaSharp.SKColor At(float units) => picture.GetPixel((int)(left + units * window.Scale), (int)middle);

            Assert.Equal((true, false), (IsBlocked(left - 3), IsBlocked(left + 3)));
            Assert.Equal(Game.Look.Colours.Claimable, At(-16.5f));
            Assert.True(At(-5).Green > 190 && At(-60).Green < 120);
        }
    }

    [Fact]
    public void An_opening_that_is_not_there_leaves_the_screen_free()
    {
        using var game = new TestGame();
        Blockers.BlockEverything();
        Blockers.SetBlockedArea(TAG_AREA_SWAP_BUTTON);
        game.Steps();

        Assert.DoesNotContain(game.Stage.Input.Under(Vector2.Zero), hit => hit.Get<ScreenBlockerDynamicItem>() != null);
        Assert.Contains("Cannot find object 'areaSwapButton'", Assert.Single(game.Errors));
    }

    [Fact]
    public void Skipping_leads_home_with_the_gems_once()
    {
        using var table = new QuickTable();
        var robin = table.JoinAsNewcomer().AcceptTermsAndLanguage();
        robin.SkipFirstMatch();
        robin.Until("the player is asked for a name", () => robin.Sees("PickName") != null);
        robin.Press(Engine.Key.Escape);
        robin.Until("home is free", () => new Pupil(robin).IsFree);
        Assert.Empty(GameModel.getInstance().activeMatchReports);

        TutorialManager.Instance.ClickSkipTutorial();
        robin.Wait(2);
        Assert.Equal(20, Purse.Gems.Amount);

        robin.Press(Engine.Key.Escape);
        robin.Tap("Profile");
        robin.Tap("ChangeName");
        robin.Until("a name can be chosen after all", () => robin.Sees("Pencil") != null);
    }

    [Theory]
    [InlineData(true, TAG_AREA_INSTANT_GAME_BUTTON)]
    [InlineData(false, TAG_AREA_RANDOM_OPPONENT_ITEM)]
    public void Whoever_may_choose_is_led_through_the_page_of_new_games(bool isPushed, string choice)
    {
        using var game = new TestGame(prepared: new() { Level = 2 });
        (UserStateUtil.Data.CompletedMenuMatchTutorial, UserStateUtil.Data.TotalInstantGamesPlayed) = (false, 3);
        GameModel.getInstance().OnboardingSettings.PushToInstantGame = isPushed;
        game.GoTo(SceneNames.Home);
        var pupil = new Pupil(game.Player);

        pupil.FollowUntil("the choice is framed", () => pupil.Step.StartsWith(choice, StringComparison.Ordinal));
        pupil.FollowUntil("the chapter is over", () => UserStateUtil.Data.CompletedMenuMatchTutorial);
        Assert.False(Blockers.IsBlocking);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_tour_that_is_taken_again_brings_no_second_gift()
    {
        using var game = new TestGame(prepared: new() { Level = 9, Gems = 0 });
        game.GoTo(SceneNames.Home);
        HomeScreen.getInstance()!.ActivateProgressionMigration();
        var pupil = new Pupil(game.Player);
        pupil.FollowUntil("the introduction is over", () => pupil.IsFree);
        game.Player.Tap(TAG_AREA_PROGRESSION_MIGRATION_TOAST);
        pupil.FollowUntil("the gift has come", () => Purse.Gems.Amount == 25);
        Assert.DoesNotContain(game.Player.Game.World.Get<Base.Log>().Since(0), line => line.Text.Contains("find object"));

        game.KillAndRestart();
        game.GoTo(SceneNames.Home);
        game.Player.Tap(TAG_AREA_PROGRESSION_MIGRATION_TOAST);
        pupil = new Pupil(game.Player);
        pupil.FollowUntil("the tour is over", () => pupil.IsFree);
        game.Wait(1);

        Assert.Equal(25, Purse.Gems.Amount);
        Assert.Null(Find.Tag(TAG_AREA_PROGRESSION_MIGRATION_TOAST));
    }

    [Fact]
    public void Tickets_come_at_the_next_visit_when_the_guide_was_interrupted_before_he_gave_them()
    {
        using var game = new TestGame(prepared: new() { Level = 7, Tickets = 0 }, before: table => table.RunOnlyEvent("highscore"));
        UserStateUtil.Data.ClaimedTutorialTickets = false;
        game.GoTo(SceneNames.Home);
        game.Player.OpenCup();
        game.Player.Until("the tickets", () => Purse.Tickets.Amount == 3);
    }
}
