namespace KovCenterTool;

/// <summary>Keeps the text of its object in the help centre's language.</summary>
public sealed class LocalisedString : SceneComponent
{
    public required string Key { get; init; }

    public bool Caps { get; init; } = true;

    public void UpdateText() => SetText(Localisation.GetString(Key));

    public void SetText(string text)
    {
        text = text.Replace(@"\n", "\n").Replace(">", "");

        // Greek capitals drop their accents, which no simple rule does.
        var isUpper = Caps && Localisation.GetCurrentLanguage() != Language.EL;
        Object.Get<Text>()?.Content = isUpper ? Localisation.ToUpper(text) : text;
    }

    public string GetText() => Object.Get<Text>()?.Content ?? "";

    protected override void Enable() => UpdateText();

    protected override void Start()
    {
        Localisation.RegisterForUpdates(this);
        UpdateText();
    }
}
