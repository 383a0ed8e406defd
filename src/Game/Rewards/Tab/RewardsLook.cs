/*
 * Builds the scene objects of the rewards tab and wires them into a RewardsView, which decides at
 * run time what is seen. Make creates the day items, the locked cover and the scroll list first,
 * hands them to the view, and only then fills the list, since that needs objects the view holds.
 * Achievement cards are not made here: their container starts empty and the view fills it. Day
 * builds one card of the streak and returns its component, through which Make reaches the card's
 * object.
 */
using Game.Home;

namespace Game.Rewards;

internal static class RewardsLook
{
    [Template("Views/Rewards")]
    public static SceneObject Make()
    {
        // The list must be made once: it is read for DayItems and again for the scene. A lazy
        // sequence would build a second set of cards, and the view would update ones that are not
        // on screen.
        var days = Enumerable.Range(0, DailyRewardTable.Days).Select(Day).ToList();
        var locked = LockedTabLook.Rewards(out var lockedGoals);
        var list = new ScrollList(new Column { Spacing = 8, Padding = new Edges(0, 12, 0, 24) });
        // The two goals fill the row: 342 wide, a gap of 18, then 342 from 360 to 702. The
        // achievements start with no height, and their column grows with the cards added to it.
        var view = new RewardsView
        {
            ViewType = HomeTab.rewards,
            Content = new SceneObject("Content", ViewLook.Room) { list },
            DayItems = days,
            DailyGoalsRoot = new SceneObject("DailyGoals", Box.Sized(702, 276))
            {
                Heading("rewards_daily_goals", Box.At(8, 8, 686, 52)),
                GoalLook.DailyGoal(TrackedStatType.TimedGoalSocial, Box.At(0, 66, 342, 208)),
                GoalLook.DailyGoal(TrackedStatType.TimedGoalGameplay, Box.At(360, 66, 342, 208)),
            },
            Achievements = new SceneObject("Achievements", Box.Sized(702, 0)) { new Column { Spacing = 16, FitsHeight = true } },
            AllAchievementsCompleted = AllDone(),
            OfflinePanel = ViewLook.Notice(
                "Offline",
                new SceneObject("Sad") { new Picture { Name = "own/message-sad", Fit = PictureFit.Cover } },
                new Text { Key = "rewards_offline" }),
            LockedOverlay = locked.Get<LockedTabOverlay>()!,
            LockedGoals = lockedGoals,
        };
        list.Content.Add(
        [
            new SceneObject("Days", Box.Sized(702, 258))
            {
                House.Card(),
                Heading("daily_reward_title", Box.At(26, 14, 650, 48)),
                days.Select(day => day.Object),
            },
            view.DailyGoalsRoot,
            new SceneObject("Heading", Box.Sized(702, 58)) { Heading("rewards_achievements", Box.At(8, 8, 686, 48)) },
            view.Achievements,
            view.AllAchievementsCompleted,
        ]);
        // The covers stand beside the content and not inside it, so they can show while the
        // content is inactive. The view is added as well, so that it belongs to the object it
        // controls.
        return new SceneObject("RewardsView") { view.Content, view.OfflinePanel, locked, view };
    }

    private static SceneObject Heading(string term, Box box) => House.Label(term, box, Fonts.Heading, Align.Left);

    /// <summary>
    /// Takes the place of the achievement cards once none is active. The trophy is centred: 296 +
    /// 55 is 351, half of 702.
    /// </summary>
    public static SceneObject AllDone() => new("AllDone", Box.Sized(702, 230))
    {
        House.Card(),
        House.Picture("objects/trophy", Box.At(296, 22, 110, 110)),
        House.Label("rewards_all_done", Box.At(24, 136, 654, 44), Fonts.Heading),
        House.Label("rewards_all_done_desc", Box.At(24, 178, 654, 32), Fonts.Note),
    };

    private static DailyRewardDayItem Day(int i)
    {
        var amount = new Text { Font = Fonts.Subheading, ShrinkTo = 0.7f };
        var card = new DayCard
        {
            Name = new Text { Font = Fonts.Chip, ShrinkTo = 0.7f },
            Amount = amount,
            AmountHolder = new SceneObject("Amount", Box.Sized(64, 36, 0, -60)) { amount },
            Tick = House.Tick(Box.Sized(32, 32, 34, -60)),
        };
        // Mask, edge and card share one radius, so the square head is cut to the rounded corners.
        // DailyRewardDayItem shows this only when today is completed, and turns the name white to
        // stand out on the dark head.
        var today = new SceneObject("Today")
        {
            new Mask { Radius = Radii.MatchCard },
            new Panel { Fill = SKColors.Transparent, Radius = Radii.MatchCard, Border = Colours.DarkBlue, BorderWidth = 4 },
            new SceneObject("Head", Box.At(0, 0, 126, 44)) { new Panel { Fill = Colours.DarkBlue } },
        };
        // The index counts from 0, as the streak does in RewardsView; the number shown counts from
        // 1.
        var day = new DailyRewardDayItem { DayNumber = i + 1, Card = card, TodayState = today };
        var size = i == DailyRewardTable.Days - 1 ? 58 : 66;
        // The object need not be kept, as day is added to it and leads back to it. With five days
        // the last card starts at 18 + 135 * 4 = 558 and ends at 684, which leaves the same 18 at
        // the right as at the left.
        _ = new SceneObject("Day", Box.At(18 + 135 * i, 72, 126, 168))
        {
            card.Face,
            today,
            new SceneObject("Name", Box.At(10, 6, 106, 36)) { card.Name },
            new SceneObject("Prize", Box.Sized(size, size, 0, -2)) { card.Prize },
            card.AmountHolder,
            card.Tick,
            day,
        };
        return day;
    }
}
