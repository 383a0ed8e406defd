/*
 * Builds the display of one player at the end of a match and lays it out for a side and an
 * outcome. Make only creates and links the parts, since it is not told who won; Place sets
 * positions, sizes and fonts later, when PlayerResult.Show calls it with the outcome. Make also
 * returns the timed steps for its caller to schedule. The Pop clip on the full card is not among
 * them, because PlayerResult.ShowFullCard plays that one.
 */
namespace Game.Match.Overlays;

internal static class PlayerResultLook
{
    /// <summary>
    /// Shared by Winner and Other, so names and feats stay level across both sides although faces
    /// and points differ.
    /// </summary>
    private const float NameY = 466;
    private const float FeatsY = 592;

    /// <summary>So much higher stands a player with something special below the points.</summary>
    public const float FeatsRoom = 26;

    /// <summary>Places for a player on the left; those on the right are their mirror image.</summary>
    private static readonly Places Winner = new(new(220, 328), 224, 10, PointsY: 529, Fonts.BigNumber, new(362, 422), 96);
    private static readonly Places Other = new(new(208, 348), 158, 7, PointsY: 541, Fonts.SmallNumber, new(272, 396), 76);

    /// <summary>The steps of one player: points, then the crown.</summary>
    public static (PlayerResult Result, IReadOnlyList<DelayedAnimation> Steps) Make(string name, Align side)
    {
        var face = new Portrait { Shadow = Shadows.Button, TakesHits = false };
        var who = new Text { Font = Fonts.Heading };
        var points = new Text { Font = Fonts.BigNumber };
        var bonus = new Text { Font = Fonts.Heading };
        var (wordsClip, crownClip) = (new ClipPlayer(OutroClips.Points), new ClipPlayer(OutroClips.Crown));
        var crown = new SceneObject("Crown") { House.Picture("objects/crown", Box.Fill), crownClip };
        var fullCard = BadgeLook.Make("FullCard", Box.Fill, MatchColours.GoldPetal, MatchColours.SideGold, bonus);
        fullCard.Add(new ClipPlayer(OutroClips.Pop));
        var (record, quintle, featsClip) = (Feat("outro_new_record", "objects/trophy"), Feat("outro_full_card", "own/blossom-full"), new ClipPlayer(OutroClips.Pop));
        var feats = new SceneObject("Feats")
        {
            new Row { Along = Engine.Place.Middle, Spacing = 10 },
            record.Fitted("Record", Box.Sized(100, 44)),
            quintle.Fitted("Quintle", Box.Sized(100, 44)),
            featsClip,
        };
        var result = new PlayerResult
        {
            Side = side,
            Face = face,
            Name = who,
            Points = points,
            Crown = crown,
            FullCard = fullCard,
            FullCardPoints = bonus,
            RecordChip = record,
            FullCardChip = quintle,
            Feats = feats,
        };
        var words = new SceneObject("Words") { new SceneObject("Name") { who }, new SceneObject("Points") { points }, wordsClip };
        // Only a player on the left or in the middle carries the tutorial's score tag, so with two
        // players it marks one place.
        words.Tag = side == Align.Right ? "" : TutorialTerms.TAG_AREA_OUTRO_PLAYER_SCORE;
        // Needs no variable: callers reach this object through the result's Object.
        _ = new SceneObject(name)
        {
            new SceneObject("Face") { face },
            crown,
            words,
            fullCard,
            feats,
            result,
        };
        // The points start at 0.55, the crown at 0.75 and the feats at 1.
        return (result, [new(wordsClip, OutroClips.Points, 0.55f), new(crownClip, OutroClips.Crown, 0.75f), new(featsClip, OutroClips.Pop, 1)]);
    }

    private static Chip Feat(string term, string picture) => new() { Kind = ChipKind.White, Icon = picture, IconSize = 32, Text = { Key = term } };

    public static void Place(PlayerResult player, bool hasWon)
    {
        var places = hasWon ? Winner : Other;
        var face = At(places.Face);
        player.Face.Ring = places.Ring;
        player.Face.Box.CopyFrom(Box.Around(face, places.FaceSize));
        player.Crown.Box.CopyFrom(Box.Around(At(new(154, 230)), 124));
        // Children[0] is the picture that Make puts into the crown; its tilt is mirrored for a
        // player on the right.
        player.Crown.Children[0].Box.Angle = player.Side == Align.Right ? -18 : 18;
        player.Name.Box.CopyFrom(Box.Around(new(face.X, NameY), 230, 44));
        player.Points.Font = places.Points;
        player.Points.Box.CopyFrom(Box.Around(new(face.X, places.PointsY), 188, 110));
        player.Feats.Box.CopyFrom(Box.Around(new(face.X, FeatsY), 420, 44));
        player.FullCard.Box.CopyFrom(Box.Around(At(places.FullCard), places.FullCardSize));
        // The font follows the blossom's size: 96 gives about 32.6, and 76 about 25.8.
        player.FullCardPoints.Font = Fonts.Heading with { Size = places.FullCardSize * 0.34f };

        // On the right a face at 220 lands at Stage.Width - 220. In the middle everything shifts
        // by the distance that centres the face, so the winner's crown, 66 left of the face at
        // 154, stays 66 left of the centre.
        SKPoint At(SKPoint left) => player.Side switch
        {
            Align.Left => left,
            Align.Right => new(Stage.Width - left.X, left.Y),
            _ => new(left.X + Stage.Width / 2 - places.Face.X, left.Y),
        };
    }

    /// <summary>
    /// Points is the font of the number and PointsY its position; the x values hold for the left
    /// side and pass through At before use.
    /// </summary>
    private sealed record Places(
        SKPoint Face, float FaceSize, float Ring, float PointsY, Font Points, SKPoint FullCard, float FullCardSize);
}
