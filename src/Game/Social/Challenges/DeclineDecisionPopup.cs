using Backend;

/// <summary>Asks how to turn a challenge down: for this time, or for good.</summary>
public sealed class DeclineDecisionPopup : PopUp
{
    private QvRoom room = null!;
    private long userID;
    private Action<bool>? onClose;

    public required Portrait Challenger { get; init; }

    public required Text Description { get; init; }

    public required Text DeclineNote { get; init; }

    public required Button DeclineButton { get; init; }

    public required Button DeclineAndBlockButton { get; init; }

    public void Initialize(string fullUserName, long challengerId, QvRoom challenge, Action<bool>? closed)
    {
        (room, userID, onClose) = (challenge, challengerId, closed);
        var challenger = LocalProfileManager.Instance.GetDisplayUserFromOpponentInRoom(room);
        Challenger.Show(challenger);
        Description.Translate("decline_challenge_popup_body", Text.AsTyped(fullUserName));
        DeclineNote.Translate("decline_challenge_decline_desc", challenger.DisplayName);
    }

    public void ClickDecline()
    {
        MatchController.getInstance().DeclineRoomInvite(room);
        Close(declined: true);
    }

    public void ClickDeclineAndBlock()
    {
        var id = userID;
        ClickDecline();
        Complaints.Block(id).Catch(ChatController.TellOfFailure);
    }

    public override void DismissPopup() => Close(declined: false);

    protected override void Wake()
    {
        DeclineButton.Clicked += ClickDecline;
        DeclineAndBlockButton.Clicked += ClickDeclineAndBlock;
    }

    private void Close(bool declined)
    {
        base.DismissPopup();
        var tell = onClose;
        onClose = null;
        tell?.Invoke(declined);
    }
}
