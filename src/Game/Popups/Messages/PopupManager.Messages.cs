/*
 * Offers one call for each plain message the game can show. A member picks the component type and
 * the PopupTypes entry, and passes Show a callback that fills the popup in; popups that fill
 * themselves in, or whose words are fixed in their template, go without the callback. The
 * shorthands for errors, lacking gems or coins, and quitting turn terms into text and then go
 * through the general members.
 */
namespace Global;

public sealed partial class PopupManager
{
    /// <summary>
    /// The type of the second argument chooses the overload, and with it the meaning of a third
    /// bool. ShowGenericPopup(text, true, true) is an error that is forced; ShowGenericPopup(text,
    /// title, true) is an error that is not.
    /// </summary>
    public void ShowGenericPopup(string description, bool showError = false, bool forceActive = false) =>
        Show<GenericMessagePopup>(PopupTypes.GenericMessage, popup => popup.Initialize(description, showError), forceActive: forceActive);

    /// <param name="buttonAction">Called after the popup was closed by its button.</param>
    public void ShowGenericPopup(string description, bool showError, Action buttonAction, bool forceActive = false) =>
        Show<GenericMessagePopup>(
            PopupTypes.GenericMessage, popup => popup.Initialize(description, showError, buttonAction), forceActive: forceActive);

    /// <summary>
    /// Takes finished text for both strings, not terms, so callers look them up with Texts.Get
    /// first.
    /// </summary>
    public void ShowGenericPopup(string description, string title, bool showError, bool forceActive = false) =>
        Show<GenericMessagePopup>(
            PopupTypes.GenericMessage, popup => popup.InitializeWithTitle(description, title, showError), forceActive: forceActive);

    /// <summary>Says in the words of a term what has gone wrong.</summary>
    public void ShowError(string term, bool forceActive = false) => ShowGenericPopup(Texts.Get(term), showError: true, forceActive);

    public void ShowInsufficientGemsPopup(bool forceActive = false) =>
        ShowGenericPopup(Texts.Get("popup_insufficient_gems_desc"), Texts.Get("popup_insufficient_gems_title"), true, forceActive);

    public void ShowInsufficientCoinsPopup(bool forceActive = false) =>
        ShowGenericPopup(Texts.Get("popup_insufficient_coins_desc"), Texts.Get("popup_insufficient_coins_title"), true, forceActive);

    /// <summary>Stays until code closes it.</summary>
    public void ShowUnDismissablePopup(string description, bool showError) =>
        Show<UnDismissableMessagePopup>(PopupTypes.UnDissmissableMessage, popup => popup.Initialize(description, showError));

    /// <summary>A question. The actions close the popup themselves.</summary>
    public void ShowGenericYesNoPopup(
        string description,
        string confirmButtonText,
        string denyButtonText,
        Action confirmButtonAction,
        Action denyButtonAction,
        bool showError = false,
        bool forceShow = false) => Show<GenericYesNoPopup>(
            PopupTypes.GenericYesNo,
            popup => popup.Initialize(description, confirmButtonText, denyButtonText, confirmButtonAction, denyButtonAction, showError),
            forceActive: forceShow);

    /// <summary>
    /// Here the second string is the title, while in the overload above it is the confirm button's
    /// text. The fourth argument tells them apart: a string leads here, an action there. This one
    /// has no way to force the popup to the front.
    /// </summary>
    public void ShowGenericYesNoPopup(
        string description,
        string title,
        string confirmButtonText,
        string denyButtonText,
        Action confirmButtonAction,
        Action denyButtonAction,
        bool showError = false) => Show<GenericYesNoPopup>(PopupTypes.GenericYesNo, popup => popup.InitializeWithTitle(
            description, title, confirmButtonText, denyButtonText, confirmButtonAction, denyButtonAction, showError));

    /// <summary>
    /// Confirming only sets QuitAsked and leaves the popup as it is. Denying dismisses it, and
    /// since Escape presses the deny button, Escape means to keep playing.
    /// </summary>
    public void AskBeforeQuitting() => ShowGenericYesNoPopup(
        Texts.Get("popup_quit_desc"),
        Texts.Get("popup_quit_title"),
        Texts.Get("popup_quit"),
        Texts.Get("match_keep_playing"),
        () => App.Current.QuitAsked = true,
        DismissPopup);

    /// <summary>
    /// Needs no callback, since the popup sets its text and listeners in Wake.
    /// </summary>
    public void ShowOfflineErrorPopup() => Show<OfflineErrorPopup>(PopupTypes.OfflineError, forceActive: true);

    /// <param name="description">The term of a text.</param>
    public void ShowForceUpdate(string description, bool dismissable) =>
        Show<ForceUpdatePopup>(PopupTypes.ForceUpdate, popup => popup.Initialize(description, dismissable));

    /// <summary>
    /// The callback is needed although it passes no data: Initialize sets the texts and connects
    /// the button.
    /// </summary>
    public void ShowQuitRestartPopup() => Show<QuitRestartPopup>(PopupTypes.QuitRestartPopup, popup => popup.Initialize());

    public void ShowTutorialCompletePopup() => Show<NoticePopup>(PopupTypes.TutorialComplete);

    public void ShowNoAsyncOpponentPopup() => Show<NoticePopup>(PopupTypes.NoAsyncOpponent);
}
