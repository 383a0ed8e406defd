/*
 * Draws the switch between the hub's two lists and offers a press area for each half. It doesn't
 * act on presses itself: TilesHubSlide subscribes to both areas, swaps the lists and then calls
 * Select to move the pill and swap the text colours.
 */
namespace Game.Collections;

/// <summary>The two halves of the hub's switch; a dark pill slides to the chosen one.</summary>
public sealed class HubTabs : Widget
{
    /// <summary>
    /// Distance from the middle of the switch to the middle of either half. The pill is 344 wide,
    /// twice this, so it fills one half whether it stands at -172 or at 172.
    /// </summary>
    private const float Half = 172;

    /// <summary>
    /// Starts on the left, in keeping with the white InProgressText and the dark inventoryText.
    /// </summary>
    private readonly SceneObject pill = new("Pill", Box.Sized(344, 60, -Half))
    {
        new Panel { Fill = Colours.DarkBlue, Radius = Radii.Pill },
    };
    private readonly Text inventoryText = new() { Key = "tiles_hub_inventory", Font = Fonts.Subheading };

    public HubTabs()
    {
        Parts.Add(new Panel { Radius = Radii.Pill, Shadow = Shadows.Pill });
        Parts.Add(pill);
        Parts.Add(new SceneObject("InProgressTab", Box.Sized(336, 72, -Half)) { InProgressButton, InProgressText });
        Parts.Add(new SceneObject("AllTilesTab", Box.Sized(336, 72, Half)) { InventoryButton, inventoryText });
    }

    public Clickable InProgressButton { get; } = new ButtonArea();

    public Clickable InventoryButton { get; } = new ButtonArea();

    public Text InProgressText { get; } = new() { Font = Fonts.Subheading, Colour = SKColors.White };

    public void Select(bool inventory)
    {
        pill.MoveTo(new Vector2(inventory ? Half : -Half, 0), 0.3f).With(Ease.OutQuart);
        (InProgressText.Colour, inventoryText.Colour) = inventory ? (Colours.Text, SKColors.White) : (SKColors.White, Colours.Text);
    }
}
