/*
 * Words the wildcard question to fit the player's stock and passes the answer on. UpdateButtons
 * sets the texts and whether use is allowed; the use button reports to the match screen, while
 * cancel, the close button and the ground all just hide the sheet.
 */
namespace MatchMain;

/// <summary>Asks before a wildcard is spent.</summary>
public sealed class WildcardConfirmation : Sheet
{
    public required Text Header { get; init; }

    public required Button UseButton { get; init; }

    public required Button CancelButton { get; init; }

    public void UpdateButtons(bool wildcardsAllowed)
    {
        var count = WildcardController.Instance.Owned;
        // The first arm wins whatever the count: with one owned and one in play, the header says
        // "in play".
        Header.Translate(
            count switch
            {
                _ when MatchModel.getInstance().IsWildCardActive => "confirmation_wildcard_in_play",
                0 => "confirmation_wildcard_no_count",
                1 => "confirmation_wildcard_one_count",
                _ => "confirmation_wildcard_plural_count",
            },
            count);
        UseButton.Interactable = wildcardsAllowed;
        CancelButton.Text.Key = wildcardsAllowed ? "popup_maybe_later" : "popup_ok";
    }

    public void UseClick() => MatchScreen.getInstance().WildcardConfirmClick();

    public void DismissClick() => TopCanvasScript.getInstance().HideWilecardConfirmation();

    protected override void Wake()
    {
        UseButton.Clicked += UseClick;
        CancelButton.Clicked += DismissClick;
        Paper.Close.Clicked += DismissClick;
        Ground.Clicked += DismissClick;
    }
}
