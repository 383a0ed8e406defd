namespace Game.Widgets;

/// <summary>A white disc of 74 beside the matches, with a time or a count below its picture.</summary>
public sealed class Toast : Button
{
    private readonly Chip chip = new() { Font = Fonts.Small };
    private readonly SceneObject pill;

    public Toast()
    {
        pill = new SceneObject("Pill", new Box { AnchorMin = new(0.5f, 0), AnchorMax = new(0.5f, 0), Offset = new(0, -4.5f), ExtraSize = new(48, 27) })
        {
            new Row { FitsWidth = true },
            chip,
        };
        Side = 0;
        Shadow = Shadows.Toast;
        IconSize = 56;
    }

    public Text Time => chip.Text;

    protected override void Added()
    {
        base.Added();
        Object.Add(pill);
    }
}
