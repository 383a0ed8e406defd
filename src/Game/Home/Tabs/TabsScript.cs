namespace Default;

/// <summary>The bar of tabs at the foot of the home screen.</summary>
public sealed class TabsScript : SceneComponent
{
    public required IReadOnlyList<Tabs> All { get; init; }

    /// <summary>Null outside the home screen.</summary>
    public static TabsScript? getInstance() => InScene<TabsScript>.Instance;

    /// <summary>Moves the highlight to the view that is showing now.</summary>
    public void UpdateTab(HomeTab oldView)
    {
        var view = HomeModel.getInstance().currentView;
        if (oldView == view)
        {
            return;
        }

        foreach (var tab in All)
        {
            tab.IsHighlighted = tab.View == view;
        }
    }

    /// <summary>Goes to a view as a click on its tab does.</summary>
    public void Open(HomeTab view)
    {
        var oldView = HomeModel.getInstance().currentView;
        HomeScreen.getInstance()?.TabClicked(view);
        UpdateTab(oldView);
    }

    public void TabClicked(Tabs tab)
    {
        if (tab.View == HomeTab.shop)
        {
            AnalyticsInterface.Instance.OnShopOpened(popupShop: false, fromTab: true);
        }

        Open(tab.View);
    }

    public void HomeTabClick() => Open(HomeTab.home);

    public void ShopClicked()
    {
        AnalyticsInterface.Instance.OnShopOpened(popupShop: false, fromTab: false);
        Open(HomeTab.shop);
    }

    protected override void Wake()
    {
        InScene<TabsScript>.Instance = this;
        foreach (var tab in All)
        {
            tab.Clicked += () => TabClicked(tab);
        }
    }
}
