namespace Game.Widgets;

/// <summary>A small sheet over a screen. Its corner, a click beside it and Escape close it.</summary>
public abstract class SmallSheet : Sheet, ITakesEscape
{
    public virtual bool Escaped()
    {
        var isOpen = !IsLeaving;
        Close();
        return isOpen;
    }

    protected override void Wake()
    {
        Paper.Close.Clicked += Close;
        Ground.Clicked += Close;
    }
}
