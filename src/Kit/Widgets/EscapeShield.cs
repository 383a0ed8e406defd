namespace Game.Widgets;

/// <summary>For what covers the screen and can't be left: nothing behind it hears Escape.</summary>
public sealed class EscapeShield : SceneComponent, ITakesEscape
{
    public bool Escaped() => true;
}
