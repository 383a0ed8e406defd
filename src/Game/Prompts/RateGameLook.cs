/*
 * Builds the rating popup: a row of five unlit stars above the rate button. The star components
 * are read back from the row's children and given to RateGamePopup, which handles the presses.
 */
namespace Game.Prompts;

internal static class RateGameLook
{
    [Template("Prefabs/Popups/RateGame")]
    public static SceneObject Make()
    {
        // Range gives the ratings 1 to 5, and the popup's list of stars keeps that order.
        var stars = new SceneObject("Stars", Box.Sized(560, 112)) { new Row(), Enumerable.Range(1, 5).Select(Star) };
        var rate = Buttons.Primary("rate_game_button");
        return new PopupBuilder().Close().Art("own/head-rating", 250).Title("rate_game_title").Body("rate_game_description")
            .Add(stars).Button(rate, "Rate", 380)
            .Build(new RateGamePopup { Stars = [.. stars.Children.Select(star => star.Get<RateGameStar>()!)], RateGameButton = rate });
    }

    private static SceneObject Star(int rating)
    {
        // The star holds the same picture that is its child, so changing the name there changes
        // what is seen.
        var picture = House.Picture("own/rating-star-unlit", Box.Fill);
        return new SceneObject($"Star{rating}", Box.Sized(112, 112))
        {
            new RateGameStar { StarRatingInt = rating, Image = picture.Get<Picture>()! },
            picture,
        };
    }
}
