/*
 * Assembles the template "Match/Head" from parts that other look classes and the helpers here
 * make. Most parts go two ways: into the scene tree, and as a reference into the one
 * MainCanvasScript, which therefore needs no search by name. The headers for two players, for solo
 * play and for the daily streak are all built, whatever the kind of match. The chest meter stands
 * in the tree without such a reference.
 */
using Game.Match.Actions;
using MatchMain;

namespace Game.Match.Header;

/// <summary>What stands on the tabs of the score card, the blossom between them, and the action buttons.</summary>
internal static class HeadLook
{
    [Template("Match/Head")]
    public static SceneObject Make()
    {
        // The header factories return the component, which the script needs; the tree below takes
        // the scene object behind it through Object.
        var player = PlayerHeaderLook.Make("Player", Align.Left, Colours.Orange);
        var opponent = PlayerHeaderLook.Make("Opponent", Align.Right, Colours.Purple);
        var solo = SoloHeaderLook.Make();
        var streak = DailyHeaderLook.Streak();
        var bubble = ThinkingBubbleLook.Make();
        var menu = Disc("signs/list-bold");
        var tip = DailyHeaderLook.Tip();
        var actions = ActionBarLook.Make();
        var trail = new BlossomTrail();
        // Created bare, because both the blossom and the script need this same text; Blossom gives
        // it its font and colour.
        var multiplier = new Text();
        var blossom = Blossom(multiplier);
        return new SceneObject("Head")
        {
            player.Object,
            opponent.Object,
            solo.Object,
            streak.Object,
            blossom,
            new SceneObject("MenuButton", Box.At(20, 44, 60, 60)) { menu },
            actions.Object,
            tip,
            new SceneObject("PointsTrail") { trail },
            bubble.Object,
            new MainCanvasScript
            {
                Actions = actions,
                DailyTip = tip,
                PointsTrail = trail,
                Player = player,
                Opponent = opponent,
                Solo = solo,
                Streak = streak,
                OpponentThinkBubble = bubble,
                MenuButton = menu,
                Multiplier = multiplier,
                MultiplierBlossom = blossom,
            },
            ChestMeterLook.Make(),
        };
    }

    /// <summary>A round white button in the side margin.</summary>
    public static Button Disc(string sign) => new() { Icon = sign, IconSize = 32, Side = 5, Shadow = Shadows.Pill };

    /// <summary>Between the players, with the round's multiplier on it.</summary>
    public static SceneObject Blossom(Text multiplier)
    {
        (multiplier.Font, multiplier.Colour) = (Fonts.Score, SKColors.White);
        // The centre is at x = 319 + 56 = 375, the same as that of the card area in MeterLook, 24
        // + 702 / 2.
        return new SceneObject("Multiplier", Box.At(319, 22, 112, 112))
        {
            new Blossom { Colour = Colours.Purple, Side = Colours.SidePurple, SideHeight = 9, TakesHits = false },
            new SceneObject("Number", Box.Inset(0, 4, 0, 0)) { multiplier },
        };
    }
}
