/*
 * Forwards the answers to the wildcard question: using it goes to the match controller, dismissing
 * it to the top canvas.
 */
using Engine;

namespace MatchMain;

/// <summary>Asks before a wildcard is spent.</summary>
public sealed class WildcardConfirmation : SceneComponent
{
    public void UpdateButtons(bool wildcardsAllowed)
    {
    }

    public void UseClick() => Controller.getInstance().WildcardConfirmClick();

    public void DismissClick() => TopCanvasScript.getInstance().HideWilecardConfirmation();
}
