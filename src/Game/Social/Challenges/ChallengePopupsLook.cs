namespace Game.Social;

/// <summary>The two questions about a challenge, below the challenger's portrait.</summary>
internal static class ChallengePopupsLook
{
    [Template("Prefabs/Popups/DeclineDecisionPopup")]
    public static SceneObject Decline()
    {
        var (portrait, description) = (new Portrait(), new Text { Marks = true });
        var (decline, block, note) = (Buttons.Quiet(), Buttons.Quiet(), new Text());
        return Head(portrait).Close().Title("decline_challenge_popup_title").Body(description)
            .Add(Choice("Decline", decline, "hand-waving-fill", "decline_challenge_decline", note), gap: 30)
            .Add(
                Choice("Block", block, "prohibit-bold", "decline_challenge_block", new Text { Key = "decline_challenge_block_desc" }),
                gap: 20)
            .Build(new DeclineDecisionPopup
            {
                Challenger = portrait,
                Description = description,
                DeclineNote = note,
                DeclineButton = decline,
                DeclineAndBlockButton = block,
            });
    }

    [Template("Prefabs/Popups/GameInDifferentLanguage")]
    public static SceneObject OtherLanguage()
    {
        var (portrait, title, body) = (new Portrait(), new Text(), new Text());
        var (decline, play) = (Buttons.Quiet("decline_challenge_decline"), Buttons.Primary("language_mismatch_play"));
        return Head(portrait).Title(title).Body(body).Buttons(decline, play).Build(new GameInDifferentLanguagePopup
        {
            Challenger = portrait,
            Title = title,
            Body = body,
            ContinueButton = play,
            DeclineButton = decline,
        });
    }

    private static PopupBuilder Head(Portrait portrait)
    {
        (portrait.Ring, portrait.Shadow) = (6, Shadows.Toast);
        return new PopupBuilder().Art("own/head-challenge", 216, new SceneObject("Challenger", Box.Sized(160, 160)) { portrait });
    }

    private static SceneObject Choice(string name, Button button, string sign, string term, Text note)
    {
        (button.Radius, button.Side) = (Radii.ActionButton, 8);
        (note.Font, note.Align) = (Fonts.Note, Align.Left);
        return new SceneObject(name, Box.Sized(560, 104))
        {
            button,
            new SceneObject("Disc", Box.At(18, 22, 60, 60))
            {
                new Ellipse { Fill = SKColors.White },
                House.Picture("signs/" + sign, Box.Sized(34, 34)),
            },
            House.Label(term, Box.At(94, 16, 450, 42), Fonts.Heading, Align.Left),
            new SceneObject("Note", Box.At(94, 52, 450, 32)) { note },
        };
    }
}
