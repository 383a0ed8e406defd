/// <summary>Asks whether the game may tell of moves or events while it is out of sight.</summary>
public sealed class IOSPermissionPopup : PopUp
{
    /// <summary>
    /// Set by Initialize and passed on with either answer, so Initialize must run before a button
    /// is pressed; until then answers count as being for events.
    /// </summary>
    private bool isForPvP;

    public required Text Message { get; init; }

    public required Button YesButton { get; init; }

    public required Button NoButton { get; init; }

    public void Initialize(bool isPvp)
    {
        isForPvP = isPvp;
        Message.Key = isPvp ? "notification_ask_matches" : "notification_ask_events";
    }

    public void ClickYes()
    {
        GameShell.getInstance().IOSPermissionYes(isForPvP);
        DismissPopup();
    }

    public void ClickNo()
    {
        GameShell.getInstance().IOSPermissionLater(isForPvP);
        DismissPopup();
    }

    /// <summary>
    /// Escape counts as a no, so the shell is told to ask later rather than left without an answer.
    /// </summary>
    public override void EscapeClicked() => ClickNo();

    protected override void Wake()
    {
        YesButton.Clicked += ClickYes;
        NoButton.Clicked += ClickNo;
    }
}
