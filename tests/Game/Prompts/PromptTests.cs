/*
 * Tests how the game turns to the player outside of play: asking for a rating, opening a support
 * mail, telling news, and checking an address typed into a form. The tests that need a running
 * game build a TestGame of their own and dispose of it when they end, with the clock, the version
 * or the setting table bent to suit the case. They then act through the controllers or tap as a
 * player would, and read the outcome from Links.Current, the save data or a controller's answer.
 */
using Base;
using Engine;
using Game.Devices;
using Global;
using Journeys;

namespace Game.Tests.Prompts;

public class PromptTests
{
    /// <summary>
    /// Both rating tests start from four classic games played, so that asking for a rating is
    /// possible from day 0.
    /// </summary>
    private static readonly Prepared Regular = new() { Document = data => data.TotalClassicGamesPlayed = 4 };

    [Fact]
    public void A_rating_is_asked_for_four_times_with_growing_pauses()
    {
        using var game = new TestGame(prepared: Regular);
        var askedOn = new List<int>();

        for (var day = 0; day < 60; day++)
        {
            if (RateGameController.Instance.CanRateGame())
            {
                askedOn.Add(day);
                // No popup is shown here, so the test counts the offer itself; the next pause is
                // measured from it.
                RateGameController.CountOffer();
            }

            // The extra minute puts each visit just past a whole number of days, so a pause that
            // ends exactly then is over.
            game.Clock.SetUtc(game.Clock.UtcNow.AddDays(1).AddMinutes(1));
        }

        // The pauses are 3, 7 and 14 days. After the fourth offer on day 24 the remaining 35 days
        // bring no other.
        Assert.Equal([0, 3, 10, 24], askedOn);
    }

    [Theory]
    [InlineData(new[] { 3 }, true)]
    [InlineData(new[] { 3, 3 }, false)]
    [InlineData(new[] { 5, 2 }, false)]
    public void Three_stars_or_more_lead_to_the_games_page(int[] pressed, bool isRated)
    {
        using var game = new TestGame(prepared: Regular);
        PopupManager.Instance!.ShowRateGamePopup();

        // The state after the last tap decides: 5 then 2 counts as two stars, and a second tap on
        // star 3 takes the choice back below three.
        Array.ForEach(pressed, star => game.Player.Tap($"Star{star}"));
        game.Wait(0.5f);
        game.Player.Tap("Rate");

        Assert.Equal(isRated, SaveDataManager.Instance.RatedGame);
        Assert.Equal(isRated, Links.Current.Opened != null);
        Assert.False(RateGameController.Instance.CanRateGame());
    }

    [Fact]
    public void A_name_cant_add_to_a_mail_for_support()
    {
        using var game = new TestGame();
        KovCenterTool.KovCenterSettings.Username = "x&bcc=someone@example.org";

        RateGamePopup.ShowSupportEmail();

        // One '&' gives two parts. A name put in unescaped would bring a second '&' and so a third
        // part.
        Assert.Equal(2, Links.Current.Opened!.Split('&').Length);
    }

    [Theory]
    [InlineData("""{"UseMinVersion":true,"MinVersion":"2.5","UseMaxVersion":true,"MaxVersion":"2.5"}""", true)]
    [InlineData("""{"UseMinVersion":true,"MinVersion":"2.6"}""", false)]
    [InlineData("""{"UseEndDate":true,"EndDate":{"m_dateString":"25/12/2026 00:00:00"}}""", false)]
    [InlineData("""{"UseStartDate":true,"StartDate":{"m_dateString":"soon"}}""", false)]
    [InlineData("""{"BannerSpritePath":"../../icon.png"}""", true)]
    public void News_is_told_once_inside_its_versions_and_days(string limits, bool isTold)
    {
        using var game = new TestGame(before: table => table.EditSetting("WhatsNewSettings", news =>
        {
            news[0]!["UpdateNotesID"] = "other";
            foreach (var (key, value) in System.Text.Json.Nodes.JsonNode.Parse(limits)!.AsObject())
            {
                // A JsonNode can have one parent only, so the parsed value is cloned before it
                // goes into the table.
                news[0]![key] = value!.DeepClone();
            }
        }));
        // Version 2.5.0 has to match a minimum and a maximum of "2.5" alike, so both limits are
        // inclusive and the missing last part counts as zero.
        App.Current.Version = "2.5.0";
        WhatsNewController.Instance.ClearAllSeenIDs(writeToServer: false);

        Assert.Equal(isTold, WhatsNewController.Instance.CheckShowWhatsNewPopup());
        game.Wait(1);
        game.Player.Press(Key.Escape);
        game.Wait(1);

        // False in all cases: news that was told is now seen, and news outside its limits is still
        // outside them.
        Assert.False(WhatsNewController.Instance.CheckShowWhatsNewPopup());
        Assert.Empty(game.Errors);
    }

    [Theory]
    [InlineData("robin.hood@example.org", true)]
    [InlineData("r@10.0.0.255", true)]
    [InlineData("robin@x.org", false)]
    [InlineData("robin@example", false)]
    public void An_address_has_a_name_and_a_place(string text, bool isValid) => Assert.Equal(isValid, LinkDeviceEmailForm.IsValidEmail(text));
}
