/*
 * Builds the sheet for removing the player's data and the one that asks for confirmation.
 * DataManagementLook calls Confirmation first and passes the result to Make, then places both as
 * siblings. Each method fills a SheetParts builder, wraps it in an OverlaySheet and hands the
 * pieces to the view that runs them; TickBox makes the switch that stands above the email field.
 */
using KovCentralTool;

namespace KovCenterTool;

/// <summary>Removing is never orange.</summary>
internal static class RemoveDataLook
{
    public static RemoveDataView Make(PrivacyManager privacy, RemoveDataConfirmationView confirmation)
    {
        // The primary button goes to cancelling, and the quiet one to the removal.
        var (parts, remove, cancel) = (new SheetParts("head-data-removal"), Buttons.Quiet(), Buttons.Primary());
        // These three are made at a width of 560, so they line up in the sheet.
        var (tick, email, status) = (TickBox(), DataManagementLook.Email(), DataManagementLook.Status());
        parts.Builder.Close().Add(tick.Object, gap: 24).Add(email.Object, gap: 20).Add(status.Object, gap: 26)
            .Button(remove, "Remove", width: 500).Button(cancel, "CancelRemoval", width: 500);
        (remove.Font, remove.Icon, remove.IconGap, cancel.Font) = (Fonts.Button, "signs/trash-fill", 12, Fonts.Answer);
        // Takes the builder as it stands, so the rows and buttons have to be in it by now.
        var sheet = new OverlaySheet(parts.Builder);
        // Get returns the view added just above, so it isn't null. Callers reach the whole tree
        // through its Object.
        return new SceneObject("RemoveDataView")
        {
            sheet,
            new RemoveDataView
            {
                PrivacyManager = privacy,
                Title = parts.Title,
                Description = parts.Description,
                CloseButton = sheet.CloseButton,
                Status = status,
                RemoveButton = SheetParts.Element(remove),
                CancelRemovalButton = SheetParts.Element(cancel),
                EmailToggle = tick,
                EmailInput = email,
                ConfirmationView = confirmation,
            },
        }.Get<RemoveDataView>()!;
    }

    /// <summary>
    /// Stands beside the removal view and not inside it, so that opening it can move it to the end
    /// of their common parent and over the removal sheet.
    /// </summary>
    public static RemoveDataConfirmationView Confirmation(PrivacyManager privacy)
    {
        // As in Make, the quiet button is the one that removes.
        var (parts, confirm, cancel) = (new SheetParts("message-sad", 216), Buttons.Quiet(), Buttons.Primary());
        var sheet = new OverlaySheet(parts.Builder.Close().Buttons(confirm, cancel));
        (confirm.Object.Name, cancel.Object.Name) = ("ConfirmRemoval", "KeepData");
        // The close button comes from the sheet, so Escape reaches the view as a press of it.
        return new SceneObject("RemoveDataConfirmationView")
        {
            sheet,
            new RemoveDataConfirmationView
            {
                PrivacyManager = privacy,
                Title = parts.Title,
                Description = parts.Description,
                CloseButton = sheet.CloseButton,
                ConfirmButton = SheetParts.Element(confirm),
                CancelButton = SheetParts.Element(cancel),
            },
        }.Get<RemoveDataConfirmationView>()!;
    }

    /// <summary>
    /// Makes a row of 52 with a box of 48 at 2 from the top, which leaves 2 below. The label starts
    /// at 64, so 16 stays free between it and the box.
    /// </summary>
    private static ToggleElement TickBox()
    {
        var label = new Text { Font = Fonts.Name, Align = Align.Left, ShrinkTo = 0.7f };
        // Used twice: it is drawn inside the ticked object, and ToggleElement gets it as its
        // Checkmark.
        var mark = new Picture { Name = "signs/check-bold", Tint = Colours.Surface, TakesHits = false };
        // Holds the dark fill and the mark together, so the switch has a single object to handle.
        // It is made before the switch, which takes it as OnObject.
        var ticked = new SceneObject("Ticked")
        {
            new Panel { Fill = Colours.DarkBlue, Radius = Radii.Slot }, new SceneObject("Mark", Box.Sized(32, 32)) { mark },
        };
        var toggle = new ToggleSwitch { OnObject = ticked };
        // The empty box, with a border in the colour that fills it when ticked. The ticked object
        // comes after it in the same parent and so is drawn over it.
        var box = new Panel { Fill = Colours.SurfaceQuiet, Radius = Radii.Slot, Border = Colours.DarkBlue, BorderWidth = 3 };
        return new SceneObject("TellMe", Box.Sized(560, 52))
        {
            toggle,
            new SceneObject("Box", Box.At(0, 2, 48, 48)) { box, ticked },
            new SceneObject("Label", Box.Inset(64, 0, 0, 0)) { label },
            new ToggleElement { Label = label, Toggle = toggle, Checkmark = mark, AutoApplyTheme = false },
        }.Get<ToggleElement>()!;
    }
}
