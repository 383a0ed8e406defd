namespace Game.Widgets;

/// <summary>Lays a term out letter by letter, and again when the language changes.</summary>
public sealed class SpelledWord : SceneComponent
{
    public required string Term { get; init; }

    /// <summary>Gets a letter, its place, and how many there are.</summary>
    public required Func<char, int, int, SceneObject> MakeTile { get; init; }

    protected override void Wake()
    {
        Spell();
        Texts.Current.LanguageChanged += WhileAlive(Spell);
    }

    private void Spell()
    {
        Object.DestroyChildren();
        var word = Texts.Get(Term);
        Object.Add(word.Select((letter, place) => MakeTile(letter, place, word.Length)));
    }
}
