/*
 * Clicks the swap, video, shuffle and wildcard buttons of a bot match and checks which are shown,
 * what they charge and what the report counts. Purse, inventory and price rules are set before or
 * while the match starts. The Click helper returns only once the player may move again, so swaps
 * made through it never overlap, while tests about hasty clicks press the buttons directly.
 */
using Engine;
using Global;
using Journeys;
using MatchMain;
using static Game.Tests.Match.MatchTable;

namespace Game.Tests.Match.Head;

public sealed class ActionButtonTests : IDisposable
{
    private readonly MatchTable table = new();

    private static MainCanvasScript Screen => MainCanvasScript.getInstance();

    private static long Gems => Purse.Gems.Amount;

    public void Dispose() => table.Dispose();

    [Fact]
    public void Free_swaps_come_first_and_what_a_video_pays_for_raises_no_price()
    {
        // Adds only the difference, so the purse holds 100 whatever the game starts with: 30 gems
        // get 70 more, 130 lose 30.
        Match.Gems.Add(100 - (int)Gems);
        AdNetwork.Current.Videos.Seconds = 0.5f;
        // Prices are taken in order, one per swap: two free ones, then 10, then 20, and the last
        // price stays once the list is used up.
        table.StartBotMatch(rules => rules.SwapCost = [0, 0, 10, 20]);
        table.Wait(0.6f);

        Assert.Equal((true, false), (IsShown(Screen.Actions.SwapButton), IsShown(Screen.Actions.GemSwapButton)));
        Click(Screen.Actions.SwapButton);
        Click(Screen.Actions.SwapButton);
        Assert.Equal((false, true, true), (IsShown(Screen.Actions.SwapButton), IsShown(Screen.Actions.GemSwapButton), IsShown(Screen.Actions.VideoSwapButton)));

        var prices = new List<string>();
        foreach (var button in new PricedButton[] { Screen.Actions.GemSwapButton, Screen.Actions.VideoSwapButton, Screen.Actions.GemSwapButton, Screen.Actions.GemSwapButton })
        {
            // The gem price is read before each click, also before the video's, so the list shows
            // what a bought swap would have cost at that moment.
            prices.Add(Screen.Actions.GemSwapButton.Cost!.Content);
            Click(button);
        }

        Assert.Equal(["10", "20", "20", "20"], prices);
        Assert.Equal(100 - 10 - 20 - 20, Gems);
        // Six swaps are two free ones, three bought for 10, 20 and 20, and one from the video.
        Assert.Equal((6, 3, 1), (Report.SwapsUsedThisRound, Report.SwapsBoughtThisRound, Report.SwapsRewardedVideoThisRound));
    }

    [Fact]
    public void Nobody_watches_a_video_for_nothing()
    {
        AdNetwork.Current.Videos.Seconds = 0.5f;
        table.StartBotMatch(rules => rules.SwapCost = [10]);
        table.Wait(0.6f);
        // Fewer than six letters leave at least two of the seven in the tray, so there is still
        // something to swap.
        table.Build(DictionaryManager.getInstance().FindDisplayAllMatchingWords(Letters, WordListType.bot).First(word => word.Length < 6));
        Screen.Actions.VideoSwapButton.Button.Click();
        table.Game.Player.WatchAdvert();
        table.Wait(0.1f);
        var line = Find.All<ScoreLineSprite>().First(line => line.scoreLine?.lineState == ScoreLineData.LineState.preview);
        // The line is clicked before the video's swap is known to be counted. The wait below shows
        // that the reward still arrives, and the second click that the word can still be laid,
        // once.
        line.PointsBlock.Button.Click();
        table.Until(() => Report.SwapsRewardedVideoThisRound == 1);
        table.UntilMyTurn();
        line.PointsBlock.Button.Click();
        Assert.Equal((1, true), (Report.RoundData1.Count, line.scoreLine!.IsUsed));
    }

    [Fact]
    public void Two_quick_clicks_charge_once_and_too_few_gems_open_the_shop()
    {
        // With 19 gems one swap at 10 can be paid, and the 9 left are one short of the next.
        Match.Gems.Add(19 - (int)Gems);
        table.StartBotMatch(rules => rules.SwapCost = [10]);
        // Two clicks come with no frame between them and a third 0.2 seconds later, yet only one
        // swap may be charged.
        Screen.Actions.GemSwapButton.Button.Click();
        Screen.Actions.GemSwapButton.Button.Click();
        table.Wait(0.2f);
        Screen.Actions.GemSwapButton.Button.Click();
        table.UntilMyTurn();
        Assert.Equal(9, Gems);

        table.Wait(0.5f);
        // The surplus clicks must not have opened the shop belatedly; only the click after the
        // finished swap may do so.
        Assert.False(PopupManager.IsPopupOpen);
        Screen.Actions.GemSwapButton.Button.Click();
        Assert.True(PopupManager.IsPopupOpen);
        Assert.Equal(9, Gems);
    }

    [Fact]
    public void Without_letters_to_swap_the_button_rests_in_its_place_and_a_played_word_takes_all_buttons_away()
    {
        table.StartBotMatch();
        table.Wait(0.6f);
        // Building all letters of the tray empties it, so the swap button has to stay visible but
        // disabled until clearing brings the seven tiles back.
        table.Build(string.Concat(Board.GetTrayTiles().Select(tile => tile.letter)));
        Assert.Equal((true, false), (IsShown(Screen.Actions.SwapButton), Screen.Actions.SwapButton.Button.Interactable));

        Screen.Actions.ShuffleClearButton.Button.Click();
        table.UntilMyTurn();
        Assert.Equal((true, 7), (Screen.Actions.SwapButton.Button.Interactable, Board.GetTrayTiles().Count));

        table.Play();
        table.Wait(0.5f);
        Assert.False(IsShown(Screen.Actions.ShuffleClearButton) || IsShown(Screen.Actions.SwapButton) || IsShown(Screen.Actions.WildcardButton));
    }

    [Fact]
    public void A_wildcard_is_spent_only_after_a_yes()
    {
        // Two wildcards, so that one is left after the yes and the button's count can be seen to
        // fall to 1.
        InventoryController.Instance.SetCurrencyAmount(EventCurrencies.Wildcard, 2);
        table.StartBotMatch();
        table.Wait(0.6f);
        // The question is hidden until the wildcard button is clicked, hence the search among
        // inactive objects.
        var question = Find.First<WildcardConfirmation>(inactive: true)!;

        Screen.Actions.WildcardButton.Button.Click();
        question.CancelButton.Click();
        table.Wait(0.5f);
        Assert.Equal((false, false), (question.Object.Active, Board.IsWildCardActive));

        Screen.Actions.WildcardButton.Button.Click();
        question.UseButton.Click();
        table.UntilMyTurn();
        Assert.Equal((true, 1), (Board.IsWildCardActive, Screen.Actions.WildcardButton.Count.Number));

        // One wildcard is still owned, but another already lies on the board, so the question may
        // open without letting it be used.
        Screen.Actions.WildcardButton.Button.Click();
        Assert.False(question.UseButton.Interactable);
    }

    private static bool IsShown(SceneComponent button) => button.Object.ActiveInScene;

    private void Click(PricedButton button)
    {
        table.Wait(0.6f);
        button.Button.Click();
        if (button == Screen.Actions.VideoSwapButton)
        {
            table.Game.Player.WatchAdvert();
        }

        // The class name is needed because this class has a Screen of its own. The player's turn
        // is awaited only after the video is over.
        table.Until(() => !MatchTable.Screen.WatchingVideo);
        table.Wait(1.5f);
        table.UntilMyTurn();
    }
}
