/*
 * Draws the progress from the player's level to a goal level as a bar with stops.
 * LockedTabOverlay.Init calls Show, which reads level and experience from the user data, replaces
 * the stops and lets the gold bar grow. The owner supplies the scene objects, and the fixed
 * positions here must agree with the track that LockedTabLook lays out.
 */
using Game.Match.Overlays;

namespace Game.Home;

/// <summary>The way from the player's level to the one that opens something, and how many matches it may take.</summary>
public sealed class LevelWay : SceneComponent
{
    private const float First = 86;
    private const float Last = 616;
    private const float Height = 78;
    private const float Seconds = 0.6f;

    // With more levels between, only the next one and the goal are shown.
    private const int MostLevels = 6;

    public required SceneObject Gold { get; init; }

    public required SceneObject Levels { get; init; }

    public required Picture Goal { get; init; }

    public required Text Matches { get; init; }

    public void Show(int goal, string icon)
    {
        var (tables, data) = (GameData.Instance, UserStateUtil.Data);
        var level = data.CurrentLevel;
        if (level >= goal)
        {
            return;
        }

        Goal.Name = icon;
        Matches.Translate("locked_matches_to_go", ProgressionManager.MatchesUntil(goal));
        Levels.DestroyChildren();
        // Level 3 with goal 8 gives six stops, 106 apart; goal 9 gives only 3, 4 and 9, 265 apart.
        // The early return above leaves at least two stops, so the division below is never by
        // zero.
        int[] stops = goal - level < MostLevels ? [.. Enumerable.Range(level, goal - level + 1)] : [level, level + 1, goal];
        var step = (Last - First) / (stops.Length - 1);
        for (var i = 1; i < stops.Length - 1; i++)
        {
            Levels.Add(Stop(stops[i], First + i * step));
        }

        Levels.Add(Badge(level, First + 44));
        Levels.Add(Badge(goal, Last + 46, down: 47));

        // Part of the way lies below the portrait.
        var reached = 50 + (step - 84) * data.CurrentExp / Math.Max(1, tables.GetRelativeLevelUnlockRequirement(level));
        // With stops 106 apart the bar ends between 50 and 72: it comes out at the rim of the
        // portrait's ring, whose radius is 50, and stops just before the next level's rim at 73.
        Gold.Count(0, 1, Seconds, part => Gold.Box.Size = Gold.Box.Size with { X = Math.Max(1, reached * part) }).With(Ease.OutQuart);
    }

    private static SceneObject Stop(int level, float x) => new("Level", Box.Around(new(x, Height), 66))
    {
        new Blossom { Colour = Colours.Unfilled, TakesHits = false },
        new SceneObject("Number") { new Text { Content = $"{level}", Font = Fonts.Subheading } },
    };

    private static SceneObject Badge(int level, float x, float down = 36) =>
        BadgeLook.Make("Level", Box.Around(new(x, Height + down), 36), Colours.Purple, SKColors.White, new Text
        {
            Content = $"{level}",
            Font = Fonts.Small,
            Colour = SKColors.White,
        });
}
