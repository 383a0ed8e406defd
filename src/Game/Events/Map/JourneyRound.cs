/*
 * Builds the piece of the map that belongs to one round number: the bridge to the next round, the
 * start's island or the round's node, and the floating things. The slide makes the pieces from the
 * goal down to the start with one shared random source, and later reads Number, Bridge and the
 * node back to lead the walk.
 */
using Game.Maps;

/// <summary>One piece of the way: a node, the bridge that leads on, and what floats beside them.</summary>
public sealed class JourneyRound : SceneComponent
{
    private const float IsletAside = 255;
    private const float FlyerEvery = 3;

    private JourneyNode? activeNode;

    public int Number { get; private set; }

    public JourneyBridge? Bridge { get; private set; }

    /// <summary>The start has none.</summary>
    public JourneyNode? GetActiveNode() => activeNode;

    /// <param name="roundNumber">-1 for the start.</param>
    /// <param name="random">Rounds draw from it from the top down, so a seed always gives the same map.</param>
    public void Init(MapVisit visit, int roundNumber, SeededRandom random)
    {
        Number = roundNumber;
        var (plan, scenery) = (visit.Plan, visit.Scenery);
        var (location, next) = (plan.LocationOf(roundNumber), plan.LocationOf(roundNumber + 1));
        Bridge = JourneyBridge.Between(location, next);
        // Without a bridge the piece stays empty and its node null, except at the goal, from which
        // nothing leads on.
        if (Bridge == null && location != NodeLocation.Final)
        {
            return;
        }

        var side = MapPlan.SideOf(location == NodeLocation.Start ? next : location);
        if (Bridge != null)
        {
            // The start's bridge is placed by the node it leads to, while the piece lies at the
            // start: with that node at 800 and the start at 1000 it goes to -200.
            var y = location == NodeLocation.Start ? plan.YOf(0) - plan.YOf(-1) : 0;
            Object.Add(scenery.Shape(Bridge.Shape, MapPlan.Middle, y, side: side).At(MapDepth.Bridges));
        }

        if (location == NodeLocation.Start)
        {
            Object.Add(scenery.Shape("start", MapPlan.Middle + side * 12, 0, side: side).At(MapDepth.Islands));
        }
        else
        {
            activeNode = new NodeLook(scenery, location, visit.IsMiniGame).Build();
            Object.Add(activeNode.Object);
            activeNode.Init(visit, roundNumber);
        }

        var floating = location == NodeLocation.Final ? AroundGoal(scenery) : Beside(scenery, side, random);
        // Beside is an iterator, so its random draws happen as Add runs through this; a second
        // pass would draw again and shift what the later pieces get.
        Object.Add(floating.Select(thing => thing.At(MapDepth.Islets)));
    }

    private static SceneObject[] AroundGoal(Scenery scenery) =>
    [
        scenery.Shape("pebble", 70, 110, 0.85f).Bobbing(4.4f),
        scenery.Shape("pebble", 690, -100, 0.75f).Bobbing(3.6f),
        scenery.Flyer(684, -210, 76),
        scenery.Flyer(76, -190, 56),
    ];

    private IEnumerable<SceneObject> Beside(Scenery scenery, int side, SeededRandom random)
    {
        yield return JourneyIsland.Make(scenery, MapPlan.Middle + side * IsletAside, random.Range(-30, 10), side, random);
        if (Number >= 0)
        {
            var x = MapPlan.Middle + side * 125;
            // Rounds 2, 5, 8 and so on get a flyer, which draws nothing here; the others draw
            // twice for a pebble. Changing this rule changes what later pieces get from the same
            // seed.
            yield return Number % FlyerEvery == 2
                ? scenery.Flyer(x, 90, 60)
                : scenery.Shape("pebble", x, random.Range(60, 90), 0.7f).Bobbing(random.Range(3f, 5f));
        }
    }
}
