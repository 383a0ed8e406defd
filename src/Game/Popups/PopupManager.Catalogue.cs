/*
 * Gives features one call for each popup they may show. A member makes the popup from its template
 * with Make, fills it in, and only then hands its object to EnqueuePopup with its type and, where
 * offered, the wish to be forced to the front. Members for special cases, such as lacking gems or
 * coins, supply the words and go through a general one. Make throws when a template doesn't yield
 * the expected component, so a mismatch stops the call before anything is queued.
 */
namespace Global;

/// <summary>How features show their popups: one member a popup, with its kind and importance.</summary>
public sealed partial class PopupManager
{
    public void ShowGenericPopup(string description, bool showError = false, bool forceActive = false)
    {
        // The type parameter and the PopupTypes entry must belong together, since Make looks for
        // that component on the object built from that template.
        var popup = Make<GenericMessagePopup>(PopupTypes.GenericMessage);
        popup.Initialize(description, showError);
        EnqueuePopup(popup.Object, PopupTypes.GenericMessage, forceActive);
    }

    /// <param name="buttonAction">Called after the popup was closed by its button.</param>
    public void ShowGenericPopup(string description, bool showError, Action buttonAction, bool forceActive = false)
    {
        // The action goes to the popup and not to the queue, so leaving it out of Initialize would
        // lose it without an error.
        var popup = Make<GenericMessagePopup>(PopupTypes.GenericMessage);
        popup.Initialize(description, showError, buttonAction);
        EnqueuePopup(popup.Object, PopupTypes.GenericMessage, forceActive);
    }

    /// <summary>
    /// Both strings are shown as they are passed, so a term has to be translated before the call.
    /// </summary>
    public void ShowGenericPopup(string description, string title, bool showError, bool forceActive = false)
    {
        var popup = Make<GenericMessagePopup>(PopupTypes.GenericMessage);
        popup.InitializeWithTitle(description, title, showError);
        EnqueuePopup(popup.Object, PopupTypes.GenericMessage, forceActive);
    }

    public void ShowInsufficientGemsPopup(bool forceActive = false) =>
        ShowGenericPopup(Texts.Get("popup_insufficient_gems_desc"), Texts.Get("popup_insufficient_gems_title"), true, forceActive);

    /// <summary>
    /// The bare true is showError, because a title comes before it; forceActive is the last
    /// argument.
    /// </summary>
    public void ShowInsufficientCoinsPopup(bool forceActive = false) =>
        ShowGenericPopup(Texts.Get("popup_insufficient_coins_desc"), Texts.Get("popup_insufficient_coins_title"), true, forceActive);

    /// <summary>Stays until code closes it.</summary>
    public void ShowUnDismissablePopup(string description, bool showError)
    {
        // No forceActive is offered here, so the popup is queued with the default of EnqueuePopup.
        var popup = Make<UnDismissableMessagePopup>(PopupTypes.UnDissmissableMessage);
        popup.Initialize(description, showError);
        EnqueuePopup(popup.Object, PopupTypes.UnDissmissableMessage);
    }

    /// <summary>A question. The actions close the popup themselves.</summary>
    public void ShowGenericYesNoPopup(
        string description,
        string confirmButtonText,
        string denyButtonText,
        Action confirmButtonAction,
        Action denyButtonAction,
        bool showError = false,
        bool forceShow = false)
    {
        // Initialize passes a null title on, so the heading is the usual one for news or, with
        // showError, for errors.
        var popup = Make<GenericYesNoPopup>(PopupTypes.GenericYesNo);
        popup.Initialize(description, confirmButtonText, denyButtonText, confirmButtonAction, denyButtonAction, showError);
        // forceShow is this member's name for what the queue calls forceActive.
        EnqueuePopup(popup.Object, PopupTypes.GenericYesNo, forceShow);
    }

    public void ShowGenericYesNoPopup(
        string description,
        string title,
        string confirmButtonText,
        string denyButtonText,
        Action confirmButtonAction,
        Action denyButtonAction,
        bool showError = false)
    {
        var popup = Make<GenericYesNoPopup>(PopupTypes.GenericYesNo);
        // The order of the strings matters, as the compiler can't tell them apart: description,
        // title, confirm, deny.
        popup.InitializeWithTitle(description, title, confirmButtonText, denyButtonText, confirmButtonAction, denyButtonAction, showError);
        EnqueuePopup(popup.Object, PopupTypes.GenericYesNo);
    }

    /// <summary>
    /// There is no Initialize step, because OfflineErrorPopup chooses its text by whether the
    /// tutorial is completed and connects its button in Wake. It is the one popup here that is
    /// always forced.
    /// </summary>
    public void ShowOfflineErrorPopup() =>
        EnqueuePopup(Make<OfflineErrorPopup>(PopupTypes.OfflineError).Object, PopupTypes.OfflineError, forceActive: true);

    /// <param name="description">The term of a text.</param>
    public void ShowForceUpdate(string description, bool dismissable)
    {
        // The description is handed on as a term, unlike in the generic members, so don't
        // translate it before the call.
        var popup = Make<ForceUpdatePopup>(PopupTypes.ForceUpdate);
        popup.Initialize(description, dismissable);
        EnqueuePopup(popup.Object, PopupTypes.ForceUpdate);
    }

    public void ShowQuitRestartPopup() =>
        EnqueuePopup(Make<QuitRestartPopup>(PopupTypes.QuitRestartPopup).Object, PopupTypes.QuitRestartPopup);

    /// <summary>Until there is a shop, says that the gems don't suffice.</summary>
    [Awaits(Feature.Shop, "only says that gems are lacking")]
    public void ShowShopPopup(bool forceActive = false) => ShowInsufficientGemsPopup(forceActive);

    /// <summary>
    /// The type passed on serves both as the name of the template and as the type in the queue.
    /// </summary>
    public void ShowHintMakeWordsPopup() => ShowHint(PopupTypes.HintMakeWords);

    public void ShowHintSubmitWordsPopup() => ShowHint(PopupTypes.HintSubmitWords);

    public void ShowHintMakeSwapsPopup() => ShowHint(PopupTypes.HintMakeSwaps);

    /// <summary>Says what a whole card gives.</summary>
    public void ShowHintQuintlePopup() => ShowHint(PopupTypes.HintQuintle);

    /// <summary>Today's challenge is done already.</summary>
    public void ShowDailyChallengeCompletedPopup()
    {
        // Made from the GenericMessage template but queued as DailyChallengeCompletePopup. The two
        // types differ on purpose of the call: the first decides the look, the second is what the
        // queue is told.
        var popup = Make<GenericMessagePopup>(PopupTypes.GenericMessage);
        popup.InitializeWithTitle(Texts.Get("daily_challenge_complete_desc"), Texts.Get("daily_challenge_complete_title"), showError: false);
        EnqueuePopup(popup.Object, PopupTypes.DailyChallengeCompletePopup);
    }

    public void ShowPvPChestExplanationPopup()
    {
        var popup = Make<PvPChestExplanationPopup>(PopupTypes.PvPChestExplanation);
        // This popup's set-up method is called Init and takes no arguments; it still comes before
        // queueing.
        popup.Init();
        EnqueuePopup(popup.Object, PopupTypes.PvPChestExplanation);
    }

    /// <summary>
    /// Suits only templates whose object carries a HintPopup; for others Make throws.
    /// </summary>
    private void ShowHint(PopupTypes type) => EnqueuePopup(Make<HintPopup>(type).Object, type);

    /// <summary>
    /// The enum member's name is appended to the folder, so OfflineError looks for POPUP_RES_DIR
    /// followed by "OfflineError". Renaming a member therefore means renaming its template's path
    /// too. A missing template and a missing component both end as null and raise the same
    /// exception, whose message names the two.
    /// </summary>
    private T Make<T>(PopupTypes template) where T : PopUp =>
        Templates.Make(POPUP_RES_DIR + template, PopupContainer)?.Get<T>()
        ?? throw new InvalidOperationException($"There is no popup '{template}' with a {typeof(T).Name}.");
}
