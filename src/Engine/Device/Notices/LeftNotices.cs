/*
 * Hands notices over to a systemd user timer, with a JSON list as the link between the game and
 * the later start. Leave writes the list and the two units and enables the timer, or removes the
 * timer and the list when there is nothing to show. The service starts the program with
 * ShowOption. Show takes the due notices off the list, gives them to a LinuxNoticeBoard and blocks
 * until one is clicked or the board is empty.
 */
using System.Diagnostics;
using System.Globalization;
using System.Reflection;
using System.Text.Json;
using Base;

namespace Engine;

/// <summary>
/// What Linux shows while the game doesn't run: a timer of the player's session starts the program when a notice is due,
/// only to show it.
/// </summary>
public static class LeftNotices
{
    /// <summary>The argument that the timer starts the program with.</summary>
    public const string ShowOption = "--show-notices";

    private const string TimerName = "quintle-notices";

    private static readonly string ListPath = Path.Combine(App.UserFolder, "notices.json");

    private static string UnitFolder => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.ApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        "systemd/user");

    /// <summary>Shows what is due, and returns the notice that the player clicked; null when all were put away.</summary>
    public static Notice? Show()
    {
        using var world = new World().Enter();
        var due = TakeDue();
        if (due.Count == 0)
        {
            return null;
        }

        var answer = new TaskCompletionSource<Notice?>();
        using var board = new LinuxNoticeBoard();
        // A click is often followed by the closing of the notice, so both events may come. The
        // first sets the answer, and TrySetResult ignores the rest.
        board.Clicked += notice => answer.TrySetResult(notice);
        board.Emptied += () => answer.TrySetResult(null);
        due.ForEach(board.Show);
        return answer.Task.Result;
    }

    internal static void Leave(IReadOnlyList<Notice> notices)
    {
        // This folder exists only where systemd runs the machine; elsewhere there is no timer to
        // set.
        if (!Directory.Exists("/run/systemd/system"))
        {
            return;
        }

        var timer = Path.Combine(UnitFolder, TimerName + ".timer");
        try
        {
            if (notices.Count > 0)
            {
                // The list comes before the timer, which may fire as soon as it is enabled and
                // needs it then.
                File.WriteAllBytes(ListPath, JsonSerializer.SerializeToUtf8Bytes(notices));
                Directory.CreateDirectory(UnitFolder);
                File.WriteAllText(Path.Combine(UnitFolder, TimerName + ".service"), Service());
                File.WriteAllText(timer, Timer(notices));
                Run("enable");
            }
            else
            {
                // Disabled while its file is still there, as systemctl looks the unit up by that.
                Run("disable");
                File.Delete(timer);
                File.Delete(ListPath);
            }
        }
        catch (Exception error)
        {
            Log.Info($"[Notices] None will be shown after the game: {error.Message}");
        }
    }

    private static List<Notice> TakeDue()
    {
        try
        {
            var notices = JsonSerializer.Deserialize<List<Notice>>(File.ReadAllBytes(ListPath))!;
            var due = notices.FindAll(notice => notice.Utc <= Clock.Current.UtcNow);
            // Written back before anything is shown, so that the next start doesn't show these
            // again. If writing fails, none are shown now and they stay on the list.
            File.WriteAllBytes(ListPath, JsonSerializer.SerializeToUtf8Bytes(notices.Except(due)));
            return due;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or JsonException)
        {
            Log.Warning($"[Notices] '{ListPath}' can't be used: {error.Message}");
            return [];
        }
    }

    private static void Run(string command)
    {
        using var systemctl = Process.Start("systemctl", ["--user", "--quiet", "--now", command, TimerName + ".timer"]);
        // The limit keeps a hanging systemctl from holding up the caller for longer.
        systemctl.WaitForExit(TimeSpan.FromSeconds(5));
    }

    private static string Service()
    {
        var program = Path.Combine(AppContext.BaseDirectory, Assembly.GetEntryAssembly()!.GetName().Name!);
        // The session's service manager doesn't inherit the game's environment, so the variables
        // that are set go into the unit.
        var surroundings = new[] { "DOTNET_ROOT", App.FolderVariable }
            .Where(name => Environment.GetEnvironmentVariable(name) is { Length: > 0 })
            .Select(name => $"Environment={Quoted($"{name}={Environment.GetEnvironmentVariable(name)}")}\n");
        return $"""
            [Service]
            {string.Concat(surroundings)}ExecStart={Quoted(program)} {ShowOption}
            """;
    }

    /// <summary>
    /// Backslashes go first, or those put before quotes would be doubled too. A percent sign starts
    /// a specifier in unit files: 5% "off" becomes "5%% \"off\"".
    /// </summary>
    private static string Quoted(string text) => $"\"{text.Replace("\\", "\\\\").Replace("\"", "\\\"").Replace("%", "%%")}\"";

    private static string Timer(IEnumerable<Notice> notices)
    {
        // The format drops fractions of a second. Due at 12:00:00.7, a notice would wake the
        // program at 12:00:00 and not count as due yet; the added second makes it 12:00:01.
        var times = notices.Select(notice => $"OnCalendar={notice.Utc.AddSeconds(1).ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture)} UTC");
        // One timer holds a line for each notice. Persistent makes up for times that passed while
        // the timer was inactive, such as when the machine was off.
        return $"""
            [Timer]
            {string.Join('\n', times)}
            Persistent=true

            [Install]
            WantedBy=timers.target
            """;
    }
}
