using Engine;

namespace Kov.Core.Shop.Ui;

/// <summary>Four margins, as the parameters of a view name them.</summary>
public sealed record Padding(int Left = 0, int Right = 0, int Top = 0, int Bottom = 0)
{
    public Edges ToRectOffset() => new(Left, Top, Right, Bottom);
}
