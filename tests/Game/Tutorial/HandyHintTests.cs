using Global;

namespace Game.Tests.Tutorial;

public sealed class HandyHintTests : IDisposable
{
    private const string Hint = TutorialTerms.HINT_MAKE_SWAPS;

    private readonly TestGame game = new(prepared: new() { KnowsAllTips = false });
    private readonly HandyHintSettings settings;

    public HandyHintTests()
    {
        settings = GameData.Instance.ProgressionSettings.HandyHintSettingsList.First(hint => hint.HintName == Hint);
        settings.Tiers = [2, 5];
        QvUserStateValidation.ValidatePrivateData(UserStateUtil.Data);
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_hint_comes_once_for_each_tier()
    {
        Assert.Equal([2, 7], CountTo(20));
        Assert.True(TutorialManager.Instance.HandyHintCompleted(Hint, UserStateUtil.Data));
    }

    [Fact]
    public void A_hint_may_go_on_with_its_last_tier()
    {
        settings.LoopLastTier = true;
        Assert.Equal([2, 7, 12, 17], CountTo(20));
    }

    [Fact]
    public void Behind_a_popup_a_hint_waits()
    {
        var popups = PopupManager.Instance!;
        popups.ShowGenericPopup("first");
        Count();
        Count();
        Assert.Equal((PopupTypes.GenericMessage, false), (popups.CurrentPopupType, popups.IsAnyPopupQueued()));
        popups.DismissPopup();
        Assert.Equal(PopupTypes.HintMakeSwaps, popups.CurrentPopupType);
    }

    [Theory]
    [InlineData(TutorialTerms.HINT_CLAIM_REWARDS)]
    [InlineData(TutorialTerms.HINT_CLAIM_EVENT_REWARDS)]
    public void A_hint_that_waited_does_not_point_at_rewards_that_were_claimed(string name)
    {
        using var home = new TestGame(prepared: new() { Level = 12, KnowsAllTips = false });
        home.GoTo(SceneNames.Home);
        home.Wait(3);
        PopupManager.Instance!.ShowDailyTasksPopup();
        TutorialManager.Instance.UpdateHandyHint(name, 3, true, true, UserStateUtil.Data);
        home.Wait(1);
        home.Player.Press(Engine.Key.Escape);
        home.Wait(1);
        Assert.False(TutorialManager.Instance.IsHandyHintRunning);
    }

    [Fact]
    public void A_hint_is_not_even_counted_before_those_that_it_depends_on()
    {
        settings.CompletionDependencies = [TutorialTerms.HINT_QUINTLE];
        Assert.Empty(CountTo(5));

        UserStateUtil.Data.SetHandyHintData(TutorialTerms.HINT_QUINTLE, "currentLevel", -1);
        Assert.Equal([2], CountTo(5));
    }

    [Fact]
    public void No_hint_comes_during_a_chapter()
    {
        TutorialManager.Instance.ResumeTobiroChallengeTutorial();

        Assert.Empty(CountTo(5));
    }

    [Fact]
    public void A_hint_without_its_target_keeps_its_turn_and_a_popup_ends_it()
    {
        var tutorial = TutorialManager.Instance;
        tutorial.UpdateHandyHint(TutorialTerms.HINT_CLAIM_REWARDS, 50, true, true, UserStateUtil.Data);
        Assert.False(tutorial.IsHandyHintRunning);

        game.GoTo(SceneNames.Home);
        game.Wait(1);
        tutorial.UpdateHandyHint(TutorialTerms.HINT_CLAIM_REWARDS, 3, true, true, UserStateUtil.Data);
        game.Wait(1);
        Assert.Equal(TutorialTerms.HINT_CLAIM_REWARDS, tutorial.CurrentHandyHintRunning);

        PopupManager.Instance!.ShowGenericPopup("news");
        Assert.False(tutorial.IsHandyHintRunning || ScreenBlockerManager.getInstance().IsBlocking);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Nobody_is_sent_to_tile_styles_that_were_seen_or_worn(bool isWorn)
    {
        game.GoTo(SceneNames.Home);
        game.Wait(1);
        foreach (var tile in new[] { "Galaxy", "Night" })
        {
            RewardManager.Instance.AwardSingleTileback(new(EventCurrencies.TileBack, 1, tile), "Test", "", showPopup: false);
        }

        Assert.Equal(2, UserStateUtil.Data.GetHandyHintData(TutorialTerms.HINT_UNLOCKED_TILES, TutorialTerms.COUNTER_VALUE));
        if (isWorn)
        {
            TileRewardUtil.EquipTile(GameData.Instance.RewardTable.FindUnlockable("TileBack_Galaxy"), UserStateUtil.Data);
        }
        else
        {
            SlidesScript.getInstance().ShowTilesHub();
            SlidesScript.getInstance().CloseAllSlides();
        }

        game.Wait(2);
        TutorialManager.Instance.CheckShowHandyHint(TutorialTerms.HINT_UNLOCKED_TILES, UserStateUtil.Data);
        Assert.False(TutorialManager.Instance.IsHandyHintRunning);
    }

    private static void Count() => TutorialManager.Instance.UpdateHandyHint(Hint, 1, false, true, UserStateUtil.Data);

    private static List<int> CountTo(int number)
    {
        var shown = new List<int>();
        for (var i = 1; i <= number; i++)
        {
            Count();
            if (PopupManager.Instance!.HasPopup)
            {
                shown.Add(i);
                PopupManager.Instance.DismissPopup();
            }
        }

        return shown;
    }
}
