namespace Game.Look;

/// <summary>What a chip or badge says by its colours.</summary>
public sealed record ChipKind(Fill Fill, SKColor Text)
{
    /// <summary>It is your turn to do something.</summary>
    public static readonly ChipKind Now = new(Colours.Amber, Colours.Text);
    public static readonly ChipKind Invite = new(Colours.Pale, Colours.Text);
    public static readonly ChipKind Info = new(Colours.DarkBlue, SKColors.White);

    /// <summary>For a coloured ground.</summary>
    public static readonly ChipKind White = new(Colours.Surface, Colours.Text);

    /// <summary>Counts what is new.</summary>
    public static readonly ChipKind Alert = new(SKColor.Parse("#D2460C"), SKColors.White);

    /// <summary>Counts what you own.</summary>
    public static readonly ChipKind Owned = new(Colours.DarkBlue, SKColors.White);
}
