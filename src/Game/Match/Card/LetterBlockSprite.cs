namespace MatchMain;

/// <summary>One slot of a score line: its bonus, a letter that is tried out, or a hint's letter.</summary>
public sealed class LetterBlockSprite : SceneComponent
{
    private TileType bonus;

    public required LetterSlot Slot { get; init; }

    public required PetalBurst HintEffect { get; init; }

    public void SetData(ScoreLineData line, int pos)
    {
        bonus = line.bonuses[pos];
        Slot.Enabled = true;
    }

    public void ShowLetter(string? letter, int pointsValue)
    {
        Slot.Bonus = BonusSquares.Of(bonus);
        Slot.Filling = letter == null ? SlotFilling.Empty : SlotFilling.Preview;
        Slot.Letter = letter?.ToUpperInvariant() ?? "";
        Slot.Points = pointsValue;
    }

    public void ShowHint(string letter)
    {
        Slot.Filling = SlotFilling.Hint;
        Slot.Letter = letter.ToUpperInvariant();
    }

    /// <summary>A new letter of the hint pops up.</summary>
    public void ShowHintEffect()
    {
        HintEffect.Play();
        Object.Box.Scale = new(0.5f);
        Object.ScaleTo(1, 0.35f).With(Ease.OutBack);
    }

    /// <summary>The slot is free again.</summary>
    public void Show() => Slot.Enabled = true;

    /// <summary>A tile lies on the slot now.</summary>
    public void Hide() => Slot.Enabled = false;
}
