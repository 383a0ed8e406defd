namespace MatchMain;

/// <summary>Counts the gem balance to its newest value. A <see cref="GemBalance"/> anywhere on the screen shows it.</summary>
public sealed partial class ScoreCardCanvasScript
{
    private const float CountUp = 0.5f;

    private Tween? gemCount;
    private long? gems;

    /// <summary>The balance grew, or shrank, or counts on the way.</summary>
    public event Action? GemsChanged;

    public event Action? GemsWon;

    /// <summary>What is shown at the moment.</summary>
    public long Gems => gems ?? 0;

    public void UpdateDiamondsText(long amount)
    {
        var isCounting = gemCount is { IsDone: false };
        gemCount?.Stop();
        if (gems is not { } from)
        {
            ShowGems(amount);
            return;
        }

        if (!isCounting && amount > from && !(MatchOverlayController.HasInstance && MatchOverlayController.Instance!.IsOutroActive))
        {
            GemsWon?.Invoke();
            AudioManager.instance?.RepeatPlayOverTime(
                "LootBoxItemGetGem", 0.65f, 0.08f, 0.45f, AudioSourceChannel.Secondary, 0.3f, 1);
        }

        gemCount = Object.Count(0, 1, CountUp, part => ShowGems(from + (long)Math.Round((amount - from) * (double)part)))
            .Then(() => CompletedCurrencyUpdate(amount));
    }

    public void CompletedCurrencyUpdate(long amount) => ShowGems(amount);

    private void ShowGems(long amount)
    {
        gems = amount;
        GemsChanged?.Invoke();
    }
}
