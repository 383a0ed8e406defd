using BrastelApi;

namespace Game.Start;

/// <summary>Others shall see a name too; players change it when they like.</summary>
internal sealed class GuestProfile
{
    private const double SecondsBetweenTries = 3;

    private double nextTry;

    /// <summary>Called again and again: it asks only while a name is missing, and once more after each refusal.</summary>
    [Awaits(Feature.Profiles, "once, upload a random picture of the AvatarDataTable with ImageUploader.UploadTextureDirectly")]
    public void SetupGuestModeProfile()
    {
        if (Clock.Current.RealTime < nextTry)
        {
            return;
        }

        nextTry = Clock.Current.RealTime + SecondsBetweenTries;
        var root = Brastel.Instance!;
        if (root.IsLoggedIn && root.Get<UserMethods>() is { } user && !user.CorePlayerData.HasUsername())
        {
            nextTry = double.PositiveInfinity;
            user.RequestUpdateUsername(Texts.Get("guest_name"))
                .Then(_ => WhatsNewController.Instance.SaveDisplayedAllWhatsNewSettings())
                .Catch(error => Log.Error($"[Controller] The guest has no name yet: {error.Message}"))
                .Finally(() => nextTry = Clock.Current.RealTime + SecondsBetweenTries);
        }
    }
}
