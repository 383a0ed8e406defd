/*
 * Swaps the look of all texts and pictures below a button for a grey one, and later puts back what
 * it recorded. Set acts only on a change of state; Take fills the two lists and GiveBack empties
 * them, so each greying starts from fresh records.
 */
namespace Game.Widgets;

/// <summary>Takes the colours out of what stands on a button that can't be pressed, and gives them back.</summary>
internal sealed class GreyedContent
{
    private const float Faded = 0.75f;

    private readonly List<(Text Text, SKColor Colour, Shadow? Shadow)> texts = [];
    private readonly List<(Picture Picture, SKColor? Tint, float Grey)> pictures = [];
    private bool isGrey;

    public void Set(SceneObject? button, bool grey, ButtonKind kind)
    {
        // A null button leaves isGrey as it was, so a later call with the object still takes
        // effect.
        if (isGrey == grey || button == null)
        {
            return;
        }

        isGrey = grey;
        if (grey)
        {
            Take(button, kind.DisabledText);
        }
        else
        {
            GiveBack();
        }
    }

    private void Take(SceneObject button, SKColor colour)
    {
        foreach (var text in button.FindAll<Text>(inactive: true))
        {
            texts.Add((text, text.Colour, text.Shadow));
            text.Colour = colour;
            text.Shadow = null;
        }

        foreach (var picture in button.FindAll<Picture>(inactive: true))
        {
            pictures.Add((picture, picture.Tint, picture.Grey));
            // A picture without a tint keeps none; only its Grey changes.
            picture.Tint = picture.Tint == null ? null : colour;
            picture.Grey = 1;
            // Scaled here and divided back later, not stored, so a change of opacity in between
            // survives: 0.8 becomes 0.6, then 0.8 again.
            picture.Object.Opacity *= Faded;
        }
    }

    private void GiveBack()
    {
        foreach (var (text, colour, shadow) in texts)
        {
            (text.Colour, text.Shadow) = (colour, shadow);
        }

        foreach (var (picture, tint, grey) in pictures)
        {
            (picture.Tint, picture.Grey) = (tint, grey);
            picture.Object.Opacity /= Faded;
        }

        texts.Clear();
        pictures.Clear();
    }
}
