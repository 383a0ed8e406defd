/*
 * Turns a click on a booster button into a paid action. ClickBooster checks the game state, the
 * running booster and the receiver, Pay settles the cost, and Act runs the receiver and reports
 * start and end by events. The flag isBoosterActive spans all of ExecuteTime, so clicks in that
 * time are dropped, not queued.
 */
namespace RuruVeze;

/// <summary>Takes a booster from the inventory or its price in gems, and lets it act: one at a time.</summary>
public sealed class BoostersController : SceneComponent
{
    private RuruVezeMatchData matchData = null!;
    private bool isBoosterActive;

    public required BoostersView View { get; init; }

    public void Init(IEnumerable<BoosterSettings> settings, RuruVezeMatchData data)
    {
        matchData = data;
        View.Initialize(settings.Select(entry => new BoosterModel(entry)));
        EventSystem.Subscribe(EventKey.BoosterClick, ClickBooster);
    }

    public void Dispose() => View.Dispose();

    /// <summary>
    /// Tries the inventory first and gems only when that fails. False means that neither was spent,
    /// and the caller then opens the shop.
    /// </summary>
    private static bool Pay(BoosterModel booster)
    {
        if (InventoryController.Instance.TrySpendAmount(EventCurrencies.MiniGameBooster, 1, booster.BoosterId))
        {
            return true;
        }

        if (!Purse.Gems.CanPay(booster.GemCost))
        {
            return false;
        }

        Purse.Gems.Spend(booster.GemCost, booster.BoosterId);
        return true;
    }

    /// <summary>Nothing is paid for a booster that would do nothing.</summary>
    private void ClickBooster(RuruVezeEvent news)
    {
        var booster = ((BoosterClickEvent)news).Model;
        // A missing receiver gives null here, which is not true, so the click ends before anything
        // is paid.
        if (matchData.State != RuruVezeGameState.Playing || isBoosterActive || booster.Receiver?.CanUse() != true)
        {
            return;
        }

        if (Pay(booster))
        {
            Act(booster, booster.Receiver);
        }
        else
        {
            RuruVezeController.Instance?.ShowShop(RuruVezePopupType.MiniShopBoosters);
        }
    }

    private void Act(BoosterModel booster, IBoosterController receiver)
    {
        // Set before Use, so that a click raised during the work is refused. It is cleared only
        // after the end event has been triggered, so listeners to that event still find it set.
        isBoosterActive = true;
        After(booster.ExecuteTime, () =>
        {
            EventSystem.TriggerEvent(new BoosterActionEndEvent());
            isBoosterActive = false;
        });
        receiver.Use();
        EventSystem.TriggerEvent(new BoosterActionStartEvent(booster.BoosterType));
        foreach (var sound in receiver.Sounds)
        {
            AudioManager.instance?.PlaySound(sound, AudioSourceChannel.Secondary);
        }
    }
}
