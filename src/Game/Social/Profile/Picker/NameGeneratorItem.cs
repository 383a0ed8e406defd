/// <summary>A word on a wheel. It grows and darkens towards the middle.</summary>
public sealed class NameGeneratorItem : SceneComponent
{
    private const float SmallestScale = 32 / 42f;

    public required Text Text { get; init; }

    public float CurrentY => Box.Y;

    public void SetText(string term) => Text.Content = term;

    public void MoveY(float by) => SetY(CurrentY + by);

    public void SetY(float y)
    {
        var away = Math.Min(Math.Abs(y) / NameGeneratorSection.NAME_ITEM_HEIGHT, 1);
        Box.Y = y;
        Box.Scale = new(float.Lerp(1, SmallestScale, away));
        Object.Opacity = float.Lerp(1, 0.62f, away);
    }
}
