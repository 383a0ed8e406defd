namespace Game.Events;

/// <summary>Hides a popup while the page of a player in its ranking is open, as pages lie below popups.</summary>
internal sealed class StatsDetour
{
    private readonly PopUp popup;
    private bool isAside;

    public StatsDetour(PopUp popup)
    {
        this.popup = popup;
        Stage.Current.Scenes.Leaving += popup.WhileAlive<string>(_ => GiveUp());
    }

    public void StepAside() => (isAside, popup.Object.Active) = (true, false);

    public void ComeBack() => (isAside, popup.Object.Active) = (false, true);

    /// <summary>A match was begun from that page. The home screen offers again what is still due.</summary>
    private void GiveUp()
    {
        if (isAside)
        {
            popup.DismissPopup();
        }
    }
}
