/*
 * Plays one daily challenge to start a streak, returns three days later to find it moved to the
 * old streak, and buys it back. The purchase must lead straight into the match.
 */
using Global;

namespace Journeys;

/// <summary>Two days without the daily challenge break the streak; gems bring it back, and the challenge begins.</summary>
public sealed class KeepAStreak : Journey
{
    public override void Play(Table table)
    {
        var robin = table.Join(prepared: new Prepared { Level = 4, Gems = 30 });
        robin.Tap("DailyChallenge");
        new WordRobot(robin).PlayMatch();
        robin.Wait(6);
        robin.Expect("the streak has begun", UserStateUtil.Data.DailyChallengeStreak == 1);
        robin.Tap("OutroHome");
        robin.AtHome().Wait(5);

        robin = robin.ReturnAfter(TimeSpan.FromDays(3));
        robin.Wait(2);
        robin.EscapeUntil("home is free", () => robin.Sees("Play") is { } play && robin.IsOpen(play));
        robin.Expect("the streak is broken", UserStateUtil.Data is { DailyChallengeStreak: 0, DailyChallengeOldStreak: 1 });
        // Taken just before the purchase, so that gems earned earlier don't disturb the sum: from
        // 30, the account must come to 20.
        var gems = Purse.Gems.Amount;
        robin.Tap("DailyChallenge");
        robin.Tap("Reclaim");
        robin.Until("the challenge begins", () => robin.Stage.Scenes.Active == SceneNames.Match, 60);
        robin.Expect("the streak is back for ten gems", UserStateUtil.Data.DailyChallengeStreak == 1 && robin.Account.Gems == gems - 10);
    }
}
