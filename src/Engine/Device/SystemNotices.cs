/*
 * Sends notices over D-Bus and turns clicks back into notices. The first Show starts the
 * connection, and Try awaits it before each call. The ids that the service gives out are kept in a
 * dictionary, where Hide finds what to close and Open finds the notice that was clicked. Open only
 * stores the click; Step moves it on and raises the window, and TakeOpened hands it out once.
 */
using System.Collections.Concurrent;
using Base;
using Tmds.DBus.Protocol;

namespace Engine;

/// <summary>
/// Hands notices to the desktop's notification service. Everywhere the window asks for attention too, and a click on a
/// notice brings it forward.
/// </summary>
internal sealed class SystemNotices(GameWindow window) : Notices, IDisposable
{
    private const string Name = "org.freedesktop.Notifications";
    private const string Path = "/org/freedesktop/Notifications";
    /// <summary>
    /// The action key that the service reports for a click on the notice itself.
    /// </summary>
    private const string Click = "default";

    /// <summary>
    /// Concurrent, because answers and signals from the bus reach it on other threads than the
    /// game's.
    /// </summary>
    private readonly ConcurrentDictionary<uint, Notice> visible = new();
    private Task<DBusConnection>? connecting;
    private volatile Notice? clicked;
    private Notice? opened;

    public override Notice? TakeOpened()
    {
        var notice = opened;
        opened = null;
        return notice;
    }

    public override void Step()
    {
        base.Step();
        if (clicked != null)
        {
            (opened, clicked) = (clicked, null);
            window.Raise();
        }
    }

    public void Dispose()
    {
        // Result would block on a connection still being made and throw for a failed one.
        if (connecting is { IsCompletedSuccessfully: true })
        {
            connecting.Result.Dispose();
        }
    }

    protected override void Show(Notice notice)
    {
        window.CallAttention();
        // Only the first notice connects. A failed task is kept too, so later calls log the same
        // error.
        connecting ??= Task.Run(Connect);
        Try(async connection => visible[await connection.CallMethodAsync(Notify(connection, notice), ReadId)] = notice);
    }

    protected override void Hide(Notice notice)
    {
        foreach (var (id, _) in visible.Where(entry => entry.Value == notice))
        {
            visible.TryRemove(id, out _);
            Try(connection => connection.CallMethodAsync(Close(connection, id)));
        }
    }

    /// <summary>
    /// Serves both the answer to Notify and the ActionInvoked signal, since each begins with the
    /// id.
    /// </summary>
    private static uint ReadId(Message answer, object? state) => answer.GetBodyReader().ReadUInt32();

    private static MessageBuffer Notify(DBusConnection connection, Notice notice)
    {
        using var writer = connection.GetMessageWriter();
        // The signature fixes the order and types of the writes below.
        writer.WriteMethodCallHeader(Name, Path, Name, "Notify", "susssasa{sv}i");
        writer.WriteString("Quintle");
        // Zero replaces no earlier notice.
        writer.WriteUInt32(0);
        writer.WriteString(Content.PathOf("pictures/icon.png") ?? "");
        writer.WriteString(notice.Title);
        // The body may be read as markup. The ampersand goes first, or the one in "&lt;" would be
        // escaped again: "a<b" becomes "a&lt;b".
        writer.WriteString(notice.Text.Replace("&", "&amp;").Replace("<", "&lt;"));
        writer.WriteArray(new[] { Click, notice.Title });
        writer.WriteDictionary(new Dictionary<string, VariantValue> { ["category"] = "presence" });
        // With -1 the service chooses how long the notice stays.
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
        // Watching starts before the connection is handed out, hence before any notice is sent.
        await connection.WatchSignalAsync<uint>(Name, Path, Name, "ActionInvoked", ReadId, Open, ObserverFlags.None);
        return connection;
    }

    private void Open(Notification<uint> click)
    {
        // The signal also tells of other programs' notices, whose ids aren't found here.
        if (click.HasValue && visible.TryGetValue(click.Value, out var notice))
        {
            clicked = notice;
        }
    }

    /// <summary>
    /// Nobody awaits this, so an exception that got out would end the process.
    /// </summary>
    private async void Try(Func<DBusConnection, Task> call)
    {
        try
        {
            await call(await connecting!);
        }
        catch (Exception error)
        {
            Log.Info($"[Notices] Not shown by the desktop: {error.Message}");
        }
    }
}
