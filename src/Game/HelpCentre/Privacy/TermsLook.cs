/*
 * Puts together the screen that asks for the terms to be accepted: the meadow with the title, a
 * sheet with the two buttons over it, and the wrapper that reacts to them. The wrapper gets
 * elements made from the same buttons that lie on the sheet.
 */
using Game.Start;

namespace KovCenterTool;

/// <summary>The first that a player is asked, below the finished logo.</summary>
internal static class TermsLook
{
    public static SceneObject Make(PrivacyManager privacy)
    {
        var (parts, read, accept) = (new SheetParts(new PopupBuilder(up: -470)), Buttons.Quiet(), Buttons.Primary());
        (read.Font, read.Icon, read.IconSize, read.IconGap) = (Fonts.Subheading, "signs/caret-right-bold", 26, 10);
        (read.Text.ShrinkTo, accept.Text.ShrinkTo, accept.Font) = (0.7f, 0.7f, Fonts.ButtonLarge);
        // The buttons are 348 and 200 wide with 20 between them, so the row needs 568 of the
        // text's width.
        parts.Builder.Add(
            new SceneObject("Answers", Box.Sized(PopupBuilder.TextWidth, 96))
            {
                new Row { Spacing = 20 },
                new SceneObject("ReadTerms", Box.Sized(348, 96)) { read },
                new SceneObject("AcceptTerms", Box.Sized(200, 96)) { accept },
            },
            gap: 26);
        // Found by name, which relies on the button having a child called "Icon".
        read.Object.Find("Icon")!.Place = 1;
        return new SceneObject("Terms")
        {
            MeadowLook.Make(LoadingLook.Title, isAwake: true).Object,
            new OverlaySheet(parts.Builder),
            new TermsWrapper
            {
                PrivacyManager = privacy,
                Title = parts.Title,
                Description = parts.Description,
                OpenTermsButton = SheetParts.Element(read),
                AcceptButton = SheetParts.Element(accept),
            },
        };
    }
}
