/// <summary>The portrait at home as the button of the profile's menu. It leans towards the pointer.</summary>
public sealed class OwnPortraitButton : Clickable
{
    public required ProfileDropDown Menu { get; init; }

    protected override void OnClick() => Menu.Button_DropdownPressed();

    protected override void Show(ClickState state) => Object.ScaleTo(
        state switch
        {
            ClickState.Pressed => 0.96f,
            ClickState.Highlighted or ClickState.Selected => 1.05f,
            _ => 1,
        },
        Motion.Hover);
}
