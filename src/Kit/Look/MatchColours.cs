namespace Game.Look;

/// <summary>The scenery that only a match has: its mat by day and at dusk, the sun of the daily challenge, a victory.</summary>
internal static class MatchColours
{
    public static readonly (SKColor Top, SKColor Bottom) Day = (SKColor.Parse("#62BAEF"), SKColor.Parse("#3787CD"));
    public static readonly SKColor MatEdge = SKColor.Parse("#9AD8FA");
    public static readonly (SKColor Top, SKColor Bottom) Dusk = (SKColor.Parse("#4B96D3"), SKColor.Parse("#27569B"));
    public static readonly SKColor DuskEdge = SKColor.Parse("#7FC0EA");

    /// <summary>The places of the tray, and the deeper one of the rack.</summary>
    public static readonly SKColor Sunk = SKColor.Parse("#3314468C");
    public static readonly SKColor SunkRack = SKColor.Parse("#5914468C");
    public static readonly Shadow LowGroove = new(4, 3.5f, SKColor.Parse("#400A2864"), Inner: true);

    public static readonly SKColor Away = SKColor.Parse("#DDE3EE");
    public static readonly SKColor LaterPetal = SKColor.Parse("#9A58B2");
    public static readonly SKColor GoldPetal = SKColor.Parse("#FFC533");
    public static readonly SKColor SideGold = SKColor.Parse("#B87404");
    public static readonly Shadow BelowPoints = new(14, 8, SKColor.Parse("#40A5330A"));

    public static readonly SKColor Sunlight = SKColor.Parse("#FFE2A0");
    public static readonly SKColor SunShade = SKColor.Parse("#F28A30");
    public static readonly Shadow BelowSun = new(24, 18, SKColor.Parse("#59A04A14"));
    public static readonly Fill Sunrise = Fill.Down("#FFE3A8", "#FFB45E");

    public static readonly Fill Victory = Fill.Down(
        (0, SKColor.Parse("#FFC94D")), (0.36f, SKColor.Parse("#FA9A62")), (0.6f, Colours.Pink), (1, Colours.LightBlue));

    /// <summary>The groove in which a word is laid.</summary>
    public static Panel RackWell() => new() { Fill = SunkRack, Radius = Radii.Rack, Shadow = Shadows.Groove };

    /// <summary>The place of one tile on the mat.</summary>
    public static Panel TileWell(float radius = Radii.MatchCard) => new() { Fill = Sunk, Radius = radius, Shadow = LowGroove };
}
