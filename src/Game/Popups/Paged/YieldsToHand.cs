namespace Game.Popups;

/// <summary>Closes a popup that came unasked as soon as something beside it is pressed, or a letter typed. Both still do their work.</summary>
internal sealed class YieldsToHand : SceneComponent
{
    public required SceneObject Sheet { get; init; }

    protected override void Wake() => Stage.Keys.TypedFreely += WhileAlive<string>(_ => Object.Get<PopUp>()?.DismissPopup());

    protected override void Frame()
    {
        if (Stage.Input.PressedNow && !Sheet.Box.CoversCanvasPoint(Stage.Input.Place))
        {
            Object.Get<PopUp>()?.DismissPopup();
        }
    }
}
