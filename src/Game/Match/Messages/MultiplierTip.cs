/// <summary>The tip that names the bonus squares.</summary>
public sealed class MultiplierTip : SceneComponent
{
    /// <summary>Each name's text and its term.</summary>
    public required IReadOnlyList<(Text Text, string Term)> Names { get; init; }

    protected override void Wake()
    {
        foreach (var (text, term) in Names)
        {
            text.Content = "=  " + Texts.Get(term);
        }
    }
}
