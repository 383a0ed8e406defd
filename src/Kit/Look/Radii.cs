/*
 * Names corner radii as constants, which lets them serve as default values of parameters, as
 * MatchCard does in MatchColours.TileWell.
 */
namespace Game.Look;

/// <summary>How round corners are.</summary>
public static class Radii
{
    public const float Slot = 16;
    public const float PointsBlock = 22;
    public const float MatchCard = 28;
    public const float ActionButton = 30;
    public const float Rack = 34;
    public const float Panel = 36;
    public const float EventCard = 38;
    public const float Sheet = 40;
    public const float Mat = 48;
    public const float Popup = 52;
    public const float Pill = 1000;
}
