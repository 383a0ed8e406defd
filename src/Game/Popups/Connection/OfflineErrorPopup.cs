/*
 * Explains a lost connection, lets the player try again or go on alone, and closes itself once the
 * way is back. Wake wires the buttons and may start a check; from then on Frame reads the shared
 * Contact and either waits, explains its answer anew or says goodbye. Flags carry events to Frame:
 * TryAgain sets hasAsked, ComeBack sets isBack, and SayGoodbye sets isOver, after which Frame
 * changes no more text.
 */
using MorlenConnector;

/// <summary>There is no connection: says why, and what to do. It goes when that is no longer so.</summary>
public sealed class OfflineErrorPopup : PopUp
{
    private const float Farewell = 1.2f;

    /// <summary>
    /// Set by the button alone, not by the check that Wake starts: a right answer to that one shows
    /// the busy text instead of closing.
    /// </summary>
    private bool hasAsked;
    private bool isBack;
    private bool isOver;

    public required Picture Art { get; init; }

    public required Text Title { get; init; }

    public required Text Description { get; init; }

    public required Button ContinueButton { get; init; }

    public required Button TryAgainButton { get; init; }

    private static Contact Contact => Contact.Current;

    /// <summary>Without the first match, nothing can be played alone.</summary>
    private static bool CanPlay => UserStateUtil.Data.CompletedGameTutorial;

    private static bool IsAtHome => Default.Controller.getInstance() != null && !TutorialManager.Instance.TutorialRunning;

    protected override void Wake()
    {
        ContinueButton.Object.Active = CanPlay;
        ContinueButton.Text.Key = IsAtHome ? "connection_play_bot" : "popup_ok";
        ContinueButton.Clicked += GoOnAlone;
        TryAgainButton.Clicked += TryAgain;
        ConnectionManager.getInstance().AppReConnected += WhileAlive(ComeBack);
        Contact.IsExplained = true;
        Explain();

        // What was so a while ago explains nothing.
        if (Contact.Answer is ServiceAnswer.Awaited or ServiceAnswer.Right)
        {
            Contact.TryAgain();
        }
    }

    protected override void Frame()
    {
        TryAgainButton.Interactable = !isOver && !Contact.IsTrying;
        if (isOver || Contact.IsTrying)
        {
            // The last explanation stays while a check runs.
            return;
        }

        if (isBack || (hasAsked && Contact.Answer == ServiceAnswer.Right && ConnectionManager.getInstance().CanGoOn))
        {
            SayGoodbye();
        }
        else
        {
            Explain();
        }
    }

    /// <summary>
    /// The first match wins: a right answer or the need for a newer game is told even when Host is
    /// null, but wrong secrets without a host get connection_own_desc.
    /// </summary>
    private void Explain() => (Title.Key, Description.Key, Art.Name) = Contact switch
    {
        { Answer: ServiceAnswer.Right } => ("connection_busy_title", "connection_busy_desc", "own/head-nobody-answers"),
        { Answer: ServiceAnswer.NeedsNewerGame } => ("popup_update_title", "force_update", "own/head-nobody-answers"),
        { Host: null } => ("connection_nobody_title", "connection_own_desc", "own/head-nobody-answers"),
        { Answer: ServiceAnswer.WrongSecrets } => ("connection_key_title", "connection_key_desc", "own/head-wrong-key"),
        _ => ("connection_nobody_title", "connection_nobody_desc", "own/head-nobody-answers"),
    };

    private void TryAgain()
    {
        hasAsked = true;
        Contact.TryAgain();
    }

    private void GoOnAlone()
    {
        DismissPopup();
        if (IsAtHome)
        {
            MatchController.getInstance().PlayTheBot();
        }
    }

    private void ComeBack()
    {
        isBack = true;
        // A hidden popup has nobody to show the farewell to, so it closes at once.
        if (!Object.ActiveInScene)
        {
            DismissPopup();
        }
    }

    /// <summary>Whoever looks on sees the ticks first.</summary>
    private void SayGoodbye()
    {
        // Without this, the next Frame would start the farewell again.
        isOver = true;
        (Title.Key, Description.Key, Art.Name) = ("match_line_back", "connection_back_desc", "own/message-glad");
        After(Farewell, DismissPopup);
    }
}
