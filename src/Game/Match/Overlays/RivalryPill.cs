namespace Game.Match.Overlays;

/// <summary>The wins of two people against each other, between their scores. The winner's number goes up last.</summary>
public sealed class RivalryPill : SceneComponent
{
    private const float Earliest = 1.6f;
    private const float BeforeCounting = 0.8f;

    private double madeAt;

    public required Text Wins { get; init; }

    public required ClipPlayer Clips { get; init; }

    /// <summary>The record may come before or after the pill's turn.</summary>
    public void ShowRivalWinsWhenReady(UserVersusInfo record, bool hasWon, Action counted)
    {
        var wait = Math.Max(0, Earliest - (float)(Clock.Current.GameTime - madeAt));
        Write(record.YourWins - (hasWon ? 1 : 0), record.TheirWins - (hasWon ? 0 : 1));
        After(wait, () =>
        {
            Object.Opacity = 1;
            Clips.Play();
        });
        After(wait + BeforeCounting, () => IncrementWinsCounter(record));
        After(wait + 2 * BeforeCounting, counted);
    }

    protected override void Wake() => (Object.Opacity, madeAt) = (0, Clock.Current.GameTime);

    private void IncrementWinsCounter(UserVersusInfo record)
    {
        Write(record.YourWins, record.TheirWins);
        Wins.Object.Punch(0.3f, 0.4f, swings: 2);
    }

    private void Write(int yours, int theirs) => Wins.Content = $"{Math.Max(0, yours)} : {Math.Max(0, theirs)}";
}
