using System.Globalization;
using Base;

namespace Service.Players;

/// <summary>Where mail ends that nobody delivers: a folder that whoever runs the service can open.</summary>
public sealed class Outbox(string folder)
{
    public string Folder { get; } = Path.GetFullPath(folder);

    /// <param name="playerId">Whose account it is about: it goes when they go.</param>
    /// <param name="archive">Lies beside the mail, under the same name.</param>
    public void Send(long? playerId, string to, string subject, string text, byte[]? archive = null)
    {
        Directory.CreateDirectory(folder);
        var name = $"{Date(Clock.Current.UtcNow)} {Guid.NewGuid():N}{Mark(playerId)}";
        if (archive != null)
        {
            using var file = new FileStream(Path.Combine(folder, name + ".zip"), ForTheOwner(FileMode.CreateNew));
            file.Write(archive);
        }

        using var mail = new StreamWriter(Path.Combine(folder, name + ".txt"), ForTheOwner(FileMode.CreateNew));
        mail.WriteLine($"To: {to.ReplaceLineEndings(" ")}");
        mail.WriteLine($"Subject: {subject}");
        mail.WriteLine();
        mail.WriteLine(text);
    }

    /// <summary>Takes back all mails about a player that still lie here.</summary>
    public void Forget(long playerId)
    {
        foreach (var file in Directory.Exists(folder) ? Directory.GetFiles(folder, $"*{Mark(playerId)}.*") : [])
        {
            File.Delete(file);
        }
    }

    /// <summary>Takes back the archives of before, and the mails that they came with.</summary>
    public void ForgetArchives(DateTime before)
    {
        foreach (var archive in Directory.Exists(folder) ? Directory.GetFiles(folder, "*.zip") : [])
        {
            if (string.CompareOrdinal(Path.GetFileName(archive), Date(before)) < 0)
            {
                File.Delete(archive);
                File.Delete(Path.ChangeExtension(archive, ".txt"));
            }
        }
    }

    internal static FileStreamOptions ForTheOwner(FileMode mode)
    {
        var options = new FileStreamOptions { Mode = mode, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
        {
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        }

        return options;
    }

    private static string Date(DateTime time) => time.ToString("yyyy-MM-dd HH-mm-ss", CultureInfo.InvariantCulture);

    private static string Mark(long? playerId) => playerId == null ? "" : $" player {playerId}";
}
