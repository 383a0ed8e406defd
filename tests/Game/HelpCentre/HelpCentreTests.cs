/*
 * Checks the help centre's smaller parts: text functions for addresses, articles and codes, the
 * language tables, the countdown to a data removal, and the screens for terms, support, privacy,
 * tracking and device linking. The text functions are called directly, the tables and the
 * countdown need only an entered World, and the screens run in a whole TestGame. NoBrowser and
 * Refusing stand in for a system without a browser and for a privacy service that cannot be
 * reached.
 */
using Base;
using Kov.Core.Utils;
using KovCenterTool;
using MorlenConnector;

namespace Game.Tests.HelpCentre;

public sealed class HelpCentreTests
{
    /// <summary>
    /// The line break counts because a "$" in a pattern also matches just before a final one. The
    /// long last row ends in a blank, which would keep a backtracking pattern busy for a long time.
    /// </summary>
    [Theory]
    [InlineData("a.b+c@mail.example.de", true)]
    [InlineData("a@example.d", false)]
    [InlineData("a@example", false)]
    [InlineData("a@example.de\n", false)]
    [InlineData("a@b.abcdefghijklmnopqrstuvwxyzabcdefghijklmnopqrstuvwxyzabcdefghijklmnopqrstuvwxyz ", false)]
    public void Addresses_are_told_from_other_words_at_once(string text, bool isValid) => Assert.Equal(isValid, text.IsValidEmail());

    /// <summary>
    /// The paragraph becomes text with a line break, the list item gets a bullet, and ul and a stay
    /// without attributes. The opening pre goes with its attribute while its closing tag is kept.
    /// </summary>
    [Fact]
    public void An_article_loses_attributes_and_known_tags_only() => Assert.Equal(
        "One & two\r\n<ul>• x</ul><a>link</a>y</pre>",
        """<p class="a">One &amp; two</p><ul><li>x</li></ul><a href="u">link</a><pre id="q">y</pre>""".ConvertHtmlTags());

    /// <summary>
    /// Nine letters split into threes and eight into fours; seven divide by neither and stay whole.
    /// The letters are shown in capitals in each case.
    /// </summary>
    [Theory]
    [InlineData("abcdefghi", "ABC DEF GHI")]
    [InlineData("abcdefgh", "ABCD EFGH")]
    [InlineData("abcdefg", "ABCDEFG")]
    public void Codes_stand_in_groups(string token, string shown) => Assert.Equal(shown, LinkDeviceCodeDisplay.Group(token));

    [Fact]
    public void Every_language_has_every_text_and_is_found_by_its_locale()
    {
        using var world = new World().Enter();
        // The list is a copy taken before the language changes. Each language must then have the
        // same keys in the same order.
        var keys = Localisation.GetLookupDictionary().Keys.ToList();
        foreach (var language in Enum.GetValues<Language>())
        {
            Localisation.SetLanguage(language);
            Assert.Equal(keys, Localisation.GetLookupDictionary().Keys);
            Assert.EndsWith("\n{0}", Localisation.GetString("data_ready_description_status"));
        }

        Assert.Empty(world.Get<Log>().Errors);
        // Locales are matched by language and not by country: en_GB leads to EN_US, and nb_NO to
        // NO.
        Assert.Equal([Language.NO, Language.DE, Language.EN_US], new[] { "nb_NO", "de_DE", "en_GB" }.Select(CultureName.GetLanguage));
    }

    /// <summary>
    /// The term is 14 days. After 86399 seconds a little over 13 days remain, which rounds up to
    /// 14; after 20 days the result stops at 0, and a request dated 5 days ahead is held at 14
    /// instead of 19.
    /// </summary>
    [Theory]
    [InlineData(86399, 14)]
    [InlineData(13 * 86400, 1)]
    [InlineData(20 * 86400, 0)]
    [InlineData(-5 * 86400, 14)]
    public void Days_until_a_removal_are_rounded_up(int secondsAgo, int days)
    {
        using var world = new World().Enter();
        world.Set<Clock>(new ManualClock(DateTime.UnixEpoch.AddDays(100)));
        var model = new RemoveDataModel(new Refusing(), new MemoryPersistence(), new DateTimeCore());
        // The time is passed as milliseconds since the Unix epoch, counted back from the clock,
        // which stands at day 100.
        model.UpdateDataRemovalProcessingTime((100L * 86400 - secondsAgo) * 1000);
        // Refusing answers this with a lost connection, so the removal is still on and the
        // countdown must not be cleared.
        model.CancelDataRemoval();
        Assert.Equal(days, model.GetNumberOfDaysRemaining());
    }

    [Fact]
    public void Where_no_browser_opens_the_terms_tell_their_address()
    {
        using var game = new TestGame();
        // Replaces the links of the running game's world, so the tap below finds no browser. The
        // address must then be both on the clipboard and on the screen.
        World.Current.Set<Engine.Links>(new NoBrowser());
        KovCenter.TermsOfService.Open(Language.EN_US);
        game.Wait(1);
        game.Player.Tap("ReadTerms");

        var address = Engine.Clipboard.Current.Text;
        Assert.Contains("/pages/terms", address);
        Assert.True(game.Player.Reads(address));
    }

    [Fact]
    public void Who_writes_to_support_too_often_learns_when_to_go_on()
    {
        using var game = new TestGame();
        game.GoTo(Global.SceneNames.Home);
        var thread = new SupportThread();
        // Writes 31 messages in one go. Only one draft is left at the end, marked as one too many,
        // so 30 were accepted.
        for (var i = 0; i < 31; i++)
        {
            thread.Write(new() { text = "Hello?" });
        }

        game.Player.Until("all have an answer", () => thread.Drafts.All(draft => draft.IsUnsent));
        Assert.True(Assert.Single(thread.Drafts).IsOneTooMany);
    }

    [Fact]
    public void The_overlay_stays_until_its_last_screen_is_closed()
    {
        using var game = new TestGame();
        var heard = new List<string>();
        KovCenter.OnInteraction += (_, args) => heard.Add($"{args.Element} {args.Value}");
        KovCenter.DataManagement.Open(Language.EN_US);
        KovCenter.TermsOfService.Open(Language.EN_US);
        // Closing the terms leaves the data screen open, so the overlay stays. The main element
        // therefore reports one opening and one closing for both screens together.
        KovCenter.TermsOfService.Close();
        Assert.True(KovCenter.IsOpen);
        game.Player.Press(Engine.Key.Escape);

        Assert.False(KovCenter.IsOpen);
        Assert.Equal(["main open", "privacy_controls_view open", "main close"], heard);
    }

    /// <summary>
    /// The second value is the button of the game's own popup that comes before the system's
    /// question, or null where the system asks straight away.
    /// </summary>
    [Theory]
    [InlineData(IdfaPopupType.OnlyNative, null)]
    [InlineData(IdfaPopupType.CustomPopup, "Acknowledge")]
    [InlineData(IdfaPopupType.Plate, null)]
    public void Where_the_system_asks_about_tracking_its_answer_ends_the_step(IdfaPopupType kind, string? first)
    {
        using var game = new TestGame(before: table => table.EditSetting(IdfaOptInConfig.Key, config =>
        {
            (config["enabled"], config["onlyEnableForNewUsers"]) = (true, false);
            (config["usePlate"], config["onlyOpenNativePopup"]) = (kind == IdfaPopupType.Plate, kind == IdfaPopupType.OnlyNative);
        }));
        KovCenterSettings.AskForTracking = true;
        // Starts the centre again with empty storage, after tracking was switched on, so that no
        // earlier answer can end the step.
        KovCenter.Init(game.Player.Account.Root.QueueExecutor, new(new MemoryPersistence()), new(new MemoryPersistence()));
        var consent = QVKovCenter.Instance!;
        Assert.True(consent.DoIDFAOptInCheck());
        // OfType drops the null, so those rows tap only Deny. Before each tap the step must still
        // be open, which shows that the custom popup alone does not complete it.
        foreach (var button in new[] { first, "TrackingPrompt/Deny" }.OfType<string>())
        {
            Assert.False(consent.KOVCenterHasCompletedIDFA);
            game.Player.Tap(button);
        }

        // A refusal completes the step too: everything is closed, no consent is recorded, and the
        // next check does not ask again.
        Assert.Equal((true, false, false), (consent.KOVCenterHasCompletedIDFA, KovCenter.IsOpen, KovCenter.Tracking.HasConsented()));
        Assert.False(consent.DoIDFAOptInCheck());
    }

    [Fact]
    public void A_code_that_has_run_out_makes_way_for_a_new_one()
    {
        using var game = new TestGame();
        game.GoTo(Global.SceneNames.Home);
        Global.SlidesScript.getInstance()!.ShowLinkDeviceCodeDisplay();
        game.Wait(1);
        var page = Engine.Find.First<LinkDeviceCodeDisplay>()!;
        // Skips exactly the time that is left, so the code has just run out when the game looks
        // again.
        game.Table.Skip(page.GetRemainingTimeSpan());
        game.Player.Until("the game says so", () => game.Player.Reads("has expired"));
        game.Player.Tap("Continue");
        // The old code has no time left, so more than a minute remaining can only belong to a new
        // one.
        game.Player.Until("a new code", () => page.GetRemainingTimeSpan() > TimeSpan.FromMinutes(1));
    }

    private sealed class NoBrowser : Engine.Links
    {
        protected override bool Show(string address) => false;
    }

    /// <summary>
    /// Answers at once, within the call, and with the same connection error each time; a missing
    /// receiver is simply passed over.
    /// </summary>
    private sealed class Refusing : IPrivacyManager
    {
        private static readonly PrivacyResponseModel No = new(null, new ConnectorError("no", ConnectorErrorReason.ConnectionLost));

        public void RequestDataRemoval(Action<PrivacyResponseModel>? receiver, string? email) => receiver?.Invoke(No);

        public void CancelDataRemoval(Action<PrivacyResponseModel>? receiver) => receiver?.Invoke(No);
    }
}
