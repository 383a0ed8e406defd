/*
 * Maps each key to a file name in one folder and reads, writes or deletes that file. GetPath and
 * IsOld must agree on the form of the name, since the clean-up after a write reads the day back
 * from it. Disk errors end in Try, which logs them and gives null.
 */
using System.Globalization;
using System.Security.Cryptography;
using System.Text;

/// <summary>Downloaded pictures on the disk, by their key: an address, a question mark and a day. No failure gets out.</summary>
internal sealed class PictureFolder(string folder)
{
    /// <summary>
    /// Has no colons, which Windows forbids in file names. IsOld parses with the same form, and a
    /// name that doesn't fit is never cleared away.
    /// </summary>
    public const string DateForm = "yyyy-MM-ddTHH-mm-ss";

    private const int LongestAddress = 120;

    /// <summary>Beyond so many files, those of earlier days go.</summary>
    public int Size { get; set; } = 50;

    public byte[]? Read(string key) => Try(() => File.Exists(GetPath(key)) ? File.ReadAllBytes(GetPath(key)) : null);

    public void Delete(string key) => Try(() =>
    {
        // File.Delete accepts a missing file but throws when the folder is missing.
        if (Directory.Exists(folder))
        {
            File.Delete(GetPath(key));
        }
    });

    public void Write(string key, byte[] bytes, string? spared) => Try(() =>
    {
        Directory.CreateDirectory(folder);
        File.WriteAllBytes(GetPath(key), bytes);
        var all = Directory.GetFiles(folder);
        if (all.Length > Size)
        {
            // Without a spared key, the new file's key stands in for it. Only old files go, so the
            // folder may stay above Size.
            all.Except([GetPath(key), GetPath(spared ?? key)]).Where(IsOld).ToList().ForEach(File.Delete);
        }
    });

    /// <summary>
    /// Keys carry midnight: at 10:00 the limit is 10:00 yesterday, so yesterday's file is already
    /// old and today's is not.
    /// </summary>
    private static bool IsOld(string path) =>
        DateTime.TryParseExact(
            Path.GetFileNameWithoutExtension(path).Split('+')[^1],
            DateForm, CultureInfo.InvariantCulture, DateTimeStyles.None, out var day)
        && day < ServerTimeUtil.GetServerTime().AddDays(-1);

    private static void Try(Action work) => Try<object>(() =>
    {
        work();
        return null;
    });

    private static T? Try<T>(Func<T?> work)
    {
        try
        {
            return work();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"[RemoteImageCache] {error.Message}");
            return default;
        }
    }

    /// <summary>An address that is long or holds anything unusual is known by its checksum.</summary>
    private string GetPath(string key)
    {
        // The key must hold a question mark. The last one counts, as the address may have its own.
        var cut = key.LastIndexOf('?');
        var address = key[..cut].Replace(':', '-');
        // A plus sign isn't plain, so the one before the day is the last in the name, where IsOld
        // splits.
        var isPlain = address.Length <= LongestAddress
            && address.All(sign => char.IsAsciiLetterOrDigit(sign) || sign is '-' or '_' or '.');
        var name = isPlain ? address : Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(address)));
        return Path.Combine(folder, $"{name}+{key[(cut + 1)..]}.png");
    }
}
