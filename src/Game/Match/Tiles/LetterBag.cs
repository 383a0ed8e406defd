/*
 * Shows the bag awake, asleep or not at all, according to the match's state and where its tiles
 * lie. Frame works out the mood anew each time, but only a change makes it leave the old mood and
 * come into the next, so a clip isn't restarted every frame. Open and Close let a dealer hold the
 * bag in place meanwhile.
 */
using MatchMain;

namespace Game.Match.Tiles;

/// <summary>Keeps the tray company while it holds no tiles. The next ones come out of it.</summary>
public sealed class LetterBag : SceneComponent
{
    private enum Mood
    {
        /// <summary>
        /// The default value, which agrees with Wake hiding both objects: a bag that begins away
        /// has nothing to play.
        /// </summary>
        Away,
        Awake,
        Asleep,
    }

    private Mood mood;
    private bool isOpen;
    private Tween? cheering;

    public required SceneObject Awake { get; init; }

    public required Picture Face { get; init; }

    public required SceneObject Asleep { get; init; }

    /// <summary>Where letters leave it, on the canvas.</summary>
    public Vector2 Mouth => Awake.Box.Position + new Vector2(0, 60);

    /// <summary>Holds the bag out for dealing. False when it isn't there.</summary>
    public bool Open() => isOpen = mood == Mood.Awake;

    public void Close() => isOpen = false;

    /// <summary>Laughs for a while.</summary>
    public void Cheer(float seconds = 2)
    {
        // Otherwise the timer of an earlier cheer would end this laugh too soon.
        cheering?.Stop();
        Face.Name = OpenBag.Happy;
        cheering = After(seconds, () => Face.Name = OpenBag.Awake);
    }

    protected override void Wake() => Awake.Active = Asleep.Active = false;

    protected override void Frame()
    {
        // While held open it stays awake, even though the dealt tiles reaching tray or rack would
        // send it away.
        var next = isOpen ? Mood.Awake : MoodNow();
        if (next != mood)
        {
            Leave(mood);
            mood = next;
            Come(next);
        }
    }

    private static Mood MoodNow()
    {
        var model = MatchModel.getInstance();
        if (model.matchState == MatchModel.MatchState.complete)
        {
            return Mood.Away;
        }

        // Asked before the tiles are, so the bag sleeps during the wait even if some still lie in
        // the tray.
        if (model.amWaitingForOpponent)
        {
            return Mood.Asleep;
        }

        foreach (var tile in model.tiles)
        {
            if (tile.location is TileData.Location.tray or TileData.Location.rack)
            {
                return Mood.Away;
            }
        }

        return Mood.Awake;
    }

    private void Come(Mood next)
    {
        if (next == Mood.Awake)
        {
            Awake.Active = true;
            Awake.Get<ClipPlayer>()!.Play(BagClips.Rise);
        }
        else if (next == Mood.Asleep)
        {
            Asleep.Active = true;
            Asleep.Get<ClipPlayer>()!.Play(BagClips.Sleep);
        }
    }

    private void Leave(Mood last)
    {
        if (last == Mood.Awake)
        {
            // The object stays active here, or the drop couldn't be seen. The clip itself switches
            // it off at its end.
            Awake.Get<ClipPlayer>()!.Play(BagClips.Drop);
        }
        else if (last == Mood.Asleep)
        {
            Asleep.Active = false;
        }
    }
}
