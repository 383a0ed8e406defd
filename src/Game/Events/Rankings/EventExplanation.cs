/// <summary>Tells how an event works, behind a curtain that closes over the screen. It stands in no queue.</summary>
public abstract class EventExplanation : SceneComponent, ITakesEscape
{
    /// <summary>
    /// The curtain is open at 0.5 and closed at 0: Wake draws it from 0.5 to 0, and closing draws
    /// it back.
    /// </summary>
    private const float FullyOpenValue = 0.5f;
    private const float CurtainTime = 0.5f;
    private const float PopTime = 0.2f;

    /// <summary>
    /// False until the curtain has closed, and again from the first click that counts, so a page
    /// can't close twice.
    /// </summary>
    private bool canClose;

    public event Action? OnCloseClicked;

    public required Curtain Background { get; init; }

    public required SceneObject Foreground { get; init; }

    public required Button CloseButton { get; init; }

    protected abstract EventMethodsBase Event { get; }

    public void CloseClick()
    {
        if (!canClose)
        {
            return;
        }

        canClose = false;
        // If the event ended while the page was open, the page goes at once, without Understood,
        // OnCloseClicked or the animation.
        if (!Event.HasActiveHappening())
        {
            Object.Destroy();
            return;
        }

        Understood();
        OnCloseClicked?.Invoke();
        // Closing is allowed as soon as the foreground starts to grow, so that tween may still run
        // and would pull against the shrinking one.
        Stage.Tweens.StopAll(Foreground);
        Foreground.ScaleTo(0, PopTime).With(Ease.InCubic).Then(() => Draw(0, FullyOpenValue).Then(Object.Destroy));
    }

    public bool Escaped()
    {
        CloseClick();
        // Returned even when CloseClick ignored the call because the curtain was still moving.
        return true;
    }

    /// <summary>Over all popups, and like them it outlives the scene.</summary>
    protected static T? Open<T>(string? template) where T : EventExplanation =>
        template == null ? null : Templates.Make(template, PopupManager.Instance!.PopupContainer)?.Get<T>();

    /// <summary>The player has read it.</summary>
    protected virtual void Understood()
    {
    }

    protected override void Wake()
    {
        (Foreground.Box.Scale, Background.Opening) = (Vector2.Zero, FullyOpenValue);
        CloseButton.Clicked += CloseClick;
        Draw(FullyOpenValue, 0).Then(() =>
        {
            canClose = true;
            Foreground.ScaleTo(1, PopTime).With(Ease.OutQuart);
        });
    }

    private Tween Draw(float from, float to) =>
        Object.Count(from, to, CurtainTime, opening => Background.Opening = opening).With(Ease.InOutQuad);
}
