using Kov.Core.UI;

namespace Game.Look;

/// <summary>The game's colours by what they are for.</summary>
public static class Colours
{
    public static readonly SKColor DarkBlue = KovPalette.DarkBlue;
    public static readonly SKColor Purple = KovPalette.Purple;
    public static readonly SKColor Orange = KovPalette.Orange;

    public static readonly SKColor Text = DarkBlue;
    public static readonly SKColor TextSoft = SKColor.Parse("#5A67A8");
    public static readonly SKColor Surface = SKColors.White;
    public static readonly SKColor SurfaceQuiet = SKColor.Parse("#E9F7FF");
    public static readonly SKColor Page = SKColor.Parse("#F3FAFF");
    public static readonly SKColor Pale = SKColor.Parse("#CBEBFC");
    public static readonly SKColor SwitchOff = SKColor.Parse("#C9DDEF");
    public static readonly SKColor Dim = SKColor.Parse("#AD18205C");

    /// <summary>Behind prizes that fly at home, with no popup around them.</summary>
    public static readonly SKColor DeepDim = Dim.WithAlpha(207);

    public static readonly SKColor Amber = SKColor.Parse("#F9A21E");

    /// <summary>The ring around what can be claimed.</summary>
    public static readonly SKColor Claimable = SKColor.Parse("#FFD35C");
    public static readonly SKColor Online = SKColor.Parse("#2FBF63");
    public static readonly SKColor Right = SKColor.Parse("#2FA85A");
    public static readonly SKColor Wrong = SKColor.Parse("#D2460C");
    public static readonly SKColor WrongText = SKColor.Parse("#A5330A");
    public static readonly SKColor Locked = SKColor.Parse("#E1EEF8");
    public static readonly SKColor Pending = SKColor.Parse("#EEF0FC");
    public static readonly SKColor OwnRow = SKColor.Parse("#FFE9B0");
    public static readonly SKColor Cream = SKColor.Parse("#FFF3D0");
    public static readonly SKColor Pink = SKColor.Parse("#F4ACCD");
    public static readonly SKColor FireOrange = SKColor.Parse("#EA581B");
    public static readonly SKColor LightBlue = SKColor.Parse("#A1DAF8");

    /// <summary>Behind the portrait on the card of the daily challenge.</summary>
    public static readonly SKColor DailyBand = SKColor.Parse("#FFD9A8");
    public static readonly SKColor LostBand = SKColor.Parse("#D5DEF7");

    /// <summary>Discs behind faces and initials.</summary>
    public static readonly IReadOnlyList<SKColor> Pastels =
        [.. "#FFD9A8 #D9C7F0 #CFE9B4 #FFC6DD #BFE6FA #FFE3A3 #C7DCF7 #F8C9B8 #F5D6F0 #CDEFE3".Split(' ').Select(SKColor.Parse)];

    /// <summary>The groove of a bar on a white ground.</summary>
    public static readonly SKColor Track = SKColor.Parse("#E1F5FF");

    /// <summary>The part of a meter that is still to be filled.</summary>
    public static readonly SKColor Unfilled = SKColor.Parse("#DCE9F5");

    /// <summary>The edge below white things.</summary>
    public static readonly SKColor SideLight = SKColor.Parse("#A9D3EE");
    public static readonly SKColor SideLightOnBlue = SKColor.Parse("#6FB0DA");

    /// <summary>The edge below purple things.</summary>
    public static readonly SKColor SideDarkBlue = SKColor.Parse("#141D57");
    public static readonly SKColor SidePurple = SKColor.Parse("#4E2160");

    public static readonly Fill Sky = Fill.Down((0, SKColor.Parse("#A1DAF8")), (0.55f, SKColor.Parse("#D4F0FF")));
    public static readonly Fill HomeSky = Fill.Down((0, SKColor.Parse("#8FD3F7")), (0.4f, SKColor.Parse("#D9F2FF")), (1, SKColor.Parse("#E1F5FF")));
    public static readonly Fill Mat = Fill.Down("#62BAEF", "#3787CD");
    public static readonly Fill Gold = Fill.Down(Claimable, Amber);
    public static readonly Fill OpenStep = Fill.Down(Cream, SKColor.Parse("#FFE09A"));

    /// <summary>Behind a prize or an offer.</summary>
    public static readonly Fill Glow = Fill.Round((0, SKColor.Parse("#FFF0BD")), (0.55f, SKColor.Parse("#FFC65C")), (1, SKColor.Parse("#F68B3C")));
    public static readonly Fill Sides = Fill.Down("#A1DAF8", "#6DBCEB");

    /// <summary>Time that runs out.</summary>
    public static readonly Fill Hurry = Fill.Down("#F26A28", "#DE4C10");
}
