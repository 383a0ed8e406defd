/*
 * Shows and closes notices through calls on the session bus. Show and Hide go through Try, which
 * opens the connection on first use and returns to the caller before the desktop has answered. The
 * answer to a Notify call brings an id, under which the notice is kept in the visible ones; the
 * signals for clicks and closings carry that id and lead back to the notice. Failures end in the
 * log and in Emptied.
 */
using System.Collections.Concurrent;
using Base;
using Tmds.DBus.Protocol;

namespace Engine;

/// <summary>The notification service that Linux desktops share.</summary>
internal sealed class LinuxNoticeBoard : NoticeBoard
{
    private const string Name = "org.freedesktop.Notifications";
    private const string Path = "/org/freedesktop/Notifications";
    private const string OpenAction = "default";

    private readonly ConcurrentDictionary<uint, Notice> visible = new();
    private Task<DBusConnection>? connecting;

    /// <summary>The last notice has left the screen, or none could be shown.</summary>
    public event Action? Emptied;

    public override void Show(Notice notice) =>
        Try(async connection => visible[await connection.CallMethodAsync(Notify(connection, notice), ReadId)] = notice);

    public override void Hide(Notice notice)
    {
        foreach (var (id, _) in visible.Where(entry => entry.Value == notice))
        {
            // The entry stays until the desktop reports the closing, and Forget then removes it.
            Try(connection => connection.CallMethodAsync(Close(connection, id)));
        }
    }

    public override void Leave(IReadOnlyList<Notice> notices) => LeftNotices.Leave(notices);

    public override void Dispose()
    {
        // Only a finished connection is disposed, so reading Result can't block or throw here.
        if (connecting is { IsCompletedSuccessfully: true })
        {
            connecting.Result.Dispose();
        }
    }

    /// <summary>
    /// Serves the answer and both signals, as the id is the first value in each; what follows it
    /// isn't read.
    /// </summary>
    private static uint ReadId(Message answer, object? state) => answer.GetBodyReader().ReadUInt32();

    private static MessageBuffer Notify(DBusConnection connection, Notice notice)
    {
        using var writer = connection.GetMessageWriter();
        // The writes below must keep to the order and types of this signature.
        writer.WriteMethodCallHeader(Name, Path, Name, "Notify", "susssasa{sv}i");
        writer.WriteString("Quintle");
        // Zero asks for a new notice instead of replacing one.
        writer.WriteUInt32(0);
        writer.WriteString(Content.PathOf("pictures/icon.png") ?? "");
        writer.WriteString(notice.Title);
        // The body may be read as markup. The ampersand goes first, or that of "&lt;" would be
        // escaped again: "a<b" becomes "a&lt;b".
        writer.WriteString(notice.Text.Replace("&", "&amp;").Replace("<", "&lt;"));
        // Actions are pairs of key and label; the default one stands for a click on the notice
        // itself.
        writer.WriteArray(new[] { OpenAction, notice.Title });
        writer.WriteDictionary(new Dictionary<string, VariantValue> { ["category"] = "presence" });
        writer.WriteInt32(-1);
        return writer.CreateMessage();
    }

    private static MessageBuffer Close(DBusConnection connection, uint id)
    {
        using var writer = connection.GetMessageWriter();
        writer.WriteMethodCallHeader(Name, Path, Name, "CloseNotification", "u");
        writer.WriteUInt32(id);
        return writer.CreateMessage();
    }

    private async Task<DBusConnection> Connect()
    {
        var connection = new DBusConnection(DBusAddress.Session ?? throw new NotSupportedException("there is no session bus"));
        await connection.ConnectAsync();
        // Both signals are watched before the connection is handed out, so no notice can be shown
        // whose click or closing goes unheard.
        await connection.WatchSignalAsync<uint>(Name, Path, Name, "ActionInvoked", ReadId, Open, ObserverFlags.None);
        await connection.WatchSignalAsync<uint>(Name, Path, Name, "NotificationClosed", ReadId, Forget, ObserverFlags.None);
        return connection;
    }

    private void Open(Notification<uint> click)
    {
        // Ids that aren't among the visible belong to notices of other programs.
        if (click.HasValue && visible.TryGetValue(click.Value, out var notice))
        {
            Click(notice);
        }
    }

    private void Forget(Notification<uint> closed)
    {
        if (closed.HasValue && visible.TryRemove(closed.Value, out _) && visible.IsEmpty)
        {
            Emptied?.Invoke();
        }
    }

    private async void Try(Func<DBusConnection, Task> call)
    {
        try
        {
            // The task is kept, so calls made while it still connects wait for the same
            // connection.
            connecting ??= Task.Run(Connect);
            await call(await connecting);
        }
        catch (Exception error)
        {
            Log.Info($"[Notices] Not shown by the desktop: {error.Message}");
            // LeftNotices.Show waits for this event, and without a session bus it would otherwise
            // wait forever.
            Emptied?.Invoke();
        }
    }
}
