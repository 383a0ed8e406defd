namespace Game.Widgets;

/// <summary>A clickable place that draws nothing itself, and sounds as a button does.</summary>
public sealed class ButtonArea : Clickable
{
    protected override bool IsTabStop => false;

    protected override void OnClick() => AudioManager.instance?.PlaySound("UIClickForward");
}
