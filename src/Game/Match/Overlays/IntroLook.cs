/*
 * Builds the scene that opens a two-player match and hands its parts to the IntroScreen that
 * drives them. Make calls Side once for each player; Side uses Face and Level, and returns the
 * half of the screen together with an IntroSide that refers to all parts to be filled later. Name
 * and wins are children of the half and move with it, while faces and level badges are placed in
 * the root and move on their own. The tracks of IntroClips.Versus find objects by name, such as
 * "Below/Name" or "PlayerLevel", so a name has to change in both places.
 */
namespace Game.Match.Overlays;

/// <summary>The opening of a match between two players.</summary>
internal static class IntroLook
{
    [Template(OverlayNames.Folder + OverlayNames.MultiplayerIntro)]
    public static SceneObject Make()
    {
        var (above, opponent) = Side("Above", "Opponent", new(539, 231), new(432, 338), nameY: 439, new(190, 212));
        var (below, player) = Side("Below", "Player", new(211, 947), new(318, 1052), nameY: 1155, new(560, 928));
        var clips = new ClipPlayer(IntroClips.Versus);
        return new SceneObject("Intro")
        {
            new HitArea(),
            below,
            above,
            ShownTile.Make('V', Box.Around(new(290, 677), 148), angle: 6),
            ShownTile.Make('S', Box.Around(new(457, 652), 148), angle: -5),
            player.Face.Object.Parent!,
            opponent.Face.Object.Parent!,
            player.LevelBadge,
            opponent.LevelBadge,
            clips,
            new AnimationAudioPlayer(),
            new IntroScreen { Clips = clips, Player = player, Opponent = opponent },
        };
    }

    /// <summary>A face that pops in its own object, so that it can fly as well.</summary>
    public static (SceneObject Place, Portrait Face) Face(string name, SKPoint middle, float size)
    {
        // The outer object, called by the given name, is what the clip scales, while FaceFlight
        // shifts and scales the portrait inside it. On one shared object the two would overwrite
        // each other's scale.
        var face = new Portrait { Ring = 12, Shadow = Shadows.Button, TakesHits = false };
        return (new SceneObject(name, Box.Around(middle, size)) { new SceneObject("Face", Box.Fill) { face } }, face);
    }

    public static (SceneObject Badge, Text Number) Level(string name, SKPoint middle)
    {
        var number = new Text { Font = Fonts.Heading, Colour = SKColors.White };
        var badge = BadgeLook.Make(name, Box.Around(middle, 84), Colours.Purple, Colours.SidePurple, number);
        return (badge, number);
    }

    private static (SceneObject Half, IntroSide Side) Side(
        string half, string who, SKPoint face, SKPoint level, float nameY, SKPoint wins)
    {
        // The place is not kept here, because Make reaches it again as the parent of the
        // portrait's object.
        var (_, portrait) = Face(who, face, 294);
        var (badge, levelNumber) = Level(who + "Level", level);
        var name = new Text { Font = Fonts.Title, ShrinkTo = 0.5f };
        var number = new Text { Font = Fonts.BigNumber };
        var label = new Text { Key = "intro_wins", Font = Fonts.Heading };
        // IntroSide hides this block when it wakes, and it appears only once ShowWins has a number
        // for it.
        var block = new SceneObject("Wins", Box.Around(wins, 220))
        {
            new SceneObject("Number", Box.At(0, 57, 220, 106)) { number },
            new SceneObject("Label", Box.At(0, 161, 220, 40)) { label },
        };
        var side = new IntroSide
        {
            Face = portrait,
            Name = name,
            Level = levelNumber,
            LevelBadge = badge,
            Wins = number,
            WinsLabel = label,
            WinsBlock = block,
        };
        // The half's name also picks its picture: "Above" loads "own/match-intro-above". The
        // name's box is centred on the face, so a face at x 539 gives a box from 354 to 724.
        var made = new SceneObject(half)
        {
            new Picture { Name = "own/match-intro-" + half.ToLowerInvariant(), Fit = PictureFit.Cover },
            new SceneObject("Name", Box.At(face.X - 185, nameY - 40, 370, 80)) { name },
            block,
            side,
        };
        return (made, side);
    }
}
