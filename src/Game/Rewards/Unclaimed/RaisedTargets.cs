namespace Game.Rewards;

/// <summary>Lifts the places where rewards are counted above a popup's dim, and puts them back.</summary>
public sealed class RaisedTargets
{
    private const float GearSeconds = 0.2f;

    private readonly Dictionary<Layer, (int Level, bool Enabled, bool TakesInput)> lifted = [];
    private TopCurrencyBar? balances;

    public static RaisedTargets Current => World.Current.Get<RaisedTargets>();

    public bool AreUp => balances.Alive();

    /// <summary>The balances, and whatever else the currency flies to: the level bar, a toast, the portrait.</summary>
    public void RaiseFor(EventCurrencies currency)
    {
        if (!RewardUtil.IsRewardTopBarCurrency(currency))
        {
            return;
        }
        RaiseCurrencyBar();
        var target = TopCurrencyBar.GetTaggedTransformForCurrency(currency);
        var isBehindPage = SlidesScript.IsSlideOpen && target?.FindAbove<SlideBase>() == null;
        if (target != null && target.FindAbove<TopCurrencyBar>() == null && !isBehindPage)
        {
            Raise(target.FindAbove<ToastControllerBase>()?.Object ?? target.FindAbove<Balance>()?.Object ?? target);
        }
    }

    public void RaiseCurrencyBar()
    {
        balances = TopCurrencyBar.Instance;
        balances?.SetSortingOrder(Levels.AbovePopup);
        balances?.SetClickable(false);
        balances?.AnimateSettingsButton(false, duration: GearSeconds);
    }

    public void Raise(SceneObject target)
    {
        if (target.Get<Layer>() is not { } layer)
        {
            target.Add(layer = new Layer { Enabled = false });
        }
        lifted.TryAdd(layer, (layer.Level, layer.Enabled, layer.TakesInput));
        (layer.Level, layer.Enabled, layer.TakesInput) = (Levels.AbovePopup, true, false);
    }

    /// <summary>For a popup that has gone: the targets stay up where the next one has raised them for its own reward.</summary>
    public void Release()
    {
        if (!PopupManager.HasInstance || PopupManager.Instance!.CurrentPopup?.Get<HomeRewardPopupBase>().Alive() != true)
        {
            PutBack();
        }
    }

    public void PutBack()
    {
        foreach (var (layer, before) in lifted)
        {
            (layer.Level, layer.Enabled, layer.TakesInput) = before;
        }
        lifted.Clear();
        if (balances.Alive())
        {
            balances.PutBack(GearSeconds);
        }
        balances = null;
    }
}
