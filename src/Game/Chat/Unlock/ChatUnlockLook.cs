/*
 * Builds the scenes of two popups, the checklist for a chat and the note on when it opens. Each
 * template makes its live parts first, lets PopupBuilder lay them out, and gives the same
 * instances to the popup, whose Init fills them later. Head gives both the same picture and title.
 * The template paths come from the names in PopupTypes, so a renamed value changes its path as
 * well.
 */
namespace Game.Chat;

internal static class ChatUnlockLook
{
    [Template(PopupManager.POPUP_RES_DIR + nameof(PopupTypes.ChatChecklist))]
    public static SceneObject Checklist()
    {
        var (level, matches, ok) = (Line("Level"), Line("Matches"), Buttons.Primary("popup_got_it"));
        var (player, opponent) = (Face(), Face());
        return Head(player, opponent)
            .Body("chat_checklist_description")
            .Add(level.Object)
            .Add(matches.Object, gap: 12)
            .Button(ok)
            .Build(new ChatChecklistPopop
            {
                PlayerChat = level,
                MatchesPlayed = matches,
                OkButton = ok,
                Player = player,
                Opponent = opponent,
            });
    }

    [Template(PopupManager.POPUP_RES_DIR + nameof(PopupTypes.ChatExplanation))]
    public static SceneObject Explanation()
    {
        var (description, ok) = (new Text(), Buttons.Primary("popup_got_it"));
        // No opponent is passed to this popup, so a fixed picture, "panda", stands on the right,
        // beside the player's own avatar.
        return Head(new Avatar { IsMine = true, ForceBasic = true, Ring = 6, Shadow = Shadows.Toast }, Face("panda"))
            .Body(description)
            .Button(ok)
            .Build(new ChatExplanationPopup02 { DescriptionText = description, OkButton = ok });
    }

    private static PopupBuilder Head(SceneComponent left, SceneComponent right) => new PopupBuilder()
        .Close()
        .Art(
            "own/head-chat",
            230,
            new SceneObject("Player", Box.At(32, 22, 132, 132)) { left },
            new SceneObject("Opponent", Box.At(452, 78, 132, 132)) { right })
        .Title("chat_checklist_title");

    /// <summary>
    /// The checklist leaves the name empty, because its Init shows the real users in these
    /// portraits.
    /// </summary>
    private static Portrait Face(string name = "") => new() { Name = name, Ring = 6, Shadow = Shadows.Toast };

    private static ChatChecklistPopop.ChecklistLine Line(string name)
    {
        var line = new ChatChecklistPopop.ChecklistLine
        {
            Text = new Text { Font = Fonts.Subheading, Align = Align.Left, ShrinkTo = 0.7f },
            Note = new Text { Font = Fonts.Note, Align = Align.Left },
            Ground = House.QuietRow(),
            Tick = Mark("Tick", "check-bold", Colours.Right),
            Cross = Mark("Cross", "x-bold", Colours.Wrong),
        };
        // The object isn't kept, as the line leads back to it through Object, which Checklist adds
        // to the popup. The words start at 104, past the mark that ends at 22 + 64 = 86, and end
        // at 556 of 576.
        _ = new SceneObject(name, Box.Sized(576, 112))
        {
            line.Ground,
            line.Tick,
            line.Cross,
            new SceneObject("Words", Box.At(104, 20, 452, 42)) { line.Text },
            new SceneObject("Note", Box.At(104, 58, 452, 32)) { line.Note },
            line,
        };
        return line;
    }

    /// <summary>
    /// Tick and cross get the same box and would cover each other; that works because
    /// ChecklistLine.Show turns on exactly one of them.
    /// </summary>
    private static SceneObject Mark(string name, string sign, SKColor colour) => new(name, Box.At(22, 24, 64, 64))
    {
        new Panel { Fill = colour, Radius = Radii.Pill },
        new SceneObject("Sign", Box.Sized(36, 36)) { new Picture { Name = "signs/" + sign, Tint = SKColors.White } },
    };
}
