/*
 * Feeds a small tree of cards as JSON to a JsonView and checks what becomes of each node. Setup
 * takes the text together with a map from view types to templates, MakeCard supplies the object
 * behind a card, and Words decides whether a node's parameters hold. A second Setup on the same
 * view shows that the earlier tree is cleared away.
 */
using Kov.Core.Shop.Ui;
using Kov.Core.Ui;

namespace Engine.Tests;

public class JsonViewTests
{
    /// <summary>
    /// Five of these seven nodes become cards: the unknown type is skipped, and the card with the
    /// empty title is made but its child is not.
    /// </summary>
    private const string Tree =
        """
        { "ViewType": "card", "Parameters": { "Title": "root", "Padding": { "Right": 2, "Top": 3 } }, "Children": [
          { "ViewType": "card", "Parameters": { "Title": "A" }, "Children": [{ "ViewType": "card" }] },
          { "ViewType": "unknown" },
          { "ViewType": "card", "Parameters": { "Title": "" }, "Children": [{ "ViewType": "card" }] },
          { "ViewType": "card", "Parameters": { "Title": "B" } }
        ] }
        """;

    [Fact]
    public void A_tree_is_built_around_what_is_unknown_or_invalid_and_anew_each_time()
    {
        using var world = new TestStage();
        var tree = new JsonView();
        Stage.Current.Root.Add(new SceneObject("Tree") { tree });
        var templates = new ViewPrefabMap();
        Templates.Scan(GetType().Assembly);
        templates.Add("card", new SceneTemplate("Views/Card"));
        tree.Setup(new JsonView.Parameters { Json = Tree, ViewPrefabMap = templates });

        var cards = tree.Children.Single().ElementsByLevel().Cast<Card>().ToList();
        // Level order puts the three children of root before the child of A. The third title is
        // null because Setup never ran on the invalid card, and the last is the default of Words,
        // as that node has no parameters.
        Assert.Equal(["root", "A", null, "B", "untitled"], cards.Select(card => card.Title));
        Assert.Equal((2, 3), (cards[0].Edges.Right, cards[0].Edges.Top));
        // The invalid card has an object but is not counted among the views, hence 4 and not 5.
        Assert.Equal(4, tree.Views.Count);
        Assert.False(cards[2].Initialized || cards[2].Object.Active);
        Assert.Equal("Card (exception: The parameters of type Words passed to view Card are NOT valid.)", cards[2].Object.Name);
        Assert.EndsWith("InvalidReason: 'no title' <----", Assert.Single(world.Errors));

        tree.Setup(new JsonView.Parameters { Json = "null" });
        Assert.Empty(tree.Children);
    }

    [Template("Views/Card")]
    internal static SceneObject MakeCard() => new("Card") { new Card() };

    private sealed class Words : IValidatedParameters
    {
        public string Title { get; set; } = "untitled";

        public Padding Padding { get; set; } = new();

        public string InvalidReason => "no title";

        public bool IsValid() => Title != "";
    }

    private sealed class Card : View<Words>
    {
        public string? Title { get; private set; }

        public Edges Edges { get; private set; }

        public override SceneObject ChildContainer => Object;

        protected override void Setup() => (Title, Edges) = (Values.Title, Values.Padding.ToRectOffset());
    }
}
