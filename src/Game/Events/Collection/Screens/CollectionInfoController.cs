/*
 * Shows the three steps that explain a collection and fits them to the event's theme and ranking.
 * Make builds the page from the template with the third step's texts and picture still undecided.
 * Open loads that template and hands the content to Initialise, which picks them along with the
 * sky and the collectable. Closing the page with its button is meant to end the intro through
 * Understood.
 */
using BrastelApi.Happenings;
using Game.Events;

/// <summary>How a collection works.</summary>
public sealed class CollectionInfoController : EventExplanation
{
    public required Text ThirdTitle { get; init; }

    public required Text ThirdText { get; init; }

    /// <summary>The third step's picture: medals, or the last prize where there is no ranking.</summary>
    public required ChildSelector ThirdPicture { get; init; }

    protected override EventMethodsBase Event => CollectionEventMethods.Get();

    /// <summary>Null where the happening's content names no such page.</summary>
    public static CollectionInfoController? Open(HappeningData happening)
    {
        var collection = CollectionEventMethods.Get();
        var page = Open<CollectionInfoController>(collection.LoadExplanationPopupPrefab(happening));
        page?.Initialise(collection.GetEventContent<CollectionEventContent>(happening)!);
        return page;
    }

    /// <summary>
    /// Must run before the page is seen, as the collectable's places have no picture until then. A
    /// ranking that opens at 1 item or more gets the locked text, and one with a threshold of 0 the
    /// plain one.
    /// </summary>
    public void Initialise(CollectionEventContent content)
    {
        var art = CollectionArt.Of(content);
        art.ShowCollectables(Object);
        Background.Fill = art.Sky;
        // The numbers follow the order of the children in Make's "Goal": the medals are 0 and the
        // gift is 1.
        ThirdPicture.SelectChild(content.LeaderboardsEnabled ? 0 : 1);
        (ThirdTitle.Key, ThirdText.Key) = content switch
        {
            { LeaderboardsEnabled: false } => ("collection_info_all_title", "collection_info_all"),
            { CollectablesToJoinLeaderboard: >= 1 } => ("ranking_info_medal_title", "collection_info_three_locked"),
            _ => ("ranking_info_medal_title", "collection_info_three"),
        };
    }

    /// <summary>
    /// Relies on a happening being active at this moment.
    /// </summary>
    protected override void Understood() => CollectionEventMethods.Get().StopIntro(Event.GetActiveHappening()!);

    [Template("Collection/Explanation")]
    private static SceneObject Make()
    {
        // The same objects go into the controller and into the panels, so what Initialise sets on
        // them shows on the page.
        var (title, text, pictures, close) = (new Text(), new Text(), new ChildSelector(), Buttons.Primary("popup_got_it"));
        // The slots start at 13, 87 and 161, each 66 wide with 8 between. The middle one's centre
        // is 87 + 33 = 120 across and 153 down, where the collectable is placed.
        var slots = Enumerable.Range(0, 3).Select(i => new SceneObject("Slot", Box.At(13 + 74 * i, 120, 66, 66))
        {
            new Panel { Radius = Radii.Slot },
        });
        return ExplanationLook.Build(new CollectionInfoController
        {
            Background = new Curtain(),
            CloseButton = close,
            ThirdTitle = title,
            ThirdText = text,
            ThirdPicture = pictures,
            Foreground = ExplanationLook.Foreground(
                close,
                ExplanationLook.Panel(
                    1, new() { Key = "collection_info_one_title" }, new() { Key = "collection_info_one" },
                    [ExplanationLook.Word(28), .. slots, CollectionArt.Piece(120, 153, 52)]),
                ExplanationLook.Panel(
                    2, new() { Key = "collection_info_two_title" }, new() { Key = "collection_info_two" },
                    RankingArt.Thing("own/chest-gold-closed", 120, 76, 150),
                    new SceneObject("Bar", Box.At(36, 154, 186, 36)) { new Bar { Value = 0.68f } },
                    CollectionArt.Piece(40, 172, 50)),
                ExplanationLook.Panel(3, title, text, new SceneObject("Goal")
                {
                    pictures,
                    new SceneObject("Medals") { RankingArt.Medals(120, 100) },
                    RankingArt.Thing("objects/wrapped-gift", 120, 106, 150),
                })),
        });
    }
}
