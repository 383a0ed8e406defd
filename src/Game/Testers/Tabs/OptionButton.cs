namespace Game.Testers;

/// <summary>Runs its option. Many change nothing that can be seen, so it flashes.</summary>
internal sealed class OptionButton : SceneComponent
{
    private const float Flash = 0.15f;

    public required Option Option { get; init; }

    public required Button Button { get; init; }

    protected override void Wake()
    {
        var usual = Button.Kind;
        Button.Clicked += () =>
        {
            Button.Kind = ButtonKind.Gold;
            After(Flash, () => Button.Kind = usual);
            Option.Press();
        };
    }
}
