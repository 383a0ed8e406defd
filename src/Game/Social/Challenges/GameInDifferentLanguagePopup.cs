using Backend;

/// <summary>Asks whether the player wants to play a challenge whose words are of another language.</summary>
public sealed class GameInDifferentLanguagePopup : PopUp
{
    private const string LanguageTerms = "language_";

    public required Portrait Challenger { get; init; }

    public required Text Title { get; init; }

    public required Text Body { get; init; }

    public required Button ContinueButton { get; init; }

    public required Button DeclineButton { get; init; }

    public void Init(QvRoom room, StartLocation startLocation)
    {
        var language = Texts.Get(LanguageTerms + LocaleUtil.GetDictionaryCodeAsString(RoomReports.LanguageOf(room)));
        Challenger.Show(LocalProfileManager.Instance.GetDisplayUserFromOpponentInRoom(room));
        Title.Translate("language_mismatch_title", language);
        Body.Translate("language_mismatch_body", language);
        ContinueButton.Clicked += () => BeforeMatch.Advertise(InterstitialGameType.Classic, _ =>
        {
            DismissPopup();
            MatchController.getInstance().AcceptRoomInvite(room, startLocation, StartState.Accept);
        });
        DeclineButton.Clicked += () =>
        {
            DismissPopup();
            MatchController.getInstance().DeclineRoomInvite(room);
        };
    }

    /// <summary>Leaves the challenge unanswered.</summary>
    public override void EscapeClicked() => DismissPopup();
}
