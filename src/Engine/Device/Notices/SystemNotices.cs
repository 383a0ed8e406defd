/*
 * Connects the list of planned notices to the board of this operating system. The board's click
 * handler only stores the notice in a volatile field; the next Step passes it to Open and raises
 * the window, so both happen on the thread that calls Step. A stored preference tells the next run
 * that notices were left with the board.
 */
namespace Engine;

/// <summary>Shows notices on this machine's own board. The window asks for attention too, and a click brings it forward.</summary>
internal sealed class SystemNotices : Notices, IDisposable
{
    private const string LeftKey = "HasLeftNotices";

    private readonly NoticeBoard board = NoticeBoard.OfThisMachine();
    private readonly GameWindow window;
    private volatile Notice? clicked;
    private bool outlivesGame;

    public SystemNotices(GameWindow window)
    {
        this.window = window;
        board.Clicked += notice => clicked = notice;
    }

    public override void Step()
    {
        base.Step();
        if (clicked is { } notice)
        {
            clicked = null;
            Open(notice);
            window.Raise();
        }
    }

    public override void OutliveGame()
    {
        outlivesGame = true;
        if (Preferences.Current.Has(LeftKey))
        {
            // The empty list takes the place of what an earlier run left.
            board.Leave([]);
            Preferences.Current.Remove(LeftKey);
        }
    }

    public void Dispose()
    {
        if (outlivesGame && Planned.Count > 0)
        {
            board.Leave(Planned);
            Preferences.Current.Set(LeftKey, true);
        }

        board.Dispose();
    }

    protected override void Show(Notice notice)
    {
        window.CallAttention();
        board.Show(notice);
    }

    protected override void Hide(Notice notice) => board.Hide(notice);
}
