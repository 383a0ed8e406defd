/*
 * Builds what stands at one stop of the map, measured from the middle of its island with y down.
 * The constructor makes the parts, mirrored by the side the node lies on; Build puts those that
 * suit the location into a tree and gives this look to the JourneyNode, which reaches the parts
 * through it. Tooltip makes a tree of its own, which Build leaves out. Shade and Pin need no
 * instance: MapPrize and MapLook use them too.
 */
namespace Game.Maps;

/// <summary>All that can stand on a node's island; <see cref="JourneyNode"/> shows what belongs to its round.</summary>
public sealed class NodeLook
{
    private static readonly SKColor Warm = SKColor.Parse("#FFE9A0");

    private readonly Scenery scenery;
    private readonly NodeLocation location;
    /// <summary>
    /// 1 or -1, multiplied into each x so that one set of numbers serves both sides. Nodes in the
    /// middle count as 1.
    /// </summary>
    private readonly int side;

    /// <summary>
    /// The order matters: IsGoal and MakeTarget read the fields set first, and Unknown must exist
    /// before the pin that holds it. Avatar, texts and blossom come from property initializers,
    /// which run before this body.
    /// </summary>
    public NodeLook(Scenery scenery, NodeLocation location, bool isMiniGame)
    {
        (this.scenery, this.location, side) = (scenery, location, MapPlan.SideOf(location));
        var pad = side * -10;
        // Off the goal, the player stands on the side towards the middle of the map: a left node
        // lies 180 left of it, and the foot is 104 to the right of the node. At the goal the foot
        // is below the centre.
        PlayerFoot = IsGoal ? new(0, 84) : isMiniGame ? new(side * 122, 10) : new(side * 104, 4);
        Island = scenery.Shape(IsGoal ? "goal" : "node", 0, 0, side: side).At(MapDepth.Islands);
        Bush = scenery.Shape("bush", side * -108, 4, side: side);
        // Away from the goal the prize takes the bush's place at the outer end of the island, with
        // the same x and 10 lower.
        Prize = IsGoal ? MapPrize.Make(0, -4, 160) : MapPrize.Make(side * -108, 14, 100);
        Pad = Scenery.Spot("Pad", pad, 4);
        var question = new SceneObject("Unknown", Box.Inset(6, 6, 6, 6)) { new Ellipse { Fill = Colours.Pale, TakesHits = false } };
        question.Add(new SceneObject("Mark") { new Text { Content = "?", Font = Fonts.Score, Colour = Colours.SideLightOnBlue } });
        Unknown = question;
        // Unknown comes after the face, so that it lies over it. It isn't hidden itself: once the
        // pin is shown, the question mark is there until someone switches it off.
        Opponent = Pin("Opponent", pad, 4, 92, SKColors.White, new("Face", Box.Inset(6, 6, 6, 6)) { OpponentAvatar }, Unknown).Hidden();
        Target = MakeTarget(pad).Hidden();
        Number = new SceneObject("Number", Box.Around(new(pad, 66), 64)) { NumberBlossom, NumberText }.Hidden();
        // The pill runs from pad - 53 to pad + 95. A tick moved beside it runs from pad - 95 to
        // pad - 31, so it overlaps the pill's left end, and the two together are centred on the
        // pad. The text starts at pad - 23, clear of the tick.
        Score = new SceneObject("Score", Box.At(pad - 53, 46, 148, 44))
        {
            new Panel { Radius = Radii.Pill, Shadow = Shadows.Pill, TakesHits = false },
            new SceneObject("Points", Box.Inset(30, 0, 8, 0)) { ScoreText },
        }.Hidden();
        Tick = new SceneObject("Tick", Box.Around(new(pad, -24), 64))
        {
            new Blossom { Colour = SKColor.Parse("#FDBB3D"), Border = SKColors.White, BorderWidth = 4, TakesHits = false },
            House.Picture("signs/check-fat-fill", Box.Sized(32, 32, 0, -2)),
        }.Hidden();
        TickBesideScore = Box.Around(new(pad - 63, 68), 64);
        var versus = House.Headline("map_versus");
        (versus.Font, versus.OutlineWidth, versus.Shadow) = (Fonts.Heading, 8, new Shadow(3, 0, Colours.SidePurple));
        // Lies between the opponent on the pad and the player's foot: on a left node at 42,
        // between -10 and 104.
        Versus = new SceneObject("Versus", Box.Around(new(side * 42, -16), 70, 44)) { versus }.At(MapDepth.Tooltip).Hidden();
    }

    /// <summary>Where the player stands, from the middle of the island.</summary>
    public Vector2 PlayerFoot { get; }

    public SceneObject Island { get; }

    public SceneObject Bush { get; }

    public MapPrize Prize { get; }

    /// <summary>The point in the middle of the pad, for what the mini-game puts there.</summary>
    public SceneObject Pad { get; }

    public SceneObject Opponent { get; }

    public Avatar OpponentAvatar { get; } = new() { ForceBasic = true };

    /// <summary>Covers the face of an opponent whom nobody knows yet.</summary>
    public SceneObject Unknown { get; }

    public SceneObject Target { get; }

    public Text TargetText { get; } = new() { Font = Fonts.Heading };

    public SceneObject Number { get; }

    public Blossom NumberBlossom { get; } = new()
    {
        Colour = Colours.Unfilled,
        Border = SKColors.White,
        BorderWidth = 4,
        TakesHits = false,
    };

    public Text NumberText { get; } = new() { Font = Fonts.Subheading };

    public SceneObject Score { get; }

    public Text ScoreText { get; } = new() { Font = Fonts.Body with { Size = 24 }, Marks = true };

    /// <summary>It stands on the pad unless it is moved to <see cref="TickBesideScore"/>.</summary>
    public SceneObject Tick { get; }

    public Box TickBesideScore { get; }

    public SceneObject Versus { get; }

    private bool IsGoal => location == NodeLocation.Final;

    /// <summary>
    /// A third as high as it is wide, so that it looks like a circle lying on the ground: 54 wide
    /// gives 18 high.
    /// </summary>
    public static SceneObject Shade(float x, float y, float width) => new("Shade", Box.Around(new(x, y), width, width / 3))
    {
        new Ellipse { Fill = Colours.DarkBlue.WithAlpha(48), TakesHits = false },
    };

    /// <summary>A round frame that stands on its point; its "Body" can leave the shade below it.</summary>
    public static SceneObject Pin(string name, float x, float y, float size, SKColor colour, params IEnumerable<SceneObject> inside)
    {
        // A square of 24 turned by 45 degrees reaches about 17 from its middle, so its lower
        // corner ends near -2, just above the point the pin stands on.
        var point = Box.Around(new(0, -19), 24);
        point.Angle = 45;
        // The bottom of the disc stays at -11 for any size, where it covers the upper part of the
        // point: a size of 92 puts the middle at -57 and the top at -103.
        var disc = new SceneObject("Disc", Box.Around(new(0, -11 - size / 2), size))
        {
            new Ellipse { Fill = colour, TakesHits = false },
            inside,
        };
        var body = Scenery.Spot("Body", 0, 0, new("Point", point) { new Panel { Fill = colour, Radius = 4, TakesHits = false } }, disc);
        return Scenery.Spot(name, x, y, Shade(0, 0, 54), body);
    }

    /// <summary>The gold rim of the round that is on, and the light around it.</summary>
    public static SceneObject Rim()
    {
        var glow = Box.Around(new(0, -10), 520);
        // Flattens the round glow to about 406 high, to suit an island seen at a slant.
        glow.Scale = new Vector2(1, 0.78f);
        return Scenery.Spot(
            "Rim",
            0,
            0,
            new SceneObject("Glow", glow)
            {
                new Ellipse { Fill = Fill.Round((0.4f, Warm.WithAlpha(170)), (1, Warm.WithAlpha(0))), TakesHits = false },
            }.At(MapDepth.Islets),
            Line(1, Colours.Amber, 10),
            Line(-1, SKColor.Parse("#FFE07A"), 6));

        // Both ellipses have their top at -71: amber is 144 high around 1, the light one 140 high
        // around -1. At the bottom amber reaches 73 and the light one 69, which leaves a darker
        // edge below.
        static SceneObject Line(float y, SKColor colour, float width) =>
            new SceneObject("Line", Box.Around(new(0, y), 318 + width, 134 + width))
            {
                new Ellipse { Fill = SKColors.Transparent, Border = colour, BorderWidth = width, TakesHits = false },
            }.At(MapDepth.Islands);
    }

    /// <summary>
    /// Only the bubble is hidden; the component sits on the object around it, which stays active.
    /// Each call makes a new tooltip, and the caller has to place it in the scene.
    /// </summary>
    public JourneysTooltip Tooltip()
    {
        var text = new Text { Font = Fonts.Label with { Size = 24 }, Colour = SKColors.White, Wraps = true, Fits = true, ShrinkTo = 0.8f };
        var tail = Box.Around(new(0, -18), 24);
        tail.Angle = 45;
        // The tail points at the pad from 14 above the top of the target's sign, which is at -122.
        // The words are shifted by 34 towards the middle of the map and cover all of the tail but
        // its lower corner.
        var bubble = Scenery.Spot(
            "Bubble",
            side * -10,
            -136,
            new("Tail", tail) { new Panel { Fill = Colours.DarkBlue, Radius = 4, TakesHits = false } },
            new("Words", Box.Around(new(side * 34, -58), 400, 92))
            {
                new Panel { Fill = Colours.DarkBlue, Radius = Radii.MatchCard, TakesHits = false },
                new SceneObject("Text", Box.Inset(18, 4, 18, 4)) { text },
            });
        var tooltip = new JourneysTooltip { Tooltip = bubble.Hidden(), DescriptionText = text };
        Scenery.Spot("Tooltip", 0, 0, bubble).At(MapDepth.Tooltip).Add(tooltip);
        return tooltip;
    }

    public JourneyNode Build()
    {
        // At the goal the parts for opponent, target and score are left out of the tree, so
        // showing them there has no effect. Elsewhere the tick comes last, to lie over the number
        // or the score.
        SceneObject[] things = IsGoal
            ? [Prize.Object, .. scenery.GoalThings()]
            : [Bush, Prize.Object, Opponent, Target, Pad, Number, Score, Tick];
        var node = new JourneyNode { Look = this };
        // Sets only x from the location and leaves y at 0. Versus stays outside Things because it
        // has a depth of its own.
        Scenery.Spot("Node", MapPlan.XOf(location), 0, Island, Scenery.Spot("Things", 0, 0, things).At(MapDepth.Things), Versus).Add(node);
        return node;
    }

    /// <summary>
    /// The sign ends at -22 and the post begins at -30, so the sign hides the joint; the post's
    /// foot goes 4 below the spot.
    /// </summary>
    private SceneObject MakeTarget(float pad) => Scenery.Spot(
        "Target",
        pad,
        4,
        new("Post", Box.At(-7, -30, 14, 34)) { new Panel { Fill = scenery.Theme["plankSide"], Radius = 6, TakesHits = false } },
        new("Sign", Box.At(-52, -126, 104, 104))
        {
            new Panel { Radius = 26, Shadow = Shadows.Pill, TakesHits = false },
            House.Picture("objects/bullseye", Box.At(25, 8, 54, 54)),
            new SceneObject("Points", Box.At(4, 60, 96, 40)) { TargetText },
        });
}
