using System.Globalization;

namespace MatchMain;

/// <summary>The player's gems on the corner of a button that takes some.</summary>
public sealed class GemBalance : SceneComponent
{
    // The gem and the room around both.
    private const float BesideNumber = 46;

    public required Chip Chip { get; init; }

    public required PetalBurst Burst { get; init; }

    private static ScoreCardCanvasScript? Card => ScoreCardCanvasScript.getInstance();

    protected override void Enable()
    {
        if (Card is { } card)
        {
            card.GemsChanged += Show;
            card.GemsWon += Burst.Play;
            Show();
        }
    }

    protected override void Disable()
    {
        if (Card is { } card)
        {
            card.GemsChanged -= Show;
            card.GemsWon -= Burst.Play;
        }
    }

    /// <summary>The chip grows with its number.</summary>
    private void Show()
    {
        Chip.Label = Card!.Gems.ToString(CultureInfo.InvariantCulture);
        Box.Width = MathF.Ceiling(Chip.Text.Measure().X) + BesideNumber;
    }
}
