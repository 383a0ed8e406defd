namespace Game.Rewards;

/// <summary>At home, what the last matches gave flies to the balances that the screen shows, and these count up.</summary>
public sealed class RewardFlights : SceneComponent
{
    private const int MostPieces = 6;
    private const float Size = 56;
    private const float Begins = 0.5f;
    private const float Follows = 0.07f;
    private const float Gathers = 0.35f;
    private const float Flies = 0.5f;

    protected override void Wake() => RewardManager.Instance.MatchRewardsPaid += WhileAlive<IReadOnlyList<EventReward>>(Show);

    // The screen has just been made. By the end of this step it knows its balances.
    private void Show(IReadOnlyList<EventReward> rewards) => After(0, () =>
    {
        foreach (var same in rewards.GroupBy(reward => reward.Currency))
        {
            var picture = RewardPictures.NameOf(same.Key);
            if (Find.All<Balance>().FirstOrDefault(balance => balance.Icon == picture) is { } balance)
            {
                Fly(same.Key, same.Sum(reward => reward.Amount), balance);
            }
        }
    });

    private void Fly(EventCurrencies currency, int amount, Balance balance)
    {
        var (before, all) = (balance.Amount - amount, balance.Amount);
        balance.Amount = before;
        for (var i = 0; i < Math.Min(amount, MostPieces); i++)
        {
            var isFirst = i == 0;
            Send(balance, Begins + i * Follows, () =>
            {
                if (!isFirst)
                {
                    return;
                }

                AudioManager.instance?.PlaySound(RewardPictures.SoundOf(currency));

                // The service may have told the balance meanwhile.
                if (balance.Alive() && balance.Amount == before)
                {
                    balance.CountTo(all);
                }
            });
        }
    }

    /// <summary>Springs up somewhere in the middle, then goes to the balance.</summary>
    private void Send(Balance balance, float delay, Action landed)
    {
        var piece = new SceneObject("Piece", Box.Sized(Size, Size)) { new Picture { Name = balance.Icon, TakesHits = false } };
        var (sin, cos) = MathF.SinCos(Random.Shared.NextSingle() * MathF.Tau);
        var middle = new Vector2(cos, sin) * 110;
        Object.Add(piece);
        piece.Box.Scale = default;
        piece.ScaleTo(1, Gathers).With(Ease.OutBack).Delay(delay);
        piece.MoveTo(middle, Gathers).With(Ease.OutQuart).Delay(delay).Then(() =>
            piece.MoveTo(balance.IconObject.Box.CanvasPosition, Flies).With(Ease.InCubic).Then(() =>
            {
                piece.Destroy();
                landed();
            }));
    }
}
