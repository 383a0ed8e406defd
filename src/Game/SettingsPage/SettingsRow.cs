namespace Game.SettingsPage;

/// <summary>One switch of the settings, with its name and what it does.</summary>
public sealed class SettingsRow : SceneComponent
{
    public required Toggle Toggle { get; init; }

    public required Text Title { get; init; }

    public required Text Description { get; init; }

    /// <summary>It can't be switched before that level.</summary>
    public void Lock(string term, int level)
    {
        Toggle.Interactable = false;
        Toggle.Sign = "signs/lock-simple-fill";
        Title.Colour = Description.Colour = Colours.TextSoft;
        Description.Translate(term, level);
    }
}
