using System.Numerics;

namespace Engine;

/// <summary>A thing with a front and a back, such as a card: only the side that is turned to the player shows.</summary>
public sealed class TwoSided : SceneComponent
{
    public required SceneObject Front { get; init; }

    /// <summary>Made as it looks from its own side.</summary>
    public required SceneObject Back { get; init; }

    // After the clips, which turn it.
    protected internal override int Order => 1000;

    protected internal override void Added() => Back.Box.Turn = new Vector3(0, 180, 0);

    protected internal override void Enable() => Show();

    protected internal override void LateFrame() => Show();

    private void Show()
    {
        Front.Active = Box.ShowsFront;
        Back.Active = !Front.Active;
    }
}
