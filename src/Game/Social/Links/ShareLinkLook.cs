/*
 * Builds the invitation popup in two steps: the text, field and button objects are made and handed
 * to the ShareLinkPopup that drives them, then the same instances are placed in the tree that
 * PopupBuilder finishes. What the popup later writes into its properties therefore appears in the
 * popup itself.
 */
namespace Game.Social;

internal static class ShareLinkLook
{
    /// <summary>
    /// The key contains the enum member's name through nameof, so renaming PopupTypes.ShareLink
    /// changes it too.
    /// </summary>
    [Template(PopupManager.POPUP_RES_DIR + nameof(PopupTypes.ShareLink))]
    public static SceneObject Make()
    {
        // Used twice: the field gets it as its Text, and the masked Room below holds it as a
        // child. Both must be the same instance.
        var link = new Text { Font = Fonts.Subheading, Colour = Colours.Purple, ShrinkTo = 0.5f };
        var popup = new ShareLinkPopup
        {
            FriendNote = House.Label("share_description_friend", Box.Sized(592, 34)),
            Message = new Text(),
            Link = new TextField
            {
                Text = link,
                IsReadOnly = true,
                CaretColour = SKColors.Transparent,
                SelectionColour = Colours.LightBlue,
            },
            CopyButton = new Button { IconSize = 44, IconGap = 14 },
        };
        var invitation = new SceneObject("Invitation", Box.Sized(576, 124))
        {
            new Panel { Fill = PeopleColours.SunkField, Radius = Radii.Panel },
            new SceneObject("Message", Box.At(16, 20, 544, 40)) { popup.Message },
            new SceneObject("Link", Box.At(12, 58, 552, 48))
            {
                popup.Link,
                new SceneObject("Room") { new Mask(), new SceneObject("Words") { link } },
            },
        };
        return new PopupBuilder()
            .Close()
            .Art("own/head-invite", 250)
            .Title("share_invite_friends")
            .Add(House.Label("share_description", Box.Sized(592, 34)), gap: 3)
            .Add(popup.FriendNote, gap: 0)
            .Add(invitation, gap: 22)
            .Button(popup.CopyButton, "Copy", width: 380)
            .Build(popup);
    }
}
