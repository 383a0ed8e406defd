/// <summary>The player's level and how far they are into it. What they gain runs in, across new levels too.</summary>
public sealed class ExperienceBar : SceneComponent
{
    private const float SecondsAPoint = 0.02f;
    private const int Pieces = 10;

    private Tween? filling;
    private float experience;

    public event Action? Shown;

    /// <summary>For popups that lift the bar above themselves.</summary>
    public Layer? Canvas { get; init; }

    public required Bar Bar { get; init; }

    /// <summary>That which it shows: while it still counts, the player's own is higher.</summary>
    public int Level { get; private set; }

    public Text? LevelText { get; init; }

    public Particles? Particles { get; init; }

    public bool CanPlayParticlesUnderPopup { get; init; }

    public float MaxTickTime { get; init; } = 1;

    public bool CanPlayParticles => CanPlayParticlesUnderPopup || !PopupManager.IsPopupOpen;

    /// <summary>
    /// Follows the shown Level, so it changes whenever the count passes into a new level.
    /// </summary>
    private float Required => GameData.Instance.GetRelativeLevelUnlockRequirement(Level);

    protected override void Wake()
    {
        ShowStored();
        ProgressionManager.Instance.ExpAdded += WhileAlive<float>(Gain);
        GameEvents.Current.DocumentsMerged += WhileAlive(ShowStored);
        Texts.Current.LanguageChanged += WhileAlive(ShowStored);
    }

    private void ShowStored()
    {
        // A count still running would overwrite the stored values at its next step.
        filling?.Stop();
        (Level, experience) = (UserStateUtil.Data.CurrentLevel, UserStateUtil.Data.CurrentExp);
        Show();
    }

    private void Show()
    {
        var isTop = GameData.Instance.IsTopLevel(Level);
        LevelText?.Content = $"{Level}";
        // Fractions turn up while it counts and are rounded up: 12.3 reads as 13.
        Bar.Label = isTop ? Texts.Get("level_top") : $"{Texts.Number(MathF.Ceiling(experience))} / {Texts.Number(Required)}";
        // The bar is full at the top level, and also when nothing is required, which avoids
        // dividing by zero.
        Bar.Jump(isTop || Required <= 0 ? 1 : experience / Required);
        Shown?.Invoke();
    }

    private void Gain(float gain)
    {
        if (gain <= 0)
        {
            return;
        }

        // The new count goes on from what is shown; whatever the stopped one left out comes in
        // with the closing ShowStored.
        filling?.Stop();
        // With the default limit of 1, a gain of 30 takes 0.6 seconds, and 50 or more take one
        // second.
        var seconds = Math.Min(gain * SecondsAPoint, MaxTickTime);
        if (IsOn)
        {
            AudioManager.instance?.RepeatPlayOverTime("LootBoxItemGetXP", seconds, 0.06f, 0, AudioSourceChannel.Teritary, 0.65f, 1, 0.02f);
        }

        if (Particles is { IsPlaying: false } && CanPlayParticles)
        {
            Particles.Burst(Pieces);
        }

        var start = experience;
        filling = Object.Count(0, gain, seconds, added =>
        {
            experience = start + added;
            if (experience >= Required && !GameData.Instance.IsTopLevel(Level))
            {
                // Required reads Level, so it is subtracted before Level rises. From 80 of 100
                // with a gain of 50, start becomes -20 once 20 are added; the bar shows 0 for that
                // step and ends at 30 in the next level.
                start -= Required;
                (Level, experience) = (Level + 1, 0);
            }

            Show();
        }).Then(ShowStored);
    }
}
