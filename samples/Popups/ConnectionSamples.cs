/*
 * Shows what a player sees when the game service refuses or stays silent. Most samples go through
 * Explain, which calls Answer to put a new Contact in place and let it hear the given answer, and
 * then opens the offline popup. Social calls Answer directly, because it shows the banner of the
 * social tab instead.
 */
using Default;
using MorlenConnector;

namespace Game.Popups;

internal static class ConnectionSamples
{
    [Sample("ServiceWrongSecrets", Level = 12, Scene = SceneNames.Home)]
    public static void WrongSecrets() => Explain(ServiceAnswer.WrongSecrets);

    [Sample("ServiceNobodyAnswers", Level = 12, Scene = SceneNames.Home)]
    public static void NobodyAnswers() => Explain(ServiceAnswer.Silence);

    [Sample("ServiceTriedAgain", Level = 12, Scene = SceneNames.Home, Ready = 0.5f)]
    public static void TriedAgain(Player robin)
    {
        // The popup must be up before Confirm can be tapped.
        Explain(ServiceAnswer.NothingRuns);
        robin.Tap("Confirm");
    }

    [Sample("ServiceOfTheGame", Level = 12, Scene = SceneNames.Home)]
    public static void OwnService() => Explain(ServiceAnswer.NothingRuns, host: null);

    [Sample("ServiceOfANewerGame", Level = 12, Scene = SceneNames.Home)]
    public static void NewerGame() => Explain(ServiceAnswer.NeedsNewerGame, host: null);

    [Sample("SocialWithoutService", Level = 12, Scene = SceneNames.Home)]
    public static void Social(Player robin)
    {
        Answer(ServiceAnswer.NoSuchAddress, "quintle.example:7350");
        robin.Tap("SocialTab");
        // Network flag and banner are set first, so that CheckEnableFriendsContent runs with both
        // in place.
        Base.App.Current.NetworkReachable = false;
        SocialView.getInstance()!.AvailabilityBanner.Active = true;
        SocialView.getInstance()!.CheckEnableFriendsContent();
    }

    private static void Explain(ServiceAnswer answer, string? host = "10.0.0.5:7350")
    {
        Answer(answer, host);
        PopupManager.Instance!.ShowOfflineErrorPopup();
    }

    private static void Answer(ServiceAnswer answer, string? host)
    {
        // The new Contact is set before Hear, so the answer reaches the one that carries this
        // host.
        World.Current.Set(new Contact { Host = host });
        Contact.Current.Hear(answer);
    }
}
