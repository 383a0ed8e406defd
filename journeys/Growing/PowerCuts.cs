/*
 * Drives one player through a bot match and then through three goals in turn, each by way of
 * Survive, which alternates short bursts of tapping with Restart. Goals are read from the saved
 * user state, and the sums are compared only at the end, so both a lost and a doubled payment
 * show. Restart replaces the shared player field, and every later step and check works on the new
 * game.
 */
using Base;
using Engine;
using Global;

namespace Journeys;

/// <summary>
/// The game is killed again and again, at random moments: from a match's last word to the last popup at home, and while
/// the road, a task and the tasks' reward are claimed. In the end everything was paid, and once.
/// </summary>
public sealed class PowerCuts : Journey
{
    private const int MostKills = 60;

    /// <summary>
    /// Order is priority: TapOne takes the first of these that is open, before the names its caller
    /// adds.
    /// </summary>
    private static readonly string[] WaysOn = ["OutroHome", "LevelUpPopup/Continue", "DailyRewardPopup/Claim"];

    /// <summary>
    /// The fixed seed gives the same row of random numbers on every run.
    /// </summary>
    private readonly Random luck = new(5);
    private Player robin = null!;

    private static QvPrivateUserStateData Data => UserStateUtil.Data;

    private static int Wildcards => InventoryController.Instance.GetCurrencyAmount(EventCurrencies.Wildcard);

    /// <summary>
    /// Reaching a goal is not enough for Survive; these three lists must be empty too.
    /// </summary>
    private static bool IsAllPaid => Data is { UnclaimedMatchRewards: [], WaitingPrizes: [], Owed: [] };

    public override void Play(Table table)
    {
        table.EditSetting("DailyTasksSettings", tasks =>
        {
            tasks["RewardTokensThreshold"] = 1;
            tasks["DailyReward"]!["Currency"] = (int)EventCurrencies.Ticket;
        });
        robin = table.Join(prepared: new Prepared
        {
            Level = 3,
            Tickets = 3,
            GetsDailyReward = true,
            Document = data => (data.TotalExp, data.CurrentExp) = (399, 149),
        });
        var won = FinishMatch();
        // Counted before the road's claim, so that the final check sees only what came after the
        // match.
        var wildcards = Wildcards;

        Survive(() => Data is { LastLevelCashedOut: 4, DailyRewardLastClaimDate.Date: not null }, GoOn);
        // The claim button exists only while the road is open; until then the first way is null
        // and the level bar gets the tap.
        Survive(() => Data.CashedOutLevels.Contains(4), () => TapOne(Find.First<ProgressionRoadSlide>()?.GetLadderItemForLevel(4)?.Card.ClaimButton.Object, "LevelBar"));
        Survive(() => Data.DailyTasksUserstate.DailyRewardClaimed, () => TapOne(null, "ClaimDay", "Tasks/Claim", "Road/Close", nameof(DailyTasksToastController)));

        // One more start with two seconds to run lets a payment that would come twice show itself
        // before the counting.
        Restart();
        robin.Wait(2);
        robin.Expect("the match counts once", Data.TotalGamesPlayed == 2 && Data.TotalExp == 399 + Sum(EventCurrencies.XP));
        robin.Expect(
            $"the road's wildcard and the tasks' ticket came once: {Wildcards - wildcards} and {Purse.Tickets.Amount - 3}",
            (Wildcards, Purse.Tickets.Amount) == (wildcards + 1, 4));
        robin.Expect("one task gave its token", Data.DailyTasksUserstate.TaskTokensCollected == 1);
        robin.Expect(
            $"match, daily reward, road and task gave their coins once: {robin.Account.Coins}",
            robin.Account.Coins == 70 + Sum(EventCurrencies.CraftingDust) + 25 + 60 + 10);

        int Sum(EventCurrencies currency) => won.Where(reward => reward.Currency == currency).Sum(reward => reward.Amount);
    }

    /// <summary>It is booked before the player can see how it ended, so the result comes again.</summary>
    private List<EventReward> FinishMatch()
    {
        new Hand(robin).PlayBot();
        new WordRobot(robin).PlayMatch();
        robin.Until("the result is booked", () => Data.UnclaimedMatchRewards.Count > 0);
        // A copy, because the list has to be empty by the time the rewards are paid, and the final
        // sums still need them.
        var won = Data.UnclaimedMatchRewards.ToList();
        Restart();
        robin.Until("the result is shown again", () => robin.Sees("OutroHome") != null, 60);
        robin.Until("it was seen", () => GameModel.getInstance().activeMatchReports.Count == 0);
        return won;
    }

    /// <summary>Plays for a moment, is killed, and so on, until the goal is reached and nothing waits.</summary>
    private void Survive(Func<bool> isDone, Action step)
    {
        // Checked only at the start and after a restart, so a goal counts once it has outlived a
        // kill.
        for (var kills = 0; !(isDone() && IsAllPaid); kills++)
        {
            robin.Expect("the game gets anywhere", kills < MostKills);
            // Under three seconds ahead, worked out anew each round because every game has its own
            // game time.
            var end = Clock.Current.GameTime + luck.NextDouble() * 3;
            while (Clock.Current.GameTime < end)
            {
                (isDone() ? GoOn : step)();
                robin.Wait(luck.NextSingle() * 0.2f);
            }
            Restart();
        }
    }

    private void GoOn() => TapOne(null, "Road/Close");

    private void TapOne(SceneObject? first, params string[] others)
    {
        var ways = WaysOn.Concat(others).Select(robin.Sees).Prepend(first);
        if (ways.FirstOrDefault(way => way is { ActiveInScene: true } && robin.IsOpen(way)) is { } open)
        {
            // Only one tap per call, as it may change what is open.
            robin.Tap(open.Box.CanvasMiddle);
        }
        else if (PopupManager.Instance!.CurrentPopupType is not (PopupTypes.None or PopupTypes.UnclaimedRewardPopup or PopupTypes.DailyTasksPopup))
        {
            // Other popups would block the way; the excepted ones are left alone, and then the
            // call does nothing.
            robin.Press(Key.Escape);
        }
    }

    private void Restart()
    {
        // The killed game's data folder carries the progress over to the new player.
        robin = robin.Table.Join(dataFolder: robin.Table.Kill(robin));
        robin.Until("the game is open", () => robin.Stage.Scenes.Active == SceneNames.Home || robin.Sees("OutroHome") != null, 60);
    }
}
