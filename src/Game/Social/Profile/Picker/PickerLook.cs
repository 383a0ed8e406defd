namespace Game.Social;

/// <summary>The picker's frame, which keeps its top edge whatever panel it holds, and the invitation that looks like it.</summary>
internal static class PickerLook
{
    private const float Top = 186;

    [Template(PopupManager.POPUP_RES_DIR + nameof(PopupTypes.ProfileAvatarNamePicker))]
    public static SceneObject Picker()
    {
        var popup = new ProfileAvatarNamePickerPopup
        {
            Title = new Text(),
            SelectedAvatar = new Portrait { Ring = 8, Shadow = Shadows.Toast },
            Portraits = PortraitPanelLook.Make(),
            Typing = NamePanelsLook.Typing(),
            Wheels = NamePanelsLook.Wheels(),
            Gift = Gift(),
            Confetti = Confetti.Shower(),
        };
        var frame = Head(new PopupBuilder(up: Stage.Height / 2 - Top), popup.Title, popup.SelectedAvatar);
        foreach (var panel in new[] { popup.Portraits.Object, popup.Typing.Object, popup.Wheels.Object, popup.Gift.Object })
        {
            panel.Active = false;
            frame.Add(panel, gap: 0, below: 0);
        }

        frame.Over(new SceneObject("Confetti", Box.At(0, -60, PopupBuilder.Width, 20)) { popup.Confetti }).Sheet().Box.HeldAt(0.5f, 1);
        return frame.Build(popup);
    }

    [Template(PopupManager.POPUP_RES_DIR + nameof(PopupTypes.SuggestNameChangePopup))]
    public static SceneObject Suggestion()
    {
        var popup = new SuggestNameChangePopup { ConfirmButton = Buttons.Primary("popup_suggest_name_button"), GemAmountText = new Text() };
        var me = new Avatar { IsMine = true, ForceBasic = true, Ring = 8, Shadow = Shadows.Toast };
        return Head(new PopupBuilder(), new Text { Key = "popup_suggest_name_title" }, me)
            .Body(new Text { Key = "popup_suggest_name_body" }, gap: 24)
            .Add(Gems(Box.Sized(200, 168), popup.GemAmountText), gap: 22)
            .Button(popup.ConfirmButton, "PickName", width: 400)
            .Build(popup);
    }

    /// <summary>What ends each panel: the orange button, and the quiet other way below it.</summary>
    public static SceneObject[] Answers(float y, Button use, string otherName, Button other, string sign)
    {
        (other.Icon, other.IconSize, other.IconGap, other.Text.ShrinkTo) = ("signs/" + sign, 36, 12, 0.7f);
        return [Large("Use", use, Box.At(100, y, 440, 104)), new SceneObject(otherName, Box.At(100, y + 142, 440, 88)) { other }];
    }

    private static SceneObject Large(string name, Button button, Box box)
    {
        (button.Font, button.Side, button.Text.ShrinkTo) = (Fonts.Points, 12, 0.7f);
        return new SceneObject(name, box) { button };
    }

    private static PopupBuilder Head(PopupBuilder frame, Text title, SceneComponent face)
    {
        (title.Font, title.ShrinkTo) = (Fonts.PopupTitle, 0.55f);
        return frame.Close().Art(
            "own/head-profile",
            330,
            new SceneObject("Title", Box.At(48, 18, 520, 60)) { title },
            new SceneObject("Face", Box.At(204, 97, 208, 208)) { face });
    }

    private static NameGiftPanel Gift()
    {
        var gift = new NameGiftPanel
        {
            Description = new Text { Marks = true, Wraps = true, MaxLines = 2 },
            GemAmountText = new Text(),
            Burst = new CurrencyBurstAnimator(),
            ClaimButton = Buttons.Primary("button_claim"),
        };
        var gems = Gems(Box.At(220, 114, 200, 168), gift.GemAmountText);
        gems.Add(gift.Burst);
        _ = new SceneObject("Gift", Box.Sized(PopupBuilder.Width, 458))
        {
            new SceneObject("Description", Box.At(36, 18, PopupBuilder.TextWidth, 80)) { gift.Description },
            gems,
            Large("Claim", gift.ClaimButton, Box.At(130, 308, 380, 104)),
            gift,
        };
        return gift;
    }

    private static SceneObject Gems(Box box, Text amount)
    {
        amount.Font = Fonts.Points;
        return new SceneObject("Prize", box)
        {
            new Panel { Fill = Colours.Cream, Radius = Radii.Panel },
            House.Picture("own/gem", Box.At(50, 14, 100, 100)).Playing(PrizeClips.Rock),
            new SceneObject("Amount", Box.At(10, 110, 180, 52)) { amount },
        };
    }
}
