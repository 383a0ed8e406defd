namespace KovCenterTool;

/// <summary>How a request stands: a plain line, a note in a pale box, or a password in a golden one.</summary>
public sealed class StatusElement : TextElement
{
    public required SceneObject Note { get; init; }

    public required Text NoteHeading { get; init; }

    public required Text NoteBody { get; init; }

    public required SceneObject Secret { get; init; }

    public required Text SecretHeading { get; init; }

    public required Text Password { get; init; }

    public override string Text
    {
        get => base.Text;
        set
        {
            base.Text = value;
            ShowOnly(Label.Object);
        }
    }

    public void ShowError(string key) => Text = $"<color=#FF0000>{Localisation.GetString(key)}</color>";

    public void ShowNote(string heading, string body = "")
    {
        (NoteHeading.Content, NoteBody.Content) = (heading, body);
        ShowOnly(Note);
    }

    /// <param name="text">Its last line is the password.</param>
    public void ShowSecret(string text)
    {
        var lines = text.Split('\n');
        (SecretHeading.Content, Password.Content) = (string.Join(' ', lines[..^1]), lines[^1]);
        ShowOnly(Secret);
    }

    private void ShowOnly(SceneObject shown)
    {
        foreach (var kind in Object.Children)
        {
            kind.Active = kind == shown;
        }
    }
}
