namespace Journeys;

/// <summary>What a player does when an advert comes.</summary>
public static class AdvertViewer
{
    /// <summary>Sits through it, and closes it.</summary>
    public static void WatchAdvert(this Player player)
    {
        player.Until("an advert comes", () => player.Sees("Advert") != null);
        player.Until("the advert has run out", () => player.Sees("Advert/Waiting") == null);
        player.CloseAdvert();
    }

    /// <summary>Closes it as soon as it lets the player.</summary>
    public static void CloseAdvert(this Player player)
    {
        player.Until("an advert comes", () => player.Sees("Advert") != null);
        player.Wait(0.5f);
        player.Tap("Advert/Close");
        player.Wait(0.1f);
    }
}
