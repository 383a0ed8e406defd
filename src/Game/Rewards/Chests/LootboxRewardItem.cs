/*
 * Shows one prize on its way from the chest to the tray. PrizeTray makes it hidden, then lets it
 * emerge and fly to its place, or puts it there at once when the player is in a hurry. The clips
 * move the child "Reward" while the tweens move the object itself, so both can run together
 * without disturbing each other.
 */
namespace Default;

/// <summary>A prize that rises from a chest and settles on the tray.</summary>
public sealed class LootboxRewardItem : SceneComponent
{
    /// <summary>
    /// The prize is this large above the chest and shrinks to its tray scale in flight.
    /// </summary>
    private const float Raised = 1.55f;
    private const float ToTray = 0.6f;

    private static readonly Clip Emerge = new("LootItem_Emerge", 0.45f)
    {
        ClipTrack.Scale("Reward", (0, 0), (0.35f, 1, Ease.OutBack)),
        ClipTrack.ShiftY("Reward", (0, -120), (0.45f, 0, Ease.OutQuart)),
    };

    /// <summary>
    /// The fixed tracks bring the reward to full size and rest, should the first clip have been cut
    /// short. The icon ends where it began, so the loop has no jump.
    /// </summary>
    private static readonly Clip Float = new("LootItem_Float", 2.4f, loops: true)
    {
        ClipTrack.Scale("Reward", (0, 1)),
        ClipTrack.ShiftY("Reward", (0, 0)),
        ClipTrack.ShiftY("Reward/Icon", (0, 0), (1.2f, 5, Ease.InOutSine), (2.4f, 0, Ease.InOutSine)),
    };

    public required ClipPlayer Animator { get; init; }

    public required GenericRewardItem GenericRewardItem { get; init; }

    /// <summary>Above the chest, in a parent as large as the canvas.</summary>
    public static LootboxRewardItem Make()
    {
        var item = new LootboxRewardItem
        {
            Animator = new ClipPlayer(Emerge, Float),
            GenericRewardItem = GenericRewardItem.Make(Box.Sized(104, 104), place: AmountPlace.Pill),
        };
        _ = new SceneObject("Loot", Box.Sized(104, 104, 0, 330)) { item.GenericRewardItem.Object, item.Animator, item };
        item.Box.Scale = new(Raised);
        return item;
    }

    public void Initialize(EventReward reward) => GenericRewardItem.Initialise(reward);

    public void AnimationPlayEmerge()
    {
        Object.Active = true;
        Animator.Play(Emerge);
    }

    /// <summary>
    /// The flight takes 0.6 seconds but PrizeTray goes on after 0.35, so the next prize emerges
    /// while this one still flies.
    /// </summary>
    public void AnimateToTray(Vector2 place, float scale = 1)
    {
        Object.MoveTo(place, ToTray).With(Ease.InOutExpo);
        Object.ScaleTo(scale, ToTray).With(Ease.InOutExpo);
        Animator.Play(Float);
    }

    public void GoToTrayInstant(Vector2 place, float scale = 1)
    {
        // The prize may be in mid-flight; a running tween would go on moving it away from the
        // place set here.
        Stage.Tweens.StopAll(Object);
        Object.Active = true;
        (Box.Position, Box.Scale) = (place, new(scale));
        // Starts at a random point of the loop, so that prizes laid together do not bob in step.
        Animator.Play(Float, Random.Shared.NextSingle() * Float.Length);
    }
}
