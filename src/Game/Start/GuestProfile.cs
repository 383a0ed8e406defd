using BrastelApi;

namespace Game.Start;

/// <summary>Others shall see a name and a face too; players change them when they like.</summary>
internal sealed class GuestProfile
{
    private const double SecondsBetweenTries = 3;

    private double nextTry;
    private bool hasPicture;

    /// <summary>Called again and again: it asks only while a name is missing, and once more after each refusal.</summary>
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
            if (!hasPicture)
            {
                hasPicture = true;
                ImageUploader.Instance.UploadTextureDirectly(GameData.Instance.AvatarDataTable.Shuffled()[0].AvatarSprite);
            }

            user.RequestUpdateUsername(Texts.Get("guest_name"))
                .Then(_ => WhatsNewController.Instance.SaveDisplayedAllWhatsNewSettings())
                .Catch(error => Log.Error($"[Controller] The guest has no name yet: {error.Message}"))
                .Finally(() => nextTry = Clock.Current.RealTime + SecondsBetweenTries);
        }
    }
}
