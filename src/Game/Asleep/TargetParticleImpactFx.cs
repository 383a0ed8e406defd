/// <summary>A sound and sparks where pieces land.</summary>
public sealed class TargetParticleImpactFx : SceneComponent
{
    public required Particles ImpactParticles { get; init; }

    public required string ImpactSound { get; init; }

    public int BurstEmitCount { get; init; } = 5;

    public bool PlayOnTopOfPopups { get; init; }

    public void PlayImpactFx()
    {
        // While a popup is open, sound and sparks are both skipped unless PlayOnTopOfPopups is
        // set.
        if (PlayOnTopOfPopups || !PopupManager.IsPopupOpen)
        {
            // The last argument is drawn anew between 0.8 and 1, so repeated landings vary.
            AudioManager.instance?.PlaySound(ImpactSound, AudioSourceChannel.Secondary, 0.3f, new Engine.Span(0.8f, 1).Draw());
            ImpactParticles.Burst(BurstEmitCount);
        }
    }
}
