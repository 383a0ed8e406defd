using BrastelApi;

namespace Game.Devices;

/// <summary>A page on which something is typed and then sent to the service, one request at a time.</summary>
public abstract class LinkDeviceForm : SlideBase
{
    private bool isAsking;

    public required TextField Field { get; init; }

    /// <summary>It comes when what is typed can be sent.</summary>
    public required Button ConfirmButton { get; init; }

    protected static UserMethods User => Brastel.Instance!.Get<UserMethods>()!;

    protected static PopupManager Popups => PopupManager.Instance!;

    protected abstract bool CanSend(string text);

    protected abstract void Send(string text);

    protected virtual void Typed(string text) { }

    /// <summary>Covers the screen until the service has answered.</summary>
    protected void Ask<T>(Promise<T> request, Action<T> answered, Action<Exception> failed)
    {
        isAsking = true;
        SpinnerCanvasScript.Instance?.ShowSpinner();
        request.Then(answer => End(() => answered(answer)), error => End(() => failed(error)));

        void End(Action next)
        {
            isAsking = false;
            SpinnerCanvasScript.Instance?.HideSpinner();
            if (this.Alive())
            {
                next();
            }
        }
    }

    /// <summary>Asks once more before something is overwritten.</summary>
    protected void Warn(string description, Action confirmed, Action? denied = null)
    {
        Popups.ShowGenericYesNoPopup(
            description,
            Texts.Get("syncing_warning"),
            Texts.Get("notification_popup_confirm"),
            Texts.Get("syncing_no"),
            () => End(confirmed),
            () => End(denied));

        void End(Action? next)
        {
            Popups.DismissPopup();
            next?.Invoke();
        }
    }

    protected void Follow(string text)
    {
        Typed(text);
        var wasShown = ConfirmButton.Object.Active;
        ConfirmButton.Object.Active = CanSend(Field.Value);
        if (ConfirmButton.Object.Active && !wasShown)
        {
            ConfirmButton.Object.PopIn(seconds: Motion.PopupIn);
        }
    }

    protected override void Start()
    {
        Field.Changed += Follow;
        Field.Submitted += _ => Confirm();
        ConfirmButton.Clicked += Confirm;
        Field.PassesEscape = true;
        Follow("");
    }

    /// <summary>Typing goes on after a click beside the field, or on a popup.</summary>
    protected override void Frame()
    {
        if (Stage.Keys.Holder == null && !Popups.HasPopup && SlidesScript.getInstance().CurrentScreen == Object)
        {
            Field.Focus();
        }
    }

    private void Confirm()
    {
        if (CanSend(Field.Value) && !Popups.HasPopup && ConnectionManager.HasConnectionElsePopup() && !isAsking)
        {
            Send(Field.Value.Trim());
        }
    }
}
