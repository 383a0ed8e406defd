using Engine;
using Global;

namespace Journeys;

/// <summary>
/// Robin plays on the desktop and on the laptop by turns, and closes neither window for days. Whichever is touched goes on with
/// all that was earned on the other, and the one that was left does nothing, whatever time it is.
/// </summary>
public sealed class TwoWindows : Journey
{
    private const int Days = 4;

    private static QvPrivateUserStateData Data => UserStateUtil.Data;

    private static bool HasGift => Data.DailyRewardLastClaimDate?.Date?.Date == ServerTimeUtil.GetServerTime().Date;

    private static (int Games, int Exp, int Gifts, int Tokens, string Levels, long Coins, long Gems, long Tickets) Earned =>
        (Data.TotalGamesPlayed, Data.TotalExp, Data.DailyRewardStreak, Data.DailyTasksUserstate.TaskTokensCollected,
            string.Join(' ', Data.CashedOutLevels), Purse.Coins.Amount, Purse.Gems.Amount, Purse.Tickets.Amount);

    public override void Play(Table table)
    {
        var last = table.Join(prepared: new() { Level = 5, GetsDailyReward = true });
        Spend(last, day: 0);
        var next = last.OpenElsewhere();
        for (var day = 1; day <= Days; day++)
        {
            // One night the other machine sleeps, and hears of nothing until it is opened again.
            var isAsleep = day == 3;
            if (isAsleep)
            {
                table.PutToSleep(last);
            }

            table.Skip(TimeSpan.FromDays(1));
            Spend(next, day);
            next.Tap(nameof(DailyTasksToastController));
            next.UntilPopup<DailyTasksPopup>();
            next.Wait(1);
            var earned = Earned;
            if (isAsleep)
            {
                table.Wake(last);
            }

            last.Wait(1);
            last.Until("the window that was left stands still", () => last.Stage.IsCovered);
            if (day == 2)
            {
                last = table.Join(dataFolder: table.Kill(last)).AtHome();
            }
            else
            {
                last.ComeBack();
            }

            last.Until($"{earned} is all there", () => Earned == earned);
            last.Until("and the tasks of before are closed", () => Find.First<DailyTasksPopup>() == null);
            (next, last) = (last, next);
        }
    }

    /// <summary>Takes the day's gift, plays a match, and claims the levels that it has brought.</summary>
    private static void Spend(Player robin, int day)
    {
        TakeAll(robin.AtHome(), $"the gift of day {day}", () => HasGift && Data.DailyRewardStreak == day);
        robin.PlayAMatch();
        TakeAll(robin, "what the match gave", () => Data.UnclaimedMatchRewards.Count == 0);
        foreach (var level in Enumerable.Range(1, Data.CurrentLevel).Except(Data.CashedOutLevels))
        {
            robin.Tap("LevelBar");
            LadderLevelItem? rung = null;
            robin.Until($"level {level} is on the road", () => (rung = Find.First<ProgressionRoadSlide>()?.GetLadderItemForLevel(level)) != null);
            robin.Tap(rung!.Card.ClaimButton.Object);
            TakeAll(robin, $"level {level}", () => true);
        }
    }

    /// <summary>One thing may bring another a moment later.</summary>
    private static void TakeAll(Player robin, string what, Func<bool> isSo)
    {
        for (var times = 0; times < 3; times++)
        {
            robin.EscapeUntil($"{what} is taken", () => !PopupManager.IsPopupOpen && !SlidesScript.IsSlideOpen && Data is { Owed: [], WaitingPrizes: [] } && isSo());
            robin.Wait(1);
        }
    }
}
