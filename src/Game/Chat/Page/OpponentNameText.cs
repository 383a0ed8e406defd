/*
 * Makes labels with an empty name, as the opponent may not be known yet, and translates the same
 * key again with the current opponent's name when the label is enabled.
 */
namespace Global.ChatSystem.UI;

/// <summary>A text of the chat whose term takes the opponent's name.</summary>
public sealed class OpponentNameText : SceneComponent
{
    public required Text Text { get; init; }

    public static SceneObject Label(string term, Box box, Font font, Align align = Align.Centre)
    {
        var text = new Text { Font = font, Align = align, ShrinkTo = 0.6f };
        text.Translate(term, "");
        return new SceneObject("Label", box) { text, new OpponentNameText { Text = text } };
    }

    protected override void Enable() => Text.Translate(Text.Key, LocalProfileManager.Instance.GetDisplayUserForCurrentMatch().DisplayName);
}
