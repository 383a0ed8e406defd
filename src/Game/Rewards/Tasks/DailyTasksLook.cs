/*
 * Builds the daily tasks popup: a head with title, countdown, token bar and the day's reward,
 * above a scrolling list of task rows. The list starts empty, and DailyTasksPopup.Initialise fills
 * it from the controller's active tasks. DoneHeader is made apart, since the popup adds it only
 * once a completed task calls for it.
 */
namespace Game.Rewards;

internal static class DailyTasksLook
{
    [Template("Prefabs/Popups/DailyTasksPopup")]
    public static SceneObject Make()
    {
        var time = new CountdownChip(TimeBy.Server, "time_new_in");
        var popup = new DailyTasksPopup
        {
            Title = new Text { Font = Fonts.Title, ShrinkTo = 0.7f },
            Countdown = time.Countdown,
            TokenBar = new Bar { Text = { Font = Fonts.Subheading } },
            TokenTransform = House.Picture("own/task-token", Box.At(48, 174, 84, 84)),
            MainReward = GenericRewardItem.Make(Box.At(440, 134, 140, 140)),
            MainRewardHop = new ClipPlayer(PrizeClips.Hop),
            ClaimButton = Buttons.Claim(),
            List = new ScrollList(new Column { Spacing = 14, Padding = new Edges(0, 12, 0, 22) }) { MostHeight = 756 },
        };
        popup.MainReward.ShowAmountForOneQuantity = false;
        popup.MainReward.Object.Add(popup.MainRewardHop);
        // The claim button lies over the token bar (x 164 to 414 within 104 to 482), so the popup
        // keeps it hidden until it can be used and then fades the bar out.
        return new PopupBuilder()
            .Close()
            .Art("own/head-daily-tasks", 316,
            [
                new SceneObject("Title", Box.At(56, 12, 504, 72)) { popup.Title },
                new SceneObject("Time", Box.Sized(0, 44, 0, 48)) { time },
                new SceneObject("Tokens", Box.At(104, 190, 378, 52)) { popup.TokenBar },
                popup.TokenTransform,
                popup.MainReward.Object,
                new SceneObject("ClaimDay", Box.At(164, 174, 250, 76)) { popup.ClaimButton },
            ])
            .Add(new SceneObject("Tasks", Box.Sized(632, 756)) { popup.List, House.SoftEnd(width: 592) }, gap: 10, below: 14)
            .Build(popup);
    }

    public static SceneObject DoneHeader() => House.Label("daily_tasks_done_today", Box.Sized(576, 44), Fonts.Subheading, Align.Left);
}
