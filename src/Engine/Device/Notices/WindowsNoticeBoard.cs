/*
 * Shows and schedules toasts by piping a script into a new PowerShell process. Begin has to come
 * first, because it registers the program and sets $board. Write then sets $toast, and the piece
 * after it shows or schedules that toast, so the order of the pieces matters.
 */
using System.ComponentModel;
using System.Diagnostics;
using System.Globalization;
using System.Xml.Linq;
using Base;

namespace Engine;

/// <summary>The notification centre of Windows. It keeps notices for later by itself.</summary>
internal sealed class WindowsNoticeBoard : NoticeBoard
{
    // Windows shows only the notices of programs that are listed there.
    private const string Begin =
        """
        $key = 'HKCU:\Software\Classes\AppUserModelId\Quintle'
        if (!(Test-Path $key)) { [void](New-Item $key -Force) }
        [void](New-ItemProperty $key -Name DisplayName -Value Quintle -Force)
        [void][Windows.UI.Notifications.ToastNotificationManager, Windows.UI.Notifications, ContentType = WindowsRuntime]
        [void][Windows.Data.Xml.Dom.XmlDocument, Windows.Data.Xml.Dom.XmlDocument, ContentType = WindowsRuntime]
        $board = [Windows.UI.Notifications.ToastNotificationManager]::CreateToastNotifier('Quintle')
        """;

    /// <summary>
    /// Clears the schedule, so that Leave replaces earlier notices instead of adding to them. With
    /// an empty list nothing else follows.
    /// </summary>
    private const string TakeBack = "$board.GetScheduledToastNotifications() | ForEach-Object { $board.RemoveFromSchedule($_) }";

    public override void Show(Notice notice) =>
        Run([Begin, Write(notice), "$board.Show((New-Object Windows.UI.Notifications.ToastNotification $toast))"]);

    /// <summary>
    /// All notices share the variable $toast, so each one is scheduled before the next Write
    /// overwrites it.
    /// </summary>
    public override void Leave(IReadOnlyList<Notice> notices) =>
        Run([Begin, TakeBack, .. notices.SelectMany(notice => new[] { Write(notice), Schedule(notice) })]);

    private static string Write(Notice notice)
    {
        XElement[] texts = [new("text", notice.Title), new("text", notice.Text)];
        var toast = new XElement("toast", new XElement("visual", new XElement("binding", new XAttribute("template", "ToastGeneric"), texts)));
        // The XML stands inside a single-quoted string. Plain turns an apostrophe into &#39; and é
        // into &#233;, and LoadXml reads them back as letters.
        return $"""
            $toast = New-Object Windows.Data.Xml.Dom.XmlDocument
            $toast.LoadXml('{Plain(toast.ToString(SaveOptions.DisableFormatting))}')
            """;
    }

    private static string Schedule(Notice notice)
    {
        // The format adds the Z without converting anything, so Utc must already be in UTC: 14:00
        // becomes T14:00:00Z.
        var time = notice.Utc.ToString("yyyy-MM-ddTHH:mm:ssZ", CultureInfo.InvariantCulture);
        return $"$board.AddToSchedule((New-Object Windows.UI.Notifications.ScheduledToastNotification $toast, ([DateTimeOffset]'{time}')))";
    }

    /// <summary>XML without any letter that a script's quotation or the console's code page could change.</summary>
    private static string Plain(string xml) =>
        string.Concat(xml.EnumerateRunes().Select(rune => rune.IsAscii && rune.Value is >= ' ' and not '\'' ? $"{rune}" : $"&#{rune.Value};"));

    private static void Run(IEnumerable<string> script)
    {
        try
        {
            // The last argument, a lone dash, makes PowerShell read its commands from standard
            // input.
            var start = new ProcessStartInfo("powershell.exe", ["-NoProfile", "-NonInteractive", "-Command", "-"])
            {
                RedirectStandardInput = true,
                CreateNoWindow = true,
            };
            using var shell = Process.Start(start)!;
            // Disposed before the shell, which ends the input and so the script. Nobody waits for
            // the process: errors inside the script don't reach the catch below.
            using var input = shell.StandardInput;
            foreach (var line in script)
            {
                input.WriteLine(line);
            }
        }
        catch (Exception error) when (error is Win32Exception or IOException)
        {
            Log.Info($"[Notices] Not shown by the desktop: {error.Message}");
        }
    }
}
