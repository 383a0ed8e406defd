using System.Globalization;
using Base;

namespace Engine;

/// <summary>A short message to the player, and when it appears.</summary>
/// <param name="Channel">What it is about.</param>
public sealed record Notice(string Id, string Title, string Text, DateTime Utc, string Channel);

/// <summary>
/// Messages that this machine shows beside other programs when their time has come. Without a window they are only listed.
/// </summary>
public class Notices
{
    private readonly List<Notice> planned = [];
    private readonly List<Notice> shown = [];
    private Notice? opened;
    private int lastId;

    public static Notices Current => World.Current.Get<Notices>();

    public IReadOnlyList<Notice> Planned => planned;

    public IReadOnlyList<Notice> Shown => shown;

    /// <summary>Returns the id with which the notice can be withdrawn.</summary>
    public string Plan(string title, string text, DateTime utc, string channel)
    {
        var notice = new Notice((++lastId).ToString(CultureInfo.InvariantCulture), title, text, utc, channel);
        planned.Add(notice);
        return notice.Id;
    }

    /// <summary>Takes a notice back, whether it is still to come or on the screen already.</summary>
    public void Withdraw(string id)
    {
        planned.RemoveAll(notice => notice.Id == id);
        if (shown.Find(notice => notice.Id == id) is { } visible)
        {
            shown.Remove(visible);
            Hide(visible);
        }
    }

    public void WithdrawAll()
    {
        planned.Clear();
        WithdrawShown();
    }

    public void WithdrawShown()
    {
        shown.ForEach(Hide);
        shown.Clear();
    }

    /// <summary>The player came back by a click on this notice.</summary>
    public void Open(Notice notice) => opened = notice;

    /// <summary>The notice on which the player clicked to come back, once; else null.</summary>
    public Notice? TakeOpened()
    {
        var notice = opened;
        opened = null;
        return notice;
    }

    /// <summary>From now on the machine shows after the game's end what is still planned then.</summary>
    public virtual void OutliveGame() { }

    /// <summary>Shows what is due. Called all the time, also while the window is hidden.</summary>
    public virtual void Step()
    {
        for (var i = planned.Count - 1; i >= 0; i--)
        {
            if (planned[i] is var notice && notice.Utc <= Clock.Current.UtcNow)
            {
                planned.RemoveAt(i);
                shown.Add(notice);
                Show(notice);
            }
        }
    }

    protected virtual void Show(Notice notice) { }

    protected virtual void Hide(Notice notice) { }
}
