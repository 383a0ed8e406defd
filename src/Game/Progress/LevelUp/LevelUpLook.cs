/*
 * Builds the scene of the level-up popup and hands its movable parts to the LevelUpPopup that
 * fills and animates them. Make creates the number, blossom, reward row and button before the
 * builder chain, because the layout and the popup must hold the same objects. The reward row
 * starts empty, and the popup calls Prize through MakeReward once it knows the rewards.
 */
namespace Game.Progress;

internal static class LevelUpLook
{
    [Template("Prefabs/Popups/LevelUp")]
    public static SceneObject Make()
    {
        var number = new Text { Font = Fonts.Headline, Colour = SKColors.White, ShrinkTo = 0.6f };
        // The number is a child of the blossom, so it grows along when the popup scales the
        // blossom.
        var blossom = new SceneObject("Blossom", Box.At(178, 20, 260, 260))
        {
            new Blossom { Side = Colours.SidePurple, SideHeight = 10 },
            new SceneObject("Number", Box.Inset(44, 20, 44, 10)) { number },
        };
        var rewards = new SceneObject("Rewards", Box.Sized(PopupBuilder.TextWidth, 140))
        {
            new Row { Along = Place.Middle, Beside = Place.Start },
        };
        var (description, next) = (new Text(), Buttons.Primary("button_continue"));
        // Pieces may fly in a full circle, 0 to 360; LevelUpPopup sets them off when the number
        // changes.
        var cheer = Confetti.Shower();
        (cheer.Direction, cheer.Speed, cheer.Drag, cheer.Life) = (new(0, 360), new(500, 1100), 0.8f, new(1.8f, 3));
        var made = new PopupBuilder(up: -10)
            .Behind(new SceneObject("Light") { new Mask(), PrizeClips.TurningRays(Box.Sized(3800, 3800, 0, 230)) }.Faint())
            .Headline("level_up_title")
            .Art("own/head-level-up", 300, blossom)
            .Over(new SceneObject("Cheer", Box.At(270, 110, 100, 100)) { cheer })
            .Title("level_up_congratulations")
            .Body(description)
            .Add(rewards, gap: 26)
            .Button(next, width: 380)
            .Build(new Default.Popups.LevelUpPopup
            {
                Blossom = blossom,
                Cheer = cheer,
                LevelText = number,
                Description = description,
                RewardsSection = rewards,
                MakeReward = Prize,
                ContinueButton = next,
            });
        var confetti = Confetti.Make();
        made.Add(confetti);
        confetti.Place = 2;
        return made;
    }

    /// <summary>
    /// Hands back the same object, so it fits into the builder chain.
    /// </summary>
    private static SceneObject Faint(this SceneObject thing)
    {
        thing.Opacity = 0.45f;
        return thing;
    }

    /// <summary>
    /// The item is centred across the box: 24 + 92 + 24 = 140.
    /// </summary>
    private static SceneObject Prize(EventReward reward) =>
        new("Prize", Box.Sized(140, 140)) { GenericRewardItem.Make(Box.At(24, 0, 92, 92), reward).Object };
}
