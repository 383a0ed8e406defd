using Game.Home;

/// <summary>A small button at the edge of the home screen that stands for something running, and counts down to its end.</summary>
public abstract class ToastControllerBase : SceneComponent
{
    private const float ExpiresAfter = 0.9f;
    private const float GoneAfter = 1;
    private const float Tick = 0.08f;

    private static readonly TimeSpan Grace = TimeSpan.FromSeconds(1);

    private Routine? idling;
    private bool isDisappearing;
    private int idleCountdown;

    public required ToastParts Parts { get; init; }

    /// <summary>Seconds between two idle movements; 0 leaves it to the container.</summary>
    public int IdleMinIntervalOverride { get; init; }

    public int IdleMaxIntervalOverride { get; init; }

    /// <summary>The happening, campaign or other thing that it stands for.</summary>
    public string? SourceId { get; private set; }

    /// <summary>By the service's clock; the largest date is no end.</summary>
    public DateTime EndDateTime { get; private set; }

    public TimeSpan Duration { get; private set; }

    public virtual void Initialise(string sourceId, DateTime end, TimeSpan duration)
    {
        Duration = duration;
        SetupToast(sourceId, end);
    }

    public virtual void Initialise(string sourceId, DateTime end) => SetupToast(sourceId, end);

    public virtual void OnClickHandler() => PlayTappedAnimation();

    public virtual void OnToastExpired() { }

    public void SetToastClaimable()
    {
        Parts.ClaimBanner.Active = true;
        Parts.Timer.Active = false;
    }

    /// <summary>Lifts the toast above a popup that presents something on it, or puts it back to <see cref="Levels.Toasts"/>.</summary>
    public void SetCanvasSettings(int sortingOrder, bool interactable)
    {
        Parts.Layer.Level = sortingOrder;
        Parts.Layer.TakesInput = interactable;
    }

    public void PlayTappedAnimation() => Play(ToastClips.Tapped);

    public void PlayPopAnimation() => Play(ToastClips.Pop);

    public void PlayShakeAnimation() => Play(ToastClips.ImpactShake);

    public void PlayIdleAnimation() => Play(ToastClips.Idle);

    public void PlayDisappearAnimation()
    {
        if (isDisappearing)
        {
            return;
        }

        isDisappearing = true;
        Parts.Animator.Play(ToastClips.Disappear);
        Parts.ActionButton.ForgetListeners();
        Parts.ActionButton.TakesHits = false;
        Stage.Tweens.StopAll(Object);
        After(ExpiresAfter, OnToastExpired);
        After(GoneAfter, Object.Destroy);
        ToastsContainer.Instance?.GetToastManager(SourceId)?.RemoveToast(this, destroy: false);
    }

    public void ResetIdleCountdown()
    {
        var least = IdleMinIntervalOverride != 0 ? IdleMinIntervalOverride : ToastsContainer.Instance?.IdleMinInterval ?? 0;
        var most = IdleMaxIntervalOverride != 0 ? IdleMaxIntervalOverride : ToastsContainer.Instance?.IdleMaxInterval ?? 0;
        idleCountdown = Random.Shared.Next(Math.Min(least, most), Math.Max(least, most));
    }

    /// <summary>Shakes, with a rising tick for each piece that has come.</summary>
    protected void Receive(int amount, string sound, float longest = 0.5f)
    {
        var seconds = Math.Clamp(amount * Tick, Tick, longest);
        AudioManager.instance?.RepeatPlayOverTime(sound, seconds, Tick, 0.1f, AudioSourceChannel.Secondary, 0.3f, 1, 0.1f);
        PlayShakeAnimation();
    }

    protected override void Added() => Parts.Countdown.Ended += PlayDisappearAnimation;

    private void SetupToast(string sourceId, DateTime end)
    {
        (SourceId, EndDateTime) = (sourceId, end);
        Parts.ActionButton.ForgetListeners();
        Parts.ActionButton.Clicked += OnClickHandler;
        var hasEnd = end < DateTime.MaxValue;
        Parts.Timer.Active = Parts.TimerText != null && hasEnd;

        // It goes when its event is over for everybody.
        Parts.Countdown.End = hasEnd ? end + Grace : end;
        ResetIdleCountdown();
        idling ??= Run(Idle());
    }

    private IEnumerable<Wait?> Idle()
    {
        while (true)
        {
            yield return Wait.Seconds(1);
            if (EndDateTime < DateTime.MaxValue && Stage.Liveliness.IsAwake && --idleCountdown <= 0)
            {
                PlayIdleAnimation();
            }
        }
    }

    private void Play(Clip clip)
    {
        if (!isDisappearing)
        {
            Parts.Animator.Play(clip);
            ResetIdleCountdown();
        }
    }
}
