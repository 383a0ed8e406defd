namespace Global;

/// <summary>The full-screen pages that lie over a scene. There are none yet.</summary>
[Awaits(Feature.Popups, "the page stack")]
public sealed class SlidesScript
{
    public static SlidesScript getInstance() => World.Current.Get<SlidesScript>();

    /// <summary>No page is open.</summary>
    public bool isEmpty => true;

    public bool ChatIsVisible => false;

    public void ShowStats(DisplayUser user, string origin)
    {
    }

    public void CloseAllSlides()
    {
    }
}
