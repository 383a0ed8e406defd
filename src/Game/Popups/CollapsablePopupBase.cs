/// <summary>A popup that belongs to a toast of the home screen, and closes by flying into it.</summary>
public abstract class CollapsablePopupBase : PopUp
{
    private const float Seconds = 0.35f;
    private const float ToastPopsAfter = 0.3f;
    private const float EndScale = 0.06f;

    /// <summary>What moves and shrinks.</summary>
    public SceneObject? Scaler => Object.Find<PopupFrame>()?.Object;

    public virtual void CollapseToToastAndDismiss(string targetToastId, bool skipAnimation = false)
    {
        if (IsClosing)
        {
            return;
        }

        // Popups outlive the home screen, and its toasts don't.
        if (skipAnimation || ToastsContainer.Instance is not { } toasts)
        {
            Dismiss();
        }
        else if (toasts.GetToastWithID(targetToastId) is not { } toast)
        {
            Log.Error($"[{GetType().Name}]: Unable to find associated toast for ID {targetToastId}. Dismissing popup as usual.");
            Dismiss();
        }
        else if (Scaler is not { } scaler || Object.Find<Dim>() is not { } dim)
        {
            Log.Error($"[{GetType().Name}]: Scalar and/or overlay objects haven't been set for animation. Dismissing popup as usual.");
            Dismiss();
        }
        else
        {
            Collapse(scaler, dim.Object, toast);
        }
    }

    private void Collapse(SceneObject scaler, SceneObject overlay, ToastControllerBase toast)
    {
        StopAnswering();
        Stage.Tweens.StopAll(scaler, complete: true);
        var (start, end) = (scaler.Box.CanvasPosition, toast.Box.CanvasMiddle);
        Object.Count(0, 1, Seconds, progress =>
        {
            // Sideways later than up or down, so that it flies in an arc.
            var way = new Vector2(Ease.InCubic.At(progress), Ease.InSine.At(progress));
            overlay.Opacity = 1 - progress;
            scaler.Box.CanvasPosition = start + (end - start) * way;
            scaler.Box.Scale = new(float.Lerp(1, EndScale, Ease.InSine.At(progress)));
        }).Then(Dismiss);
        toast.After(ToastPopsAfter, toast.PlayPopAnimation);
    }

    // Not the virtual one: that is often what began the collapse.
    private void Dismiss() => PopupManager.Instance?.Dismiss(Object);
}
