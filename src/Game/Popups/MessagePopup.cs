using Game.Popups;

/// <summary>What plain messages share: a picture, a title, some text and buttons below.</summary>
[Awaits(Feature.Home, "the download page is one that the service serves")]
public abstract class MessagePopup : PopUp
{
    public required MessageSheet Message { get; init; }

    protected static void DismissPopup() => PopupManager.Instance?.DismissPopup();

    /// <summary>Fills the sheet; without a title it has the usual one for news or for errors.</summary>
    protected void Show(string description, bool isError, string? title = null) => Message.Show(
        title ?? Texts.Get(isError ? "popup_error_title" : "popup_info_title"), description, isError);
}

/// <summary>A message with one button.</summary>
public sealed class GenericMessagePopup : MessagePopup
{
    public required Button ContinueButton { get; init; }

    public void Initialize(string description, bool showError) => InitializeWithTitle(description, null, showError);

    public void Initialize(string description, bool showError, Action buttonAction)
    {
        Initialize(description, showError);
        ContinueButton.Clicked += buttonAction;
    }

    public void InitializeWithTitle(string description, string? title, bool showError)
    {
        Show(description, showError, title);
        ContinueButton.Clicked += DismissPopup;
    }

    public override void EscapeClicked() => DismissPopup();
}

/// <summary>A question with two answers. Escape says no.</summary>
public sealed class GenericYesNoPopup : MessagePopup
{
    private Action deny = DismissPopup;

    public required Button CloseButton { get; init; }

    public required Button ConfirmButton { get; init; }

    public required Button DenyButton { get; init; }

    public void Initialize(
        string description,
        string confirmButtonText,
        string denyButtonText,
        Action confirmButtonAction,
        Action denyButtonAction,
        bool showError) =>
        InitializeWithTitle(description, null, confirmButtonText, denyButtonText, confirmButtonAction, denyButtonAction, showError);

    public void InitializeWithTitle(
        string description,
        string? title,
        string confirmButtonText,
        string denyButtonText,
        Action confirmButtonAction,
        Action denyButtonAction,
        bool showError)
    {
        Show(description, showError, title);
        deny = denyButtonAction;
        ConfirmButton.Label = confirmButtonText;
        DenyButton.Label = denyButtonText;
        ConfirmButton.Clicked += confirmButtonAction;
        DenyButton.Clicked += denyButtonAction;
        CloseButton.Clicked += DismissPopup;
    }

    public override void EscapeClicked() => deny();
}

/// <summary>A message that only code can close.</summary>
public sealed class UnDismissableMessagePopup : MessagePopup
{
    public void Initialize(string description, bool showError) => Show(description, showError);

    public override void EscapeClicked()
    {
    }
}

/// <summary>There is no connection.</summary>
public sealed class OfflineErrorPopup : MessagePopup
{
    public required Button ContinueButton { get; init; }

    public override void EscapeClicked() => DismissPopup();

    protected override void Wake()
    {
        Show(Texts.Get("popup_offline_desc"), isError: true, Texts.Get("popup_offline_title"));
        ContinueButton.Clicked += DismissPopup;
    }
}

/// <summary>The game has to be started again.</summary>
public sealed class QuitRestartPopup : MessagePopup
{
    public required Button ContinueButton { get; init; }

    public override void EscapeClicked()
    {
    }

    protected override void Wake()
    {
        Show(Texts.Get("popup_restart_desc"), isError: false, Texts.Get("popup_restart_title"));
        ContinueButton.Clicked += () => Base.App.Current.QuitAsked = true;
    }
}

/// <summary>There is a newer version of the game.</summary>
public sealed class ForceUpdatePopup : MessagePopup
{
    public required Button DownloadButton { get; init; }

    public required Button LaterButton { get; init; }

    /// <param name="description">The term of a text.</param>
    /// <param name="dismissable">The player may go on with this version.</param>
    public void Initialize(string description, bool dismissable)
    {
        Show(Texts.Get(description), isError: false, Texts.Get("popup_update_title"));
        LaterButton.Object.Active = dismissable;
        LaterButton.Clicked += DismissPopup;
        DownloadButton.Clicked += DownloadClick;
    }

    /// <summary>Opens the game's page; the popup stays.</summary>
    public void DownloadClick() => Links.Current.Open(ClientProperties.Get("DownloadPage", "https://quintle.example/download"));
}
