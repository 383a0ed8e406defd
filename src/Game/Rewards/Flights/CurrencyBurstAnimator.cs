/// <summary>Lets a handful of copies of a reward fly from here to where it is counted. They end with this component.</summary>
public sealed class CurrencyBurstAnimator : SceneComponent
{
    private readonly List<SceneObject> flights = [];

    public int MaxAmount { get; init; } = 12;

    public TargetParticleFlySettings Settings { get; init; } = new();

    public float TotalDuration => Settings.TotalPossibleTime;

    /// <param name="onTick">The first copy has landed. It may never come, so nothing that must be paid may depend on it.</param>
    public void AnimateCurrency(EventReward reward, SceneObject? source = null, Action? onTick = null) => AnimateParticles(
        RewardPictures.NameOf(reward), reward.Amount,
        TopCurrencyBar.GetTaggedTransformForCurrency(reward.Currency) ?? Object, source, onTick);

    /// <summary>Nothing happens without a target.</summary>
    public void AnimateParticles(string icon, int amount, SceneObject? target, SceneObject? source = null, Action? onTick = null)
    {
        if (target != null && TargetParticlesManager.Instance is { } sky)
        {
            flights.RemoveAll(flight => !flight.Alive());
            flights.Add(sky.CreateFlyTargetParticles(
                Math.Clamp(amount, 1, MaxAmount), [icon], (source ?? Object).Box.CanvasMiddle,
                LandingPlace(target), Settings, firstImpactCallback: onTick));
        }
    }

    /// <summary>On a balance, its picture.</summary>
    internal static Vector2 LandingPlace(SceneObject target) => (target.Get<Balance>()?.IconObject ?? target).Box.CanvasMiddle;

    protected override void Destroyed()
    {
        if (TargetParticlesManager.HasInstance)
        {
            flights.ForEach(TargetParticlesManager.Instance!.Cancel);
        }
    }
}
