/// <summary>The pieces of an offer. A look brings those that it has room for.</summary>
public sealed class OfferParts
{
    public Text? Title { get; set; }

    public Text? Subtitle { get; init; }

    public Text? Description { get; set; }

    /// <summary>It is dressed for the way in which the offer is paid.</summary>
    public Button? Accept { get; init; }

    public Button? Reject { get; init; }

    public Countdown? Timer { get; init; }

    public SceneObject? RewardsContainer { get; init; }

    /// <summary>Makes what goes into the container.</summary>
    public Func<IReadOnlyList<EventReward>, IEnumerable<SceneObject>>? ArrangeRewards { get; init; }
}
