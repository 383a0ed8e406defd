/// <summary>Asks a player who keeps declining whether strangers may still send challenges.</summary>
public sealed class JustForYouSnoozePopup : PopUp
{
    public required Button YesButton { get; init; }

    public required Button NoButton { get; init; }

    public required Button SnoozeButton { get; init; }

    /// <summary>
    /// Closes without calling the shell, so unlike the three buttons it passes on no choice.
    /// </summary>
    public override void EscapeClicked() => DismissPopup();

    protected override void Wake()
    {
        var shell = GameShell.getInstance();
        YesButton.Clicked += () => Answer(shell.JFYResetConsecutiveRejections);
        NoButton.Clicked += () => Answer(shell.JFYChallengeToggle);
        SnoozeButton.Clicked += () => Answer(shell.JFYChallengeSnooze);
    }

    /// <summary>
    /// Shared by the three buttons. The popup is dismissed first, so the choice runs when that call
    /// has returned.
    /// </summary>
    private void Answer(Action choice)
    {
        DismissPopup();
        choice();
    }
}
