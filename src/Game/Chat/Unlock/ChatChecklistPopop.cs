/// <summary>Says what is still missing for a chat with this opponent.</summary>
public sealed class ChatChecklistPopop : PopUp
{
    private const float RowsApart = 0.15f;

    public required ChecklistLine PlayerChat { get; init; }

    public required ChecklistLine MatchesPlayed { get; init; }

    public required Button OkButton { get; init; }

    public required Portrait Player { get; init; }

    public required Portrait Opponent { get; init; }

    /// <summary>
    /// Fills both lines and both faces from plain values; the popup looks up only the player's own
    /// profile.
    /// </summary>
    public void Init(bool chatEnabled, int currentLevel, int requiredLevel, int matchesPlayed, int requiredMatches, DisplayUser opponent)
    {
        Player.Show(LocalProfileManager.Instance.GetLocalDisplayUser());
        Opponent.Show(opponent);
        // The level comes before the setting. At level 3 with 5 required, the line is unmet and
        // gets 5 and 3, whatever chatEnabled says; from level 5 on, chatEnabled alone decides.
        if (currentLevel < requiredLevel)
        {
            PlayerChat.Show(isMet: false, "chat_checklist_xp", requiredLevel, currentLevel);
        }
        else
        {
            PlayerChat.Show(chatEnabled, "chat_checklist_setting");
        }

        // With no matches required the line is hidden, though it is still filled below.
        MatchesPlayed.Object.Active = requiredMatches >= 1;
        // The values fill the term by their place, and the required number is given twice: 2
        // matches of 5 pass 5, the name, 2 and 5.
        MatchesPlayed.Show(
            matchesPlayed >= requiredMatches,
            "chat_checklist_matches",
            requiredMatches,
            opponent.DisplayName,
            matchesPlayed,
            requiredMatches);
    }

    protected override void Wake() => OkButton.Clicked += DismissPopup;

    protected override void FirstShown()
    {
        // The lines get 0.15 and 0.3, so the second comes in one step behind the first.
        PlayerChat.Object.PopIn(RowsApart);
        MatchesPlayed.Object.PopIn(2 * RowsApart);
    }

    public sealed class ChecklistLine : SceneComponent
    {
        public required Text Text { get; init; }

        public required Text Note { get; init; }

        public required Panel Ground { get; init; }

        public required SceneObject Tick { get; init; }

        public required SceneObject Cross { get; init; }

        /// <param name="term">Has two lines: what it takes, and how that stands.</param>
        public void Show(bool isMet, string term, params object[] values)
        {
            (Tick.Active, Cross.Active) = (isMet, !isMet);
            Ground.Fill = isMet ? Colours.Page : Colours.Cream;
            // Takes the first and the last line of the term, so a term without a line break would
            // show the same words in both texts.
            var lines = Texts.Get(term, values).Split('\n');
            (Text.Content, Note.Content) = (lines[0], lines[^1]);
        }
    }
}
