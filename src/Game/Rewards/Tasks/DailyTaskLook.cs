/*
 * Builds the scene objects of one row in the daily tasks popup. The template method creates the
 * row's component first and then places its parts in the tree, so component and scene share the
 * same instances. DailyTasksPopup.BuildRows makes rows through the template name, and
 * DailyTasksTaskItem.ShowRewards calls the other two methods to fill whichever holder suits the
 * task's state.
 */
namespace Game.Rewards;

internal static class DailyTaskLook
{
    public const string Template = "Rewards/DailyTask";

    [Template(Template)]
    public static SceneObject Make()
    {
        var row = new DailyTasksTaskItem
        {
            Icon = new Picture(),
            Description = new Text { Font = Fonts.Subheading, Align = Align.Left, Wraps = true, ShrinkTo = 0.7f, LineHeight = 1 },
            Progress = new Bar { Shadow = null, Text = { Font = Fonts.Small } },
            Highlight = ClaimLook.Highlight(),
            Tick = ClaimLook.Tick(Box.At(516, 32, 54, 54)),
            ClaimButton = Buttons.Claim(),
            RewardsBeside = new SceneObject("Beside", Box.At(476, 4, 104, 110)) { new Column { Along = Place.Middle, Spacing = 8 } },
            RewardsBelow = new SceneObject("Below", Box.At(110, 66, 320, 38)) { new Row() },
            Burst = new CurrencyBurstAnimator { Settings = new() { Size = 56 } },
        };
        // Some parts share a place and rely on the row's state to show only what fits.
        // RewardsBelow (66 to 104 down) covers the progress bar (68 to 100), and the tick, the
        // claim button and RewardsBeside all lie right of x 434.
        return new SceneObject("Task", Box.Sized(592, 118))
        {
            House.QuietRow(),
            row.Highlight,
            new SceneObject("Disc", Box.At(18, 21, 76, 76))
            {
                new Ellipse { Fill = Colours.OwnRow },
                new SceneObject("Icon", Box.Sized(54, 54)) { row.Icon },
            },
            new SceneObject("Description", Box.At(110, 12, 322, 48)) { row.Description },
            new SceneObject("Progress", Box.At(110, 68, 322, 32)) { row.Progress },
            row.RewardsBeside,
            row.RewardsBelow,
            row.Tick,
            ClaimLook.Button(row.ClaimButton, Box.At(434, 24, 144, 66)),
            row.Burst,
            row,
        };
    }

    /// <summary>
    /// The item is returned as well as added, because the row's claim later reads its reward and
    /// counts its amount down.
    /// </summary>
    public static GenericRewardItem Reward(EventReward reward, SceneObject holder)
    {
        var item = GenericRewardItem.Make(Box.At(0, 0, 38, 38), reward, AmountPlace.Beside);
        item.AmountText.Font = Fonts.Subheading;
        holder.Add(new SceneObject("Prize", Box.Sized(104, 38)) { item.Object });
        return item;
    }

    public static IconAmount Tokens(int amount, SceneObject holder)
    {
        var tokens = new IconAmount { Icon = "own/task-token", Amount = amount, Along = Place.Start };
        holder.Add(new SceneObject("Tokens", Box.Sized(104, 38)) { tokens });
        return tokens;
    }
}
