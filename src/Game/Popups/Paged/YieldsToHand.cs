namespace Game.Popups;

/// <summary>Closes a popup that came unasked as soon as something beside it is pressed. The press still does its work.</summary>
internal sealed class YieldsToHand : SceneComponent
{
    public required SceneObject Sheet { get; init; }

    protected override void Frame()
    {
        if (Stage.Input.PressedNow && !Sheet.Box.CoversCanvasPoint(Stage.Input.Place))
        {
            Object.Get<PopUp>()?.DismissPopup();
        }
    }
}
