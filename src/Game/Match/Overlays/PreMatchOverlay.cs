using Base;
using Engine;

/// <summary>Covers the screen between an advertisement and the match after it.</summary>
public sealed class PreMatchOverlay : SceneComponent
{
    public static PreMatchOverlay getInstance() => World.Current.Find<PreMatchOverlay>()!;

    protected override void Wake() => World.Current.Set(this);

    public void ShowPreMatchOverlay()
    {
    }

    public void HidePreMatchOverlay()
    {
    }

    public void SetAlphaZero()
    {
    }
}
