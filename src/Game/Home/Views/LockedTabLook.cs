/*
 * Lays out the panels shown in the events and rewards tabs while the player's level is too low.
 * Events and Rewards each describe three rows, and Make stacks them above a LevelWay and a button
 * for a new match. The text, the goal's picture and the way are created here without content;
 * LockedTabOverlay.Init fills them once it is told the unlock level and the tab.
 */
namespace Game.Home;

/// <summary>A tab that a newcomer can't use yet: what waits there, the way to it, and a match to set out with.</summary>
internal static class LockedTabLook
{
    /// <summary>
    /// Turns the padlock to and fro with shrinking swings, and ends at 0 so that it rests upright
    /// again.
    /// </summary>
    private static readonly Clip Shake = new("Shake", 0.4f)
    {
        ClipTrack.Angle("", (0, 0), (0.08f, 14), (0.18f, -11), (0.28f, 6), (0.4f, 0, Ease.OutQuad)),
    };

    public static SceneObject Events() => Make(
        "locked_events_title",
        Row("event_journeys_name", "locked_journey_note", new Panel { Fill = Fill.Down("#6FC3F0", "#D5F0FF") },
            House.Picture("own/journey-island", Box.Around(new(113, 84), 150, 100)), House.Picture("objects/castle", Box.Around(new(113, 46), 70))),
        Row("reward_road_highscore_unlocked_title", "locked_cup_note", new Panel(), Hills("own/banner-crown-cup"), Thing("objects/crown", 113, 62, 84)),
        Row("event_totaliser_name", "locked_week_note", new Panel(), Hills("own/banner-lucky-week"), Thing("objects/four-leaf-clover", 113, 62, 84)));

    /// <param name="goals">The row of the daily goals, which aren't always there.</param>
    public static SceneObject Rewards(out SceneObject goals) => Make(
        "locked_rewards_title",
        Row("daily_reward_title", "locked_daily_reward_note", new Panel { Fill = Fill.Down("#FFD3E6", "#F58ABB") }, Rays(),
            Thing("own/coin", 44, 62, 58), Thing("own/gem", 113, 54, 74), Thing("own/ticket", 182, 62, 62)),
        goals = Row("rewards_daily_goals", "locked_goals_note", new Panel { Fill = Fill.Down("#C9F0D6", "#74D39A") }, Rays(),
            Thing("own/chest-gold-closed", 113, 62, 100)),
        Row("rewards_achievements", "locked_achievements_note", new Panel { Fill = Fill.Down("#FFE79A", "#FDBB3C") }, Rays(),
            Thing("objects/trophy", 76, 62, 80), Thing("own/card-pack-rare", 156, 62, 86)));

    /// <summary>
    /// Three rows of 140 with two gaps of 16 fill the 452 of "Rows" exactly, so a fourth row or a
    /// higher one needs more room there. The way's own goal picture serves as the overlay's icon,
    /// so Init sets the picture that stands at the end of the track.
    /// </summary>
    private static SceneObject Make(string title, params SceneObject[] rows)
    {
        var text = new Text { Font = Fonts.Body };
        var way = Way();
        return new SceneObject("LockedTab")
        {
            House.Label(title, Box.At(24, 150, 702, 64), Fonts.PopupTitle),
            new SceneObject("OpensAt", Box.At(24, 208, 702, 40)) { text },
            new SceneObject("Rows", Box.At(24, 268, 702, 452)) { new Column { Along = Place.Middle, Spacing = 16 }, rows },
            way.Object,
            new SceneObject("Play", Box.At(165, 1000, 420, 104)) { NewGameLook.Make() },
            new LockedTabOverlay { LockText = text, Icon = way.Goal, Way = way },
        };
    }

    /// <summary>
    /// One row with its art, title, note and padlock. A click opens nothing: it shakes the padlock
    /// and plays the sound of going back. The texts take no hits, which lets a click on them reach
    /// the click area. The things are placed in the art's own space of 226 by 124, and its mask
    /// cuts off what sticks out.
    /// </summary>
    private static SceneObject Row(string title, string note, Drawable ground, params SceneObject[] things)
    {
        var (lockedBy, press) = (House.Picture("own/padlock", Box.At(620, 42, 60, 60)), new ClickArea());
        var clips = new ClipPlayer(Shake);
        lockedBy.Add(clips);
        press.Clicked += () =>
        {
            clips.Play(Shake);
            AudioManager.instance?.PlaySound("UIClickBackward");
        };
        return new SceneObject("Waits", Box.Sized(702, 140))
        {
            new Panel { Radius = Radii.EventCard },
            press,
            new SceneObject("Art", Box.At(8, 8, 226, 124)) { new Mask { Radius = Radii.ActionButton }, ground, things },
            new SceneObject("Title", Box.At(256, 28, 350, 50)) { new Text { Key = title, Font = Fonts.Button, Align = Align.Left, ShrinkTo = 0.7f, TakesHits = false } },
            new SceneObject("Note", Box.At(256, 70, 350, 40)) { new Text { Key = note, Align = Align.Left, ShrinkTo = 0.7f, TakesHits = false } },
            lockedBy,
        };
    }

    /// <summary>
    /// Builds the track and returns the component instead of the object, because Make needs both
    /// the goal's picture and, through way.Object, the whole panel. Ring and goal are centred on 86
    /// and 616, the same ends that LevelWay reckons with.
    /// </summary>
    private static LevelWay Way()
    {
        // Held at its left edge, so that it grows to the right when LevelWay.Show widens it from
        // 1. It is added before the ring and the portrait, which cover its beginning.
        var gold = new SceneObject("Gold", Box.At(86, 70, 1, 16).HeldAt(0, 0.5f)) { new Panel { Fill = Colours.Amber, Radius = Radii.Pill } };
        var way = new LevelWay { Gold = gold, Levels = new SceneObject("Levels"), Goal = new Picture(), Matches = new Text { Font = Fonts.Body } };
        _ = new SceneObject("Way", Box.At(24, 748, 702, 204))
        {
            new Panel { Radius = Radii.EventCard },
            new SceneObject("Track", Box.At(86, 70, 530, 16)) { new Panel { Fill = Colours.Unfilled, Radius = Radii.Pill } },
            gold,
            new SceneObject("Ring", Box.Around(new(86, 78), 100)) { new Panel { Fill = Colours.Amber, Radius = Radii.Pill } },
            new SceneObject("Me", Box.Around(new(86, 78), 92)) { new Avatar { IsMine = true, ForceBasic = true, Ring = 6 } },
            new SceneObject("Glow", Box.Around(new(616, 78), 122)) { new Blossom { Colour = Colours.Cream } },
            new SceneObject("Blossom", Box.Around(new(616, 78), 100)) { new Blossom { Colour = Colours.Claimable } },
            new SceneObject("Goal", Box.Around(new(616, 76), 66)) { way.Goal },
            way.Levels,
            new SceneObject("Matches", Box.At(26, 144, 650, 44)) { way.Matches },
            way,
        };
        return way;
    }

    /// <summary>A card's picture, higher than the row: its hills lie on the lower edge.</summary>
    private static SceneObject Hills(string name) => House.Picture(name, Box.At(0, -29, 226, 153));

    /// <summary>
    /// The full name is needed because this method hides the class Rays. A size of 300 around the
    /// art's centre exceeds its diagonal of about 258, so the corners are covered too.
    /// </summary>
    private static SceneObject Rays() => Game.Widgets.Rays.Make(Box.Around(new(113, 62), 300));

    private static SceneObject Thing(string name, float x, float y, float size) => House.Picture(name, Box.Around(new(x, y), size));
}
