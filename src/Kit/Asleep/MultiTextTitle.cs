namespace Game.Widgets;

/// <summary>One title shown by several labels at once, as words and their copies behind them.</summary>
public sealed class MultiTextTitle : SceneComponent
{
    private Text[]? texts;

    /// <summary>The term that the title shows; empty for words that code sets.</summary>
    public string TranslationsKey { get; set; } = "";

    private Text[] Labels => texts ??= [.. Object.FindAll<Text>(inactive: true)];

    /// <summary>Shows these words, whatever language comes.</summary>
    public void SetText(string text)
    {
        foreach (var label in Labels)
        {
            label.Content = text;
        }

        TranslationsKey = "";
    }

    /// <summary>Shows the term again, in the player's language from now on.</summary>
    public void UpdateTranslation()
    {
        texts = null;
        if (string.IsNullOrEmpty(Texts.Current.Find(TranslationsKey)))
        {
            return;
        }

        foreach (var label in Labels)
        {
            label.Key = TranslationsKey;
        }
    }

    protected override void Wake()
    {
        if (!string.IsNullOrWhiteSpace(TranslationsKey))
        {
            UpdateTranslation();
        }
    }
}
