namespace Game.Rewards;

/// <summary>Sees to it that each waiting prize has one popup, and gets a new one when that goes without paying.</summary>
public sealed class WaitingPrizes
{
    private readonly Dictionary<string, SceneObject?> popups = [];

    public void Add(WaitingPrize prize)
    {
        UserStateUtil.Data.WaitingPrizes.Add(prize);
        UserStateUtil.WriteDataToDisk(UserStateUtil.Data);
        UserStateUtil.OnceWritten(() => Offer(prize));
    }

    /// <summary>Gives it a popup, unless it has one or was paid.</summary>
    public void Offer(WaitingPrize prize)
    {
        foreach (var gone in popups.Where(popup => !popup.Value.Alive()).ToList())
        {
            popups.Remove(gone.Key);
        }

        if (prize.IsWaiting && !HasPopup(prize))
        {
            popups[prize.Id] = Show(prize);
        }
    }

    /// <summary>At home: shows what was left over when the game ended, or when all popups were closed at once.</summary>
    public void OfferAgain()
    {
        if (Stage.Current.Scenes.Active != SceneNames.Home)
        {
            return;
        }

        var data = UserStateUtil.Data;
        foreach (var prize in data.WaitingPrizes.FindAll(prize => !HasPopup(prize)))
        {
            if (prize.Kind is not (PrizeKind.DailyReward or PrizeKind.Flying))
            {
                Offer(prize);
                continue;
            }

            // Their day or their starting place is gone, so they come like the rewards of a match.
            UserStateUtil.InOneWrite(() =>
            {
                data.WaitingPrizes.Remove(prize);
                UserStateUtil.WriteDataToDisk(data);
                RewardManager.Instance.AwardCurrencyBarRewards(data, prize.Reveal(), prize.FromLocation, prize.LinkID);
            });
        }
    }

    /// <returns>The popup, or whatever else pays the prize as long as it lives.</returns>
    private static SceneObject? Show(WaitingPrize prize) => prize.Kind switch
    {
        PrizeKind.Chest => PopupManager.Instance?.ShowCurrencyChestBoxPopUp(prize),
        PrizeKind.DailyReward => PopupManager.Instance?.ShowDailyRewardPopup(prize),
        PrizeKind.Flying => FlyingPrize.Send(prize),
        PrizeKind.CardPack => PopupManager.Instance?.ShowCardPackPopup(prize),
        PrizeKind.Cards => PopupManager.Instance?.ShowAwardShardPopup(prize),
        PrizeKind.SpareCards => PopupManager.Instance?.ShowAwardShardRefundPopup(prize),
        PrizeKind.TileBack => Celebrate(prize),
        _ => null,
    };

    private static SceneObject? Celebrate(WaitingPrize prize)
    {
        var tile = prize.Rewards[0].ToProgressionRewardContainer() as ProgressionRewardUnlockableContainer;
        var popup = tile == null ? null : PopupManager.Instance?.Celebrate(tile);
        popup?.Seen += () => prize.Pay();
        return popup?.Object;
    }

    private bool HasPopup(WaitingPrize prize) => popups.GetValueOrDefault(prize.Id).Alive();
}
