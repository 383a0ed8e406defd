namespace Engine;

/// <summary>How this machine shows notices beside other programs.</summary>
internal abstract class NoticeBoard : IDisposable
{
    /// <summary>The player clicked on a notice. Raised on any thread.</summary>
    public event Action<Notice>? Clicked;

    public static NoticeBoard OfThisMachine() =>
        OperatingSystem.IsWindows() ? new WindowsNoticeBoard()
        : OperatingSystem.IsMacOS() ? new MacNoticeBoard()
        : new LinuxNoticeBoard();

    public abstract void Show(Notice notice);

    public virtual void Hide(Notice notice) { }

    /// <summary>What is to appear while the game doesn't run, in place of what was left before.</summary>
    public virtual void Leave(IReadOnlyList<Notice> notices) { }

    public virtual void Dispose() { }

    protected void Click(Notice notice) => Clicked?.Invoke(notice);
}
