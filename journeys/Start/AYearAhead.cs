/*
 * Plays one player through three visits on the same data folder: today, a year ahead, and back at
 * the right date. The first visit begins a journey, and each later one runs UseUpTheDay, which
 * claims, checks and spends what a day offers. The calendar is moved only between Leave and Join,
 * so no game of Robin's is open while the date jumps.
 */
using Global;

namespace Journeys;

/// <summary>A machine's clock runs a year ahead for one visit. Put right again, the day has all that a day has.</summary>
public sealed class AYearAhead : Journey
{
    private static readonly TimeSpan Year = TimeSpan.FromDays(365);

    private static QvPrivateUserStateData Data => UserStateUtil.Data;

    private static ShopCardStackController Stacks => Engine.Find.First<ShopCardStackController>()!;

    public override void Play(Table table)
    {
        table.PlanJourney(rounds => rounds[0] = Traveller.Round(Traveller.EasyRound));
        var robin = table.Join(prepared: Traveller.Prepared with { GetsDailyReward = true });
        TakeTheReward(robin);
        robin.Tap("areaEventsTab");
        robin.Tap("EventsView/JourneysEventCard");
        robin.PlayRound();
        robin.Expect("the journey has begun", Traveller.Progress.RoundsCompleted == 1);

        table.Leave(robin);
        table.SetCalendar(Year);
        robin = table.Join(dataFolder: robin.DataFolder);
        UseUpTheDay(robin);

        table.Leave(robin);
        table.SetCalendar(-Year);
        robin = table.Join(dataFolder: robin.DataFolder);
        UseUpTheDay(robin);
        // The round from the first visit has to survive both jumps, so a journey reset on either
        // one fails here.
        robin.Expect("the journey goes on", Data.JourneysProgressUserStates.Values.Any(journey => journey.RoundsCompleted == 1));
    }

    /// <summary>Takes all that comes once a day, and fails where something isn't there.</summary>
    private static void UseUpTheDay(Player robin)
    {
        TakeTheReward(robin);
        var now = Base.Clock.Current.UtcNow;
        // Compared with the very midnight: at 10:00 on the 15th the reset has to be 00:00 on the
        // 16th. The chests are compared by date alone, and a missing date fails too.
        robin.Expect("the day's tasks end tonight", Data.DailyTasksUserstate.ResetDateTime == now.Date.AddDays(1));
        robin.Expect("so do the chests", Data.PvPChestResetDate?.Date == now.Date.AddDays(1));

        robin.OpenShop();
        // After the return, a refresh time kept from the year ahead would still be about 365 days
        // off and fail here.
        robin.Expect("the shop has today's cards", Stacks.RefreshTimer.Left < TimeSpan.FromDays(1));
        robin.Expect("random matches are open", !Resignations.AreOverLimit());
        // Needs the limit to be open at first, which the line above checks. At most 20
        // resignations are logged: if the limit still isn't reached when left is 20, the journey
        // fails instead of looping on.
        for (var left = 0; !Resignations.AreOverLimit(); left++)
        {
            robin.Expect("giving up closes them for a while", left < 20);
            Resignations.LogNow();
        }

        robin.EscapeUntil("no popup is open", () => !PopupManager.IsPopupOpen);
        robin.Tap("areaHomeTab");
        robin.Wait(1);
        robin.Tap("DailyChallenge");
        new WordRobot(robin).PlayMatch();
        robin.CloseAllUntil("the challenge is done", () => robin.Sees("OutroHome") is { } home && robin.IsOpen(home));
        robin.Tap("OutroHome");
        robin.AtHome().Wait(2);
        robin.Expect("it was today's", DailyChallengeController.GetInstance().HasCompletedToday());
    }

    private static void TakeTheReward(Player robin)
    {
        // The popup is spared because closing everything would also close the one that this waits
        // for.
        robin.CloseAllUntil("the daily reward comes", () => robin.Sees("DailyRewardPopup/Claim") != null, spared: PopupTypes.DailyRewardPopup);
        robin.Tap("DailyRewardPopup/Claim");
        robin.EscapeUntil("home is free", () => robin.Sees("Play") is { } play && robin.IsOpen(play));
    }
}
