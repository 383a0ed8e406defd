using BrastelApi.Happenings;

/// <summary>How many collectables the player has, and which prizes they reach.</summary>
public abstract class CollectionRewardBarBase : SceneComponent
{
    protected static CollectionEventMethods Collection => CollectionEventMethods.Get();

    protected HappeningData Happening { get; private set; } = null!;

    protected CollectionEventContent Content { get; private set; } = null!;

    protected int CurrentCollectables { get; private set; }

    protected IReadOnlyList<RewardTier> Tiers { get; private set; } = [];

    /// <summary>-1 when all are reached.</summary>
    protected int NextTier => Collection.GetNextRewardTierIndexFromCount(Happening, CurrentCollectables);

    /// <param name="collectablesValue">0 stands for what the player has.</param>
    public void Initialise(HappeningData happening, CollectionEventContent content, int collectablesValue = 0)
    {
        (Happening, Content, Tiers) = (happening, content, Collection.GetRewardTiers(happening));
        CurrentCollectables = collectablesValue != 0 ? collectablesValue : Collection.GetObtainedCollectables(happening);
        SetupRewards();
        SetupProgressBar();
    }

    /// <summary>Moves the bar to where the player stands.</summary>
    public abstract void StartScroll();

    public abstract void HideProgressText();

    protected abstract void SetupRewards();

    protected abstract void SetupProgressBar();
}
