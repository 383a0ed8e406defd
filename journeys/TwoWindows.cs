using Global;

namespace Journeys;

/// <summary>
/// Robin plays on the desktop and on the laptop by turns, and closes neither window for days. Whichever is touched goes on with
/// all that was earned on the other, and the one that was left does nothing, whatever time it is.
/// </summary>
public sealed class TwoWindows : Journey
{
    private const int Days = 6;

    private static QvPrivateUserStateData Data => UserStateUtil.Data;

    private static (int Games, int Exp, int Gifts, int Tokens, string Levels, long Coins, long Gems) Earned =>
        (Data.TotalGamesPlayed, Data.TotalExp, Data.DailyRewardStreak, Data.DailyTasksUserstate.TaskTokensCollected,
            string.Join(' ', Data.CashedOutLevels), Purse.Coins.Amount, Purse.Gems.Amount);

    public override void Play(Table table)
    {
        var last = table.Join(prepared: new() { Level = 5, GetsDailyReward = true });
        Spend(last, day: 0);
        var next = last.OpenElsewhere();
        for (var day = 1; day <= Days; day++)
        {
            table.Skip(TimeSpan.FromDays(1));
            Spend(next, day);
            var earned = Earned;

            last.Wait(1);
            last.Expect("the window that was left stands still", last.Stage.IsCovered && Data.DailyRewardStreak < day);
            if (day == Days / 2)
            {
                last = table.Join(dataFolder: table.Kill(last)).AtHome();
            }
            else
            {
                last.ComeBack();
            }

            last.Until($"{earned} is all there", () => Earned == earned);
            (next, last) = (last, next);
        }
    }

    /// <summary>Takes the day's gift, plays a match, and takes what it has brought.</summary>
    private static void Spend(Player robin, int day)
    {
        robin.Enter().AtHome();
        robin.CollectUntil($"the gift of day {day} is taken", () => !PopupManager.IsPopupOpen && Data.DailyRewardStreak == day);
        robin.PlayAMatch();
        robin.CollectUntil("all is paid", () => !PopupManager.IsPopupOpen && Data is { UnclaimedMatchRewards: [], Owed: [], WaitingPrizes: [] });
        robin.Wait(2);
    }
}
