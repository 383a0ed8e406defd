/*
 * Builds the layer that holds reward previews and the bubble itself. RewardPreviewManager makes
 * the bubble from Template, and RewardPreviewBox then fills it through MakeItem before placing it.
 */
namespace Game.Rewards;

internal static class RewardPreviewLook
{
    public const string Template = "Rewards/PreviewBox";

    [Template(nameof(RewardPreviewManager))]
    public static SceneObject MakeManager() =>
        new("Previews") { new Layer { Level = Levels.AbovePopup, TakesInput = false }, new RewardPreviewManager() };

    [Template(Template)]
    public static SceneObject Make()
    {
        // The width starts at 0 because the row fits it to the items once they are added.
        var items = new SceneObject("Items", Box.Sized(0, 148, 0, 90))
        {
            new Panel { Fill = Colours.DarkBlue, Radius = Radii.MatchCard, Shadow = Shadows.Toast },
            new Row { FitsWidth = true, Padding = new Edges(16, 0) },
        };
        var tail = new SceneObject("Tail", Box.Sized(34, 34, 0, 22)) { new Panel { Fill = Colours.DarkBlue, Radius = 5 } };
        // Turned, the square reaches about 24 from its middle, so its corner shows beyond the
        // bubble's edge.
        tail.Box.Angle = 45;
        // The root has no size: PointAt puts it on the chest and shifts only the items, leaving
        // the tail in place.
        return new SceneObject("RewardPreview", Box.Sized(0, 0))
        {
            tail,
            items,
            new RewardPreviewBox { ItemContainer = items, MakeItem = Item },
        };
    }

    private static SceneObject Item(string picture, string amount) => new("Item", Box.Sized(124, 148))
    {
        House.Picture(picture, Box.At(26, 20, 72, 72)),
        new SceneObject("Amount", Box.At(2, 100, 120, 34)) { new Text { Content = amount, Font = Fonts.Name, Colour = SKColors.White } },
    };
}
