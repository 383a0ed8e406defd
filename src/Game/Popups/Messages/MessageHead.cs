namespace Game.Popups;

/// <summary>The pieces above a message's buttons.</summary>
public sealed class MessageHead
{
    public Picture Art { get; } = new();

    public Text Title { get; } = new();

    public Text Description { get; } = new();

    /// <summary>A popup that begins with these.</summary>
    public PopupBuilder Begin() => new PopupBuilder().Art(Art, 216).Title(Title).Body(Description);
}
