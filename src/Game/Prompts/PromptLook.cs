/*
 * Builds the scene objects of five small popups, one method and one template path for each. A
 * method first makes the popup object with its texts and buttons, then hands those same instances
 * to a PopupBuilder, so what the popup changes later is what the player sees. Four of them start
 * from Head, which puts a picture in the spotlight; FullCard uses a wide picture with a word on it
 * instead.
 */
namespace Game.Prompts;

/// <summary>The small popups that are a picture, a few words and their buttons.</summary>
internal static class PromptLook
{
    /// <summary>
    /// Attribute arguments must be constants, so the paths are put together from this and nameof:
    /// the first becomes "Prefabs/Popups/IOSPermissionPopup". Renaming such a member changes the
    /// path too.
    /// </summary>
    private const string Folder = "Prefabs/Popups/";

    [Template(Folder + nameof(PopupTypes.IOSPermissionPopup))]
    public static SceneObject Notices()
    {
        // Message has no key here. It is shared with the builder's body, so its words can be set
        // through the popup afterwards.
        var popup = new IOSPermissionPopup
        {
            Message = new Text(),
            YesButton = Buttons.Primary("generic_message_yes"),
            NoButton = Buttons.Later(),
        };
        return Head("objects/bell")
            .Title("notification_ask_title")
            .Body(popup.Message)
            .Buttons(popup.NoButton, popup.YesButton)
            .Build(popup);
    }

    [Template(Folder + nameof(PopupTypes.JustForYouSnooze))]
    public static SceneObject Snooze()
    {
        var popup = new JustForYouSnoozePopup
        {
            YesButton = Buttons.Primary("generic_message_yes"),
            NoButton = Buttons.Quiet("generic_message_no"),
            SnoozeButton = Buttons.Quiet("snooze_not_today"),
        };
        return Head("objects/sleeping-face").Title("snooze_title").Body("snooze_description")
            .Buttons(popup.NoButton, popup.YesButton).SmallButton(popup.SnoozeButton, "Snooze", 300).Build(popup);
    }

    [Template(Folder + nameof(PopupTypes.DUZEPledgePopup))]
    public static SceneObject Pledge()
    {
        var popup = new DUZEPledgePopup
        {
            Description = new Text(),
            SignPledgeButton = Buttons.Primary("pledge_popup_sign"),
            MaybeLaterButton = Buttons.Later(),
        };
        return Head("objects/globe-showing-europe-africa").Title("pledge_popup_title").Body(popup.Description)
            .Button(popup.SignPledgeButton, "Sign", 380).SmallButton(popup.MaybeLaterButton).Build(popup);
    }

    [Template(Folder + nameof(PopupTypes.TreePlantedPopup))]
    public static SceneObject Trees()
    {
        var popup = new TreePlantedPopup
        {
            Description = new Text(),
            Trees = new Text(),
            ContinueButton = Buttons.Primary("button_continue"),
        };
        // The title is the Trees text rather than a fixed key, because TreePlantedPopup.Initialise
        // writes the number of trees into it.
        return Head("objects/deciduous-tree").Title(popup.Trees).Body(popup.Description).Button(popup.ContinueButton).Build(popup);
    }

    [Template(Folder + nameof(RoldoTutorialPopup))]
    public static SceneObject FullCard()
    {
        // The tiles stand 78 apart and are 70 wide, which leaves gaps of 8: they start at 56, 134,
        // 212 and so on. Picture, word, title and description are kept in the popup because its
        // second page changes all four.
        var popup = new RoldoTutorialPopup
        {
            Picture = new Picture { Name = "own/head-petal", Fit = PictureFit.Cover },
            Word = ShownTile.ShortWord(i => Box.At(56 + 78 * i, 120, 70, 70)),
            Title = new Text { Key = "full_card_lesson_title" },
            Description = new Text { Key = "full_card_lesson_line" },
            ContinueButton = Buttons.Primary("button_continue"),
        };
        return new PopupBuilder().Art(popup.Picture, 300, popup.Word).Title(popup.Title).Body(popup.Description).Button(popup.ContinueButton).Build(popup);
    }

    /// <summary>
    /// Each call starts a new builder, so no popup shares a half-built state with another.
    /// </summary>
    private static PopupBuilder Head(string picture) => new PopupBuilder().Spotlight(House.Picture(picture, Box.Sized(180, 180)));
}
