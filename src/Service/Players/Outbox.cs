using System.Globalization;
using Base;

namespace Service.Players;

/// <summary>Where mail ends that nobody delivers: a folder that whoever runs the service can open.</summary>
public sealed class Outbox(string folder)
{
    public void Send(string to, string subject, string text)
    {
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
        {
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        }

        Directory.CreateDirectory(folder);
        var name = string.Create(CultureInfo.InvariantCulture, $"{Clock.Current.UtcNow:yyyy-MM-dd HH-mm-ss} {Guid.NewGuid():N}.txt");
        var path = Path.Combine(folder, name);
        using var mail = new StreamWriter(path, options);
        mail.WriteLine($"To: {to.ReplaceLineEndings(" ")}");
        mail.WriteLine($"Subject: {subject}");
        mail.WriteLine();
        mail.WriteLine(text);
    }
}
