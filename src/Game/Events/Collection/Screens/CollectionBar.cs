/*
 * Draws a collection's progress as a bar with a level number at its end. Make builds the scene
 * objects around the two parts that Show later fills from the tiers in CollectionEventMethods; the
 * collectable's place stays without a picture until CollectionArt.ShowCollectables runs over the
 * look.
 */
using BrastelApi.Happenings;
using Game.Events;

/// <summary>The way to a collection's next prize, with that prize's number at its end.</summary>
public sealed class CollectionBar : SceneComponent
{
    public required Bar Bar { get; init; }

    public required Text RewardLevelText { get; init; }

    /// <param name="box">88 high.</param>
    public static CollectionBar Make(Box box)
    {
        var bar = new CollectionBar
        {
            Bar = new Bar { Back = Colours.Track, Shadow = null, Text = { Font = Fonts.Subheading } },
            RewardLevelText = new Text { Font = Fonts.Answer, Colour = SKColors.White },
        };
        _ = new SceneObject("Progress", box)
        {
            new SceneObject("Bar", Box.Inset(44, 18, 50, 18)) { bar.Bar },
            CollectionArt.Piece(42, 44, 80),
            new SceneObject("Level", Box.Around(new(box.Width - 50, 44), 78))
            {
                new Blossom { Border = SKColors.White, BorderWidth = 4 },
                new SceneObject("Number") { bar.RewardLevelText },
            },
            bar,
        };
        return bar;
    }

    public void Show(HappeningData happening, int count)
    {
        var collection = CollectionEventMethods.Get();
        Bar.Jump(0);
        if (collection.GetNextRewardTierFromCount(happening, count) is { } next)
        {
            // With tiers at 10, 25 and 50 and a count of 12, the bar reads "12 / 25" at 0.48, and
            // the level is index 1 plus 1, so "2".
            SetFillBar(count, next.ItemsNeeded);
            RewardLevelText.Content = $"{collection.GetNextRewardTierIndexFromCount(happening, count) + 1}";
        }
        else
        {
            (Bar.Text.Key, Bar.Value, RewardLevelText.Content) = ("max_collection_tier_reached", 1, "!");
        }
    }

    /// <summary>
    /// Without the cast, whole-number division would give 0 until the goal is reached. The goal
    /// mustn't be 0.
    /// </summary>
    public void SetFillBar(int current, int required) => (Bar.Label, Bar.Value) = ($"{current} / {required}", (float)current / required);
}
