/*
 * Joins a themed text element to a clickable button. Clicks are passed straight on from the
 * button, and colours are written into the button's Kind, from which it takes its face and text.
 * The derived classes choose other theme colours, and some add a picture or an action on click.
 */
namespace KovCenterTool;

public class ButtonElement : TitleElement
{
    public event Action OnClick
    {
        add => Button.Clicked += value;
        remove => Button.Clicked -= value;
    }

    public required Button Button { get; init; }

    /// <summary>Before the label.</summary>
    public Picture? ButtonIcon { get; init; }

    /// <summary>At the end: says what a click does.</summary>
    public Picture? ActionIcon { get; init; }

    public override SKColor TextColor
    {
        get => base.TextColor;
        // The colour goes both to the button's kind and to the label. The with expression makes a
        // changed copy, so a kind that other buttons share stays as it was.
        set => (Button.Kind, base.TextColor) = (Button.Kind with { Text = value }, value);
    }

    /// <summary>
    /// Colours the button's face in place of the Background panel that the base class would fill.
    /// </summary>
    public override SKColor BackgroundColor { set => Button.Kind = Button.Kind with { Face = value }; }

    public override void ApplyTheme() => Style(Theme.ForButtons, Theme.GenericButtonForegroundColor, Theme.GenericButtonBackgroundColor);

    /// <summary>
    /// Label and face are set by the base class; the pictures follow here, so a new foreground
    /// reaches them too.
    /// </summary>
    protected override void Style(Font font, SKColor foreground, SKColor background)
    {
        base.Style(font, foreground, background);
        ActionIcon?.Tint = foreground;

        // A picture in colours keeps them.
        ButtonIcon?.Tint = House.TintOf(ButtonIcon.Name, foreground);
    }
}

public sealed class GenericButton : ButtonElement
{
    public override void ApplyTheme() => Style(Theme.ForTitles, Theme.GenericElementForegroundColor, Theme.GenericButtonBackgroundColor);
}

public sealed class LikeButton : ButtonElement;

public sealed class CategoryButtonElement : ButtonElement
{
    /// <summary>Puts a picture before the name; the blossom for one that isn't known.</summary>
    public void ShowPicture(string? picture)
    {
        Object.Add(CategoryDiscLook.Make(picture));
        // Moves the label to the right of the disc. Without this the name would run under the
        // picture.
        Label.Box.CopyFrom(CategoryDiscLook.RoomBeside);
    }

    public override void ApplyTheme() => Style(Theme.ForButtons, Theme.CategoryForegroundColor, Theme.CategoryBackgroundColor);
}

public sealed class ContactButtonElement : ButtonElement
{
    protected override void Enable() => Localise("contact_us");

    /// <summary>
    /// The help centre is looked up at the click and not at the start. If there is none by then,
    /// only the report is made.
    /// </summary>
    protected override void OnStart() => OnClick += () =>
    {
        KovCenter.Report("Contact");
        KovCenter.Instance?.SupportChatApi.ContactSupport(null);
    };
}
