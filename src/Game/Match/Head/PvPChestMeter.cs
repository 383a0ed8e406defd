/*
 * Registers itself with the current world in Wake, which is where getInstance looks it up, so
 * callers must wait until the component has woken.
 */
using Base;
using Engine;

namespace MatchMain;

/// <summary>How full the chest is that matches against others fill.</summary>
public sealed class PvPChestMeter : SceneComponent
{
    public static PvPChestMeter getInstance() => World.Current.Find<PvPChestMeter>()!;

    protected override void Wake() => World.Current.Set(this);

    public void TestShowPvPChest()
    {
    }

    public void UpdatePvPChest()
    {
    }

    public void WinPvPChest()
    {
    }

    public void ResetPvPChest()
    {
    }

    public void IndicatorTapped()
    {
    }
}
