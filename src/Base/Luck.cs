namespace Base;

/// <summary>
/// The chance behind what happens to a player: cards, gifts, opponents. Whoever wants the same story twice puts a
/// generator of their own here; what only decorates draws from <see cref="Random.Shared"/> and leaves the story alone.
/// </summary>
public sealed class Luck
{
    public static Luck Current => World.HasCurrent ? World.Current.Get<Luck>() : new();

    public Random Random { get; set; } = Random.Shared;
}
