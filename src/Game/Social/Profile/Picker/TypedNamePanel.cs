/// <summary>The field in which the player writes a name.</summary>
public sealed class TypedNamePanel : SceneComponent
{
    private const int LongestName = 20;

    public required TextField Input { get; init; }

    public required Button EditNameButton { get; init; }

    /// <summary>In the pencil's place while the player types.</summary>
    public required Button OkButton { get; init; }

    public required SceneObject Rule { get; init; }

    /// <summary>In the rule's place while there is no name.</summary>
    public required SceneObject InvalidName { get; init; }

    public required Button UseButton { get; init; }

    public required Button PickRandomNameButton { get; init; }

    /// <summary>
    /// Reading trims, so a field that holds only spaces counts as having no name, although Input
    /// keeps them.
    /// </summary>
    public string Name
    {
        get => Input.Value.Trim();
        set
        {
            Input.Value = value;
            ShowState();
        }
    }

    public void Activate() => Stage.Keys.Give(Input);

    protected override void Wake()
    {
        Input.Limit = LongestName;
        // Works on one character at a time: whitespace of whatever kind becomes a plain space, and
        // the rest is validated as a name of one character. FirstOrDefault gives '\0' when
        // validation leaves nothing.
        Input.Filter = (_, _, typed) => char.IsWhiteSpace(typed) ? ' ' : UsernameUtil.ValidateUsername($"{typed}").FirstOrDefault();
        Input.Changed += _ => ShowState();
        Input.FocusChanged += ShowState;
        Input.Ended += _ =>
        {
            if (Name != "")
            {
                AudioManager.instance?.PlaySound("Onb_Profile_BigButtonSwoosh");
            }
        };
        EditNameButton.Clicked += Activate;
        OkButton.Clicked += Input.Leave;
    }

    private void ShowState()
    {
        // An empty field counts as missing only without the keyboard, so a player who clears it to
        // type afresh sees no warning. UseButton is stricter and is disabled as soon as the
        // trimmed name is empty.
        var isMissing = Name == "" && !Input.HasKeyboard;
        (EditNameButton.Object.Active, OkButton.Object.Active) = (!Input.HasKeyboard, Input.HasKeyboard);
        (Rule.Active, InvalidName.Active) = (!isMissing, isMissing);
        UseButton.Interactable = Name != "";
    }
}
