namespace Game.Events;

/// <summary>Leads from a popup to the page of a player in its ranking, and back.</summary>
internal sealed class StatsDetour
{
    private readonly PopUp popup;

    public StatsDetour(PopUp popup)
    {
        this.popup = popup;
        Stage.Current.Scenes.Leaving += popup.WhileAlive<string>(_ => GiveUp());
    }

    private static PopupManager Popups => PopupManager.Instance!;

    public void StepAside() => Popups.StepAside();

    public void ComeBack() => Popups.ComeBack(popup.Object);

    /// <summary>A match was begun from that page. The home screen offers again what is still due.</summary>
    private void GiveUp()
    {
        if (!popup.Object.Active)
        {
            popup.DismissPopup();
        }
    }
}
