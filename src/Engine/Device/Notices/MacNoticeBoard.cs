using System.ComponentModel;
using System.Diagnostics;
using Base;

namespace Engine;

/// <summary>
/// The notification centre of macOS. Only signed applications can leave notices there for later or hear of clicks, so it
/// shows them while the game runs.
/// </summary>
internal sealed class MacNoticeBoard : NoticeBoard
{
    private const string Script = "on run argv\ndisplay notification (item 2 of argv) with title (item 1 of argv)\nend run";

    public override void Show(Notice notice)
    {
        try
        {
            Process.Start("osascript", ["-e", Script, notice.Title, notice.Text]).Dispose();
        }
        catch (Win32Exception error)
        {
            Log.Info($"[Notices] Not shown by the desktop: {error.Message}");
        }
    }
}
