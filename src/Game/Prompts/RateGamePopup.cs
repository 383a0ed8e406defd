/*
 * Takes a rating from the player and acts on it. Pressing a star goes through OnRatingChange,
 * which lights the stars and brings in the rate button; that button then runs RateGame, while
 * closing runs MaybeLater. Both count the offer with RateGameController, whose cooldown depends on
 * it. ShowSupportEmail is static and needs no open popup.
 */
using KovCenterTool;

/// <summary>Asks for stars. A good rating leads to the game's page, and is never asked for again.</summary>
public sealed class RateGamePopup : PopUp
{
    /// <summary>
    /// Zero until a star is pressed, and again when star 1 is pressed while it is the highest.
    /// </summary>
    private int currentRating;

    public required IReadOnlyList<RateGameStar> Stars { get; init; }

    public required Button RateGameButton { get; init; }

    /// <summary>Opens a mail to support that says which game and which player it is about.</summary>
    public static void ShowSupportEmail()
    {
        var device = $"{System.Runtime.InteropServices.RuntimeInformation.OSDescription} "
            + $"[{System.Globalization.CultureInfo.CurrentUICulture.EnglishName}]";
        // The line with the name is left out when there is none, and only a line break takes its
        // place.
        var body = $"G:{KovCenterSettings.GetGameStringId(KovCenterSettings.GameId)}\nU:{KovCenterSettings.UserId}\n"
            + $"V:{App.Current.Version}\n"
            + $"L:{UserStateUtil.Data.Preferences.PlayerLocale}\nD:{device}\n"
            + (KovCenterSettings.Username is { Length: > 0 } name ? $"Username: {name}\n\n" : "\n")
            + Texts.Get("rate_game_email_body") + "\n\n";
        // A configured address that isn't valid gives way to the default one.
        var to = KovCenterSettings.SupportEmailAddress.IsValidEmail()
            ? KovCenterSettings.SupportEmailAddress
            : KovCenterSettings.DefaultSupportEmailAddress;
        KovCenter.Report("Contact");
        // Subject and body are escaped, as spaces, line breaks and "&" would otherwise break up
        // the query of the mailto link.
        Links.Current.Open(
            $"mailto:{to}?subject={Uri.EscapeDataString(Texts.Get("rate_game_email_subject"))}&body={Uri.EscapeDataString(body)}");
    }

    /// <summary>The highest lit star goes out when it is pressed; any other becomes the highest.</summary>
    public void OnRatingChange(int rating)
    {
        // With 4 stars lit, pressing the fourth gives 3, and pressing the second gives 2.
        currentRating = rating == currentRating ? rating - 1 : rating;
        var newlyLit = 0;
        foreach (var star in Stars)
        {
            var isLit = star.StarRatingInt <= currentRating;
            // Only stars that light up now wait their turn. Going from 1 to 4, stars 2, 3 and 4
            // start after 0, 0.05 and 0.1 seconds. Activated must be read before Show overwrites
            // it.
            star.Show(isLit, delay: isLit && !star.Activated ? 0.05f * newlyLit++ : 0);
        }

        RateGameButton.Interactable = true;
        RateGameButton.Object.ScaleTo(1, Motion.PopupIn).With(Ease.OutBack);
    }

    public void RateGame()
    {
        // Counted before the rating is looked at, so a low one starts the cooldown too.
        RateGameController.CountOffer();
        // A low rating isn't saved as rated, so the question can come back after its cooldown.
        if (currentRating < RateGameController.MinimumRating)
        {
            AnalyticsInterface.Instance.OnRatedGameTooLow(currentRating);
        }
        else
        {
            SaveDataManager.Instance.SaveRatedGame();
            AnalyticsInterface.Instance.OnRatedGame(currentRating);
            ServicePages.Open(ServicePages.Store);
        }

        DismissPopup();
    }

    public void MaybeLater()
    {
        RateGameController.CountOffer();
        AnalyticsInterface.Instance.OnDismissRateGame();
        DismissPopup();
    }

    protected override void Wake()
    {
        foreach (var star in Stars)
        {
            star.Clicked += () => OnRatingChange(star.StarRatingInt);
        }

        // It keeps its place until the first star is pressed.
        RateGameButton.Interactable = false;
        // The scale of zero hides the button without taking it out of the layout; OnRatingChange
        // brings it to 1.
        RateGameButton.Box.Scale = default;
        RateGameButton.Clicked += RateGame;
    }

    protected override void FirstShown() => AnalyticsInterface.Instance.OnShownRateGame();

    /// <summary>
    /// Closing is an answer as well: it has to count the offer, or the cooldown would not start.
    /// </summary>
    protected override void CloseClicked() => MaybeLater();
}
