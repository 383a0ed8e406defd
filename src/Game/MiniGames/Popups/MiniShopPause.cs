namespace RuruVeze;

/// <summary>Shows nothing itself: it keeps the level at rest for as long as the gem shop is open.</summary>
public class MiniShopPause : RuruVezePopup
{
    public override void Init()
    {
        base.Init();

        // The shop needn't be the last: a purchase ends with popups of its own.
        PopupManager.Instance?.OnLastPopupDismissed += WhileAlive<PopupTypes>(_ => Hide());
    }

    public override void Show()
    {
        if (IsOpen)
        {
            return;
        }

        base.Show();
        if (ConnectionManager.HasConnectionElsePopup())
        {
            PopupManager.Instance?.ShowShopPopup();
        }
        else
        {
            Hide();
        }
    }
}

/// <summary>After the shop the level goes on if the gems suffice now, and ends if they don't.</summary>
public sealed class MiniShopLevelRetryPopup : MiniShopPause
{
    public override void Hide()
    {
        if (!IsOpen)
        {
            return;
        }

        base.Hide();
        if (Game.RetryCost is { } cost && Purse.Gems.CanPay(cost))
        {
            Game.RetryClicked(cost);
        }
        else
        {
            Leave();
        }
    }
}
