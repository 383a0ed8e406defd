/*
 * Builds the three panels that can head the social tab: with friends, without friends, and locked.
 * The last two share the layout of Seesaw and differ in what sits on the seat, in the text and in
 * the buttons. The caller hands in the find buttons, since SocialView attaches their clicks; the
 * invite buttons are made here and tied to an ExternalLinkItem.
 */
namespace Game.Home;

/// <summary>The panel on top of the social tab: small above friends, large where there are none yet.</summary>
internal static class SocialHeadLook
{
    /// <summary>
    /// X is the animal's middle in art 686 wide, so the fox at 343 stands in the centre. The order
    /// also sets when each begins to bob.
    /// </summary>
    private static readonly (string Name, float X, float Size)[] Animals =
        [("rabbit-face", 96, 104), ("panda", 216, 112), ("koala", 470, 112), ("frog", 590, 104), ("fox", 343, 132)];

    private static readonly Clip Pulse =
        new("Pulse", 2, loops: true) { ClipTrack.Scale("", (0, 1), (1, 1.04f, Ease.InOutSine), (2, 1, Ease.InOutSine)) };

    /// <summary>
    /// The hill comes after the animals, so that it lies in front of their feet.
    /// </summary>
    public static SceneObject WithFriends(Button find) => new("Head", Box.Sized(702, 290))
    {
        House.Card(),
        Art("own/social-head-sky", 164, [.. Animals.Select(Animal), House.Picture("own/social-head-hill", Box.Fill)]),
        Find(find, Box.At(22, 187, 372, 74)),
        Invite(Buttons.Quiet(), Box.At(408, 187, 272, 74)),
    };

    public static SceneObject WithoutFriends(Button find)
    {
        var question = Seat(new SceneObject("Question")
        {
            new Text { Content = "?", Font = Fonts.BigNumber, Colour = SKColor.Parse("#3FA9A4") },
        });
        return Seesaw(
            "NoFriends",
            question.Playing(Pulse),
            new Text { Key = "friends_none_desc" },
            Find(find, Box.At(22, 621, 392, 96)),
            Invite(Buttons.Quiet(), Box.At(428, 621, 252, 96)));
    }

    /// <summary>
    /// Text and icon are kept in hand because LockedTabOverlay fills them in Init. It gets no Way
    /// here and so uses the shorter wording with the level. SocialLook fetches the overlay from
    /// this panel, so it must stay on the object that is returned.
    /// </summary>
    public static SceneObject Locked()
    {
        var (text, icon) = (new Text(), new Picture());
        var seat = Seat(new SceneObject("Icon", Box.Sized(60, 60, -58, 50)) { icon }, House.Picture("own/padlock", Box.Sized(96, 96)));
        var panel = Seesaw("LockedTab", seat, text, Invite(Buttons.Primary(), Box.At(155, 621, 392, 96)));
        panel.Add(new LockedTabOverlay { LockText = text, Icon = icon });
        return panel;
    }

    private static SceneObject Seat(params SceneObject[] things) =>
        new("Seat", Box.Around(new(530, 188), 148)) { new Picture { Name = "own/social-empty-seat" }, things };

    /// <summary>
    /// The seat is placed by Seat in the art's space, across from the player's tilted portrait. The
    /// buttons are placed in the panel's space of 702 by 750, below the text that ends at 600.
    /// </summary>
    private static SceneObject Seesaw(string name, SceneObject seat, Text body, params SceneObject[] buttons)
    {
        body.Wraps = true;
        var me = new SceneObject("Me", Box.Around(new(131, 277), 150))
        {
            new Avatar { IsMine = true, ForceBasic = true, Ring = 6, Shadow = Shadows.Toast },
        };
        me.Box.Angle = 12;
        return new SceneObject(name, Box.Sized(702, 750, 0, -11))
        {
            House.Card(),
            Art("own/social-no-friends", 440, me, seat),
            House.Label("friends_none_title", Box.At(26, 464, 650, 60), Fonts.PopupTitle),
            new SceneObject("Text", Box.At(26, 520, 650, 80)) { body },
            buttons,
        };
    }

    private static SceneObject Art(string ground, float height, params SceneObject[] things) =>
        new("Art", Box.At(8, 8, 686, height)) { new Mask { Radius = Radii.Rack }, new Picture { Name = ground }, things };

    /// <summary>
    /// Select passes the index as place, and each animal starts 0.2 seconds after the one before.
    /// The last starts at 0.8 and is back at 2.2, within the clip's 2.4 seconds, so the loop closes
    /// without a jump.
    /// </summary>
    private static SceneObject Animal((string Name, float X, float Size) animal, int place)
    {
        var at = 0.2f * place;
        var bob = new Clip("Bob", 2.4f, loops: true)
        {
            ClipTrack.ShiftY("", (at, 0), (at + 0.7f, 6, Ease.InOutSine), (at + 1.4f, 0, Ease.InOutSine)),
        };

        // The hill falls away to both sides.
        var feet = 154 + MathF.Pow((animal.X - 343) / 70, 2);
        // The feet are at 154 for the fox in the middle and at about 166 for the rabbit, 247 to
        // the side. Half the size is taken off because the box is placed by its centre.
        return House.Picture("objects/" + animal.Name, Box.Around(new(animal.X, feet - animal.Size / 2), animal.Size)).Playing(bob);
    }

    private static SceneObject Find(Button button, Box box) =>
        new("FindFriend", box) { Dressed(button, "friends_find", "magnifying-glass-bold") };

    private static SceneObject Invite(Button button, Box box) =>
        new("Invite", box) { Dressed(button, "friends_invite", "paper-plane-tilt-fill"), new ExternalLinkItem { Button = button } };

    /// <summary>
    /// Changes the button it is given and returns that same one, so it can be dressed in the middle
    /// of an initializer.
    /// </summary>
    private static Button Dressed(Button button, string term, string sign)
    {
        (button.Text.Key, button.Text.ShrinkTo, button.Icon, button.IconSize, button.IconGap) = (term, 0.7f, "signs/" + sign, 36, 10);
        return button;
    }
}
