/*
 * Exercises the help centre's browser: its stack of screens, its answers to missing content or a
 * missing service, and the rules for contacting support. Screen tests start a game, open the help
 * centre and wait for the articles, usually through Opened, whose callback can alter the service's
 * content before the game starts. Requests are worked on by other threads and their results are
 * delivered on the game's thread, so several waits spin for a few milliseconds inside Until to
 * give those threads time. The remaining tests check futures, payer tags and content files without
 * opening a screen.
 */
using System.Text.Json.Nodes;
using Base;
using Engine;
using Journeys;
using KovCenterTool;
using static KovCenterTool.SupportChatConfig;

namespace Game.Tests.HelpCentre;

public sealed class BrowserTests
{
    private static NavigationController Navigation => KovCenter.HelpCenter.Navigation;

    [Fact]
    public void A_screen_that_was_left_waits_at_the_start_of_the_list_and_is_used_again()
    {
        using var game = Opened();
        game.Player.Choose("Playing a match");
        game.Player.Choose("Ways to play");
        var articles = Navigation.CurrentView!;
        Assert.NotNull(game.Player.Sees("HelpCenter/Back"));
        // Each Pop moves the screen to index 0. Popping the articles and then the sections gives
        // sections 0, articles 1 and main 2, which is the order in which Places lists them.
        Navigation.Pop();
        Navigation.Pop();
        Assert.Equal((0, 1, 2), Places());
        Assert.Null(game.Player.Sees("HelpCenter/Back"));

        // Pushing the same type again must return the waiting instance and move it to the end,
        // which leaves sections 0, main 1 and articles 2. As its model is unchanged, the preloader
        // stays off.
        Assert.Same(articles, Navigation.Push<HelpCenterArticlesViewController>(articles.Model));
        Assert.Equal(((0, 2, 1), false), (Places(), Navigation.Preloader.IsOn));

        static (int, int, int) Places() => (
            Navigation.ViewIndex<HelpCenterSectionsViewController>(),
            Navigation.ViewIndex<HelpCenterArticlesViewController>(),
            Navigation.ViewIndex<HelpCenterMainViewController>());
    }

    [Fact]
    public void An_answer_for_a_screen_that_was_left_changes_nothing()
    {
        using var game = Opened();
        // Three screens of one type follow each other without a step, so the answers for 99 and 1
        // can only arrive when Friends is already shown.
        Navigation.Push<HelpCenterSectionsViewController>(new HelpCenterViewModel(99, "Unknown", ""));
        Navigation.Push<HelpCenterSectionsViewController>(new HelpCenterViewModel(1, "Match", ""));
        Navigation.Push<HelpCenterSectionsViewController>(new HelpCenterViewModel(3, "Friends", ""));
        game.Player.AwaitArticles();
        // Serves as a marker: it is sent after the others, so when it has failed, the earlier
        // requests are taken to be answered too and any wrong change would be visible.
        var later = RequestManager.Instance.GetSections(98);
        game.Player.Until("a later request is answered too", () => SpinWait.SpinUntil(() => later.State == FutureState.Error, 10));

        Assert.Equal(
            ["Friends", "Playing with friends", "Chat and safety"],
            Navigation.CurrentView!.Collection.List.Cast<TextElement>().Select(element => element.Text));
    }

    [Fact]
    public void A_single_category_is_skipped_also_when_it_is_known_already()
    {
        // Removes the three categories after the first, which leaves a single one, so the list of
        // categories is skipped and its sections open directly.
        using var game = Opened(table => table.EditContent("help/en-us.json", book => book.AsArray().RemoveRange(1, 3)));
        game.Player.Press(Key.Escape);
        Assert.False(KovCenter.IsOpen);
        // Opens a second time without waiting, when the content is already known. The skip has to
        // work on this path too, and one Escape must close everything, as no hidden main screen
        // lies underneath.
        KovCenter.HelpCenter.Open(Language.EN_US, null);

        Assert.IsType<HelpCenterSectionsViewController>(Assert.Single(game.Stage.Root.FindAll<ViewController>()));
        game.Player.AwaitArticles();
        game.Player.Press(Key.Escape);
        Assert.False(KovCenter.IsOpen);
    }

    [Fact]
    public void A_first_screen_that_cannot_be_loaded_says_so_once()
    {
        using var game = new TestGame();
        game.Table.StopService();
        KovCenter.HelpCenter.Open(Language.EN_US, null);
        game.Player.AwaitArticles();

        // Assert.Single fails on a second match as well, so the message may not be shown by both
        // the screen and something around it.
        Assert.Single(game.Stage.Root.FindAll<Text>(), text => text.Content == Localisation.GetString("loading_error"));
    }

    [Fact]
    public void A_page_that_a_shared_service_cannot_give_is_told_where_it_is_seen()
    {
        using var game = Opened(table => table.IsShared = true);
        // Stopped only after the articles have come, so that it is the page behind the button
        // which fails and not the help centre itself.
        game.Table.StopService();
        game.Player.Tap("Website");
        game.Player.Until("the help centre says so", () => SpinWait.SpinUntil(() => game.Player.Reads("could not be loaded"), 10));
    }

    [Fact]
    public void A_language_without_categories_gives_way_to_English()
    {
        // The Swedish book exists but is emptied. An empty list has to lead to the English one,
        // just as if the language were missing.
        using var game = Opened(table => table.EditContent("help/sv.json", book => book.AsArray().Clear()), Language.SV);
        Assert.True(game.Player.Reads("Playing a match"));
    }

    /// <summary>
    /// The two flags say whether Contact is visible after an article was opened and after it got a
    /// thumb down. A mode that shows it on reading keeps it after the thumb down.
    /// </summary>
    [Theory]
    [InlineData(ContactUsMode.AfterViewingFaqs, true, true)]
    [InlineData(ContactUsMode.AfterMarkingAnswerUnhelpful, false, true)]
    [InlineData(ContactUsMode.Never, false, false)]
    public void The_way_to_support_opens_when_the_settings_say(ContactUsMode mode, bool afterReading, bool afterThumbDown)
    {
        using var game = new TestGame();
        KovCenterSettings.SupportChatConfig.EnableContactUsDefault = mode;
        KovCenter.HelpCenter.Open(Language.EN_US, null);
        game.Player.AwaitArticles();
        game.Player.Choose("Friends and chat");
        // In a list of articles the button is hidden in every mode, as nothing has been read yet.
        Assert.Null(game.Player.Sees("Contact"));
        game.Player.Choose("Playing with friends");
        Assert.Equal(afterReading, game.Player.Sees("Contact") != null);
        game.Player.Tap("Dislike");
        Assert.Equal(afterThumbDown, game.Player.Sees("Contact") != null);
    }

    /// <summary>
    /// A payer tag is enough for the earlier contact; a subscriber tag beside it changes the
    /// reported tag to ps_payer_subscriber but not the mode.
    /// </summary>
    [Theory]
    [InlineData("", "ps_none", ContactUsMode.AfterMarkingAnswerUnhelpful)]
    [InlineData("big_payer", "ps_payer", ContactUsMode.AfterViewingFaqs)]
    [InlineData("big_payer old_subscriber", "ps_payer_subscriber", ContactUsMode.AfterViewingFaqs)]
    public void Who_has_paid_may_write_sooner(string tags, string tag, ContactUsMode mode)
    {
        using var world = new World().Enter();
        var groups = new SegmentationPersistedDataAdapter();
        groups.Set(tags.Split(' '));
        Assert.Equal((tag, mode), (SupportChatSettings.GetPayerSubscriberTag(groups), new SupportChatSettings(new()).GetEnableContactUsSetting(groups)));
    }

    [Fact]
    public void Work_on_another_thread_is_told_once_on_the_games()
    {
        using var game = new TestGame();
        var heard = new List<(string, bool)>();
        var future = new Future<int>();
        // Hear is registered for completion and for errors, yet a failure may reach it only once,
        // and OnSuccess may not run at all.
        future.OnComplete(Hear).OnError(Hear).OnSuccess(_ => heard.Add(("success", false)));
        future.Process(() => throw new IOException("no"));
        // Until keeps the game stepping, which lets the dispatcher deliver the result. Hear notes
        // whether it was called on the main thread.
        game.Player.Until("it is told", () => SpinWait.SpinUntil(() => heard.Count > 0, 10));

        Assert.Equal([("no", true)], heard);
        // A failed future is settled: reading its value throws, and so does assigning one
        // afterwards.
        Assert.Throws<InvalidOperationException>(() => future.Value);
        Assert.Throws<InvalidOperationException>(() => future.Assign(1));

        void Hear(IFuture<int> done) => heard.Add((done.Error.Message, Dispatcher.IsMainThread));
    }

    [Fact]
    public void All_languages_have_the_same_articles_in_tags_that_can_be_shown()
    {
        // Flattens each language's book from categories over sections to articles, which gives one
        // list of articles per file.
        var books = Content.List("service/help", "*.json").Select(file => Content.ReadJson<JsonArray>(file)!
            .SelectMany(category => category!["sections"]!.AsArray()).SelectMany(section => section!["articles"]!.AsArray()).ToList()).ToList();
        // The ids are joined in reading order, so a different order in one language fails just as
        // a missing article does.
        Assert.Single(books.Select(book => string.Join(' ', book.Select(article => article!["id"]))).Distinct());
        // After conversion, a "<" may only begin a color tag or its end, and no named entity may
        // be left: "<b>" or "&nbsp;" fails while "</color>" passes.
        Assert.All(
            books.SelectMany(book => book).SelectMany(article => article!["body"]!.AsArray()),
            piece => Assert.DoesNotMatch("<(?!/?color)|&\\w+;", $"{piece}".ConvertHtmlTags()));
    }

    [Fact]
    public void Every_licence_that_is_named_is_there()
    {
        using var world = new World().Enter();
        // Compares two sorted lists, so a file that no setting names fails as much as a named file
        // that is absent. Only skia.txt is left out.
        Assert.Equal(
            Content.List("licences", "*.txt").Concat(Content.List("words/licences", "*.txt")).Where(file => !file.EndsWith("skia.txt")).Order(),
            KovCenterSettings.IndividualLicenses.Select(licence => licence.LicenseFile).Order());
    }

    /// <summary>
    /// The callback runs before the game starts, so changed content is in place for the first
    /// request. The caller owns the returned game and has to dispose of it.
    /// </summary>
    private static TestGame Opened(Action<Table>? before = null, Language language = Language.EN_US)
    {
        var game = new TestGame(before: before);
        KovCenter.HelpCenter.Open(language, null);
        game.Player.AwaitArticles();
        return game;
    }
}
