namespace Game.Look;

/// <summary>What a button says by its colours. Orange goes, purple pays with gems, white does the rest.</summary>
public sealed record ButtonKind(Fill Face, SKColor Side, SKColor Text, SKColor TopLight = default, SKColor TextShadow = default)
{
    public static readonly ButtonKind Primary = new(
        Fill.Down("#F26A28", "#DE4C10"), SKColor.Parse("#A5330A"), SKColors.White,
        SKColor.Parse("#59FFFFFF"), SKColor.Parse("#80822400"))
    {
        Shadow = SKColor.Parse("#52A5330A"),
    };

    public static readonly ButtonKind Price = new(
        Fill.Down("#8F4AA6", "#7A3B8F"), Colours.SidePurple, SKColors.White,
        SKColor.Parse("#47FFFFFF"))
    {
        DisabledText = SKColor.Parse("#BF717171"),
        Shadow = SKColor.Parse("#524E2160"),
    };

    /// <summary>Something waits to be claimed.</summary>
    public static readonly ButtonKind Gold = new(
        Fill.Down(SKColor.Parse("#FFC23D"), Colours.Amber), SKColor.Parse("#C77404"), Colours.Text, SKColor.Parse("#66FFFFFF"))
    {
        Shadow = SKColor.Parse("#47C77404"),
    };

    public static readonly ButtonKind Secondary = new(SKColors.White, Colours.SideLight, Colours.Text);
    public static readonly ButtonKind OnBlue = Secondary with { Side = Colours.SideLightOnBlue };

    public static readonly ButtonKind OnGold = Secondary with { Side = SKColor.Parse("#D9822B") };
    public static readonly ButtonKind Quiet = new(SKColor.Parse("#E1F5FF"), Colours.SideLight, Colours.Text)
    {
        Shadow = SKColor.Parse("#1C26358C"),
    };

    /// <summary>Any kind that can't be pressed now.</summary>
    public static readonly ButtonKind Disabled = new(
        SKColor.Parse("#D5E3EF"), SKColor.Parse("#B7CADB"), SKColor.Parse("#5F7399"));

    /// <summary>Strong colours shine on to the ground a little.</summary>
    public SKColor Shadow { get; init; } = Shadows.Button.Colour;

    public SKColor DisabledText { get; init; } = SKColor.Parse("#5F7399");
}
