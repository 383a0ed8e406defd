/// <summary>Says what is still missing for a chat with this opponent.</summary>
public sealed class ChatChecklistPopop : PopUp
{
    public required ChecklistLine PlayerChat { get; init; }

    public required ChecklistLine MatchesPlayed { get; init; }

    public required Button OkButton { get; init; }

    public void Init(bool chatEnabled, int currentLevel, int requiredLevel, int matchesPlayed, int requiredMatches, DisplayUser opponent)
    {
        if (currentLevel < requiredLevel)
        {
            PlayerChat.Show(isMet: false, "chat_checklist_xp", requiredLevel, currentLevel);
        }
        else
        {
            PlayerChat.Show(chatEnabled, "chat_checklist_setting");
        }

        MatchesPlayed.Object.Active = requiredMatches >= 1;
        MatchesPlayed.Show(
            matchesPlayed >= requiredMatches, "chat_checklist_matches", requiredMatches, opponent.DisplayName, matchesPlayed, requiredMatches);
    }

    protected override void Wake() => OkButton.Clicked += DismissPopup;

    public sealed class ChecklistLine : SceneComponent
    {
        public required Text Text { get; init; }

        public required SceneObject Tick { get; init; }

        public required SceneObject Cross { get; init; }

        public void Show(bool isMet, string term, params object[] values)
        {
            (Tick.Active, Cross.Active) = (isMet, !isMet);
            Text.Translate(term, values);
        }
    }
}
