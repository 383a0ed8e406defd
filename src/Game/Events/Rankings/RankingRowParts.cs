/*
 * Builds a ranking row and holds the pieces that change later. Make creates the parts, the
 * MedalLeaderboardItem that drives them and the scene object around both, and returns the item.
 * The item then fills the texts and calls ShowHolder, CountMedals and PlaceName; PlaceName must
 * come after the medals are switched on or off, as it looks at which are active.
 */
namespace Game.Events;

/// <summary>The look of a row of a ranking with medals.</summary>
public sealed class RankingRowParts
{
    public const float Height = 90;
    public const float Gap = 10;

    private const float MedalWidth = 56;

    /// <summary>
    /// Grows to 1.6 in 0.15 seconds and settles at 1 by 0.45; MedalLeaderboardItem raises the
    /// number after 0.1, while the medal still grows.
    /// </summary>
    public static readonly Clip MedalPop = new("MedalPop", 0.45f)
    {
        ClipTrack.Scale("", (0, 1), (0.15f, 1.6f, Ease.OutQuad), (0.45f, 1, Ease.OutBack)),
    };

    private readonly Panel ground = new() { Radius = Radii.MatchCard, TakesHits = false };
    private readonly SKColor colour;
    private readonly SceneObject holder;
    private readonly SceneObject points;

    private RankingRowParts(float width, SKColor colour, string pointsIcon)
    {
        this.colour = colour;
        Reward = GenericRewardItem.Make(Box.At(width - 71, 10, 44, 44));
        // Must be set before holder is built, which lists the medals' objects.
        Medals = [.. Enumerable.Range(1, 3).Select(MakeMedal)];
        holder = new SceneObject("Holder")
        {
            new SceneObject("Avatar", Box.At(86, 11, 68, 68)) { Avatar },
            new SceneObject("Name", Box.At(166, 27, width - 376, 36)) { Name },
            new SceneObject("Medals", Box.At(164, 47, 220, 28)) { new Row { Spacing = 2 }, Medals.Select(medal => medal.Object) },
        };
        // Ends at width - 98, which leaves 27 before the reward at width - 71.
        points = new SceneObject("Points", Box.At(width - 228, 0, 130, Height))
        {
            new Row { Along = Engine.Place.End, Spacing = 6 },
            pointsIcon == "" ? [] : new[] { House.Picture(pointsIcon, Box.Sized(30, 30)) },
            new SceneObject("Score") { Score },
        };
    }

    public ButtonArea Button { get; } = new();

    public Text Place { get; } = new() { Font = Fonts.Subheading, ShrinkTo = 0.5f };

    public Picture Badge { get; } = new() { TakesHits = false };

    public Avatar Avatar { get; } = new() { ForceBasic = true, TakesHits = false };

    public Text Name { get; } = new() { Font = Fonts.Subheading, Align = Align.Left };

    public Text Score { get; } = new() { Font = Fonts.Subheading };

    public GenericRewardItem Reward { get; }

    /// <summary>Gold, silver, bronze.</summary>
    public IReadOnlyList<IconAmount> Medals { get; }

    public SceneObject Shadow { get; } = new("Shadow", Box.Inset(-4, -4, -4, -4))
    {
        new Panel { Radius = Radii.MatchCard + 4, Shadow = new Shadow(6, 12, Colours.DarkBlue.WithAlpha(102)), TakesHits = false },
    };

    /// <param name="colour">That of other players' rows.</param>
    /// <param name="pointsIcon">What is counted, if not points.</param>
    public static MedalLeaderboardItem Make(float width, SKColor colour, string pointsIcon = "")
    {
        var parts = new RankingRowParts(width, colour, pointsIcon);
        var item = new MedalLeaderboardItem { Parts = parts };
        // Hidden until SetShadowActive is called for a row that floats.
        parts.Shadow.Active = false;
        _ = new SceneObject("Row", Box.Sized(width, Height))
        {
            parts.Button,
            parts.Shadow,
            new SceneObject("Ground") { parts.ground },
            new SceneObject("Badge", Box.Around(new(44, 46), 62)) { parts.Badge },
            new SceneObject("Place", Box.Around(new(44, 45), 72, 40)) { parts.Place },
            parts.holder,
            parts.points,
            parts.Reward.Object,
            item,
        };
        return item;
    }

    public void ShowHolder(bool isFilled, bool isMine)
    {
        // On an empty place the avatar, name, medals and points go; the place number, badge and
        // reward aren't touched here.
        holder.Active = points.Active = isFilled;
        // The player's own colour is chosen first, whether or not the place is filled; an empty
        // place gets the usual colour at alpha 140 of 255.
        ground.Fill = isMine ? Colours.OwnRow : isFilled ? colour : colour.WithAlpha(140);
    }

    /// <summary>Without medals below it the name stands in the middle.</summary>
    public void PlaceName() => Name.Box.Shift = new(0, Medals.Any(medal => medal.Object.Active) ? 15 : 0);

    /// <summary>Hundreds of medals take the room that they need.</summary>
    public void CountMedals(int metal, int count)
    {
        // Counts from 0 for gold, while places count from 1: third place is metal 2.
        var medal = Medals[metal];
        medal.Amount = count;
        // If icon, number and the 12 of padding come to 50, the width stays 56; if they come to
        // 64, the medal widens to 64.
        medal.Object.Get<LayoutPart>()!.Width = Math.Max(MedalWidth, medal.IconObject.Box.Width + medal.Text.Measure().X + 12);
    }

    private static IconAmount MakeMedal(int place)
    {
        var medal = new IconAmount(26) { Icon = RankingArt.Metal("medal", place), Text = { Font = Fonts.Small } };
        _ = new SceneObject("Medal", Box.Sized(MedalWidth, 28)) { medal, new ClipPlayer(MedalPop), new LayoutPart() };
        medal.Along = Engine.Place.Start;
        // Hidden until the item has counted the holder's medals and decides whether to show those
        // at zero.
        medal.Object.Active = false;
        return medal;
    }
}
