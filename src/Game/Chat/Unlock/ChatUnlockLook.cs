using Game.Popups;

namespace Game.Chat;

internal static class ChatUnlockLook
{
    [Template(PopupManager.POPUP_RES_DIR + nameof(PopupTypes.ChatChecklist))]
    public static SceneObject Checklist()
    {
        var (level, matches, ok) = (Line("Level"), Line("Matches"), Buttons.Primary("popup_got_it"));
        return Head()
            .Body("chat_checklist_description")
            .Add(level.Object)
            .Add(matches.Object, gap: 12)
            .Button(ok)
            .Build(new ChatChecklistPopop { PlayerChat = level, MatchesPlayed = matches, OkButton = ok });
    }

    [Template(PopupManager.POPUP_RES_DIR + nameof(PopupTypes.ChatExplanation))]
    public static SceneObject Explanation()
    {
        var (description, ok) = (new Text(), Buttons.Primary("popup_got_it"));
        return Head().Body(description).Button(ok).Build(new ChatExplanationPopup02 { DescriptionText = description, OkButton = ok });
    }

    private static PopupBuilder Head() => new PopupBuilder()
        .Close()
        .Art(new Panel { Fill = Colours.Sky }, 200, House.Picture("signs/chats-circle-fill", Box.Sized(140, 140)))
        .Title("chat_setting");

    private static ChatChecklistPopop.ChecklistLine Line(string name)
    {
        var line = new ChatChecklistPopop.ChecklistLine
        {
            Text = new Text { Align = Align.Left, Wraps = true, MaxLines = 2 },
            Tick = House.Tick(Box.At(24, 24, 48, 48)),
            Cross = new SceneObject("Cross", Box.At(18, 18, 60, 60)) { new Picture { Name = "signs/x-circle-fill", Tint = Colours.FireOrange } },
        };
        _ = new SceneObject(name, Box.Sized(PopupBuilder.TextWidth, 96))
        {
            House.QuietRow(),
            line.Tick,
            line.Cross,
            new SceneObject("Words", Box.Inset(92, 8, 20, 8)) { line.Text },
            line,
        };
        return line;
    }
}
