/*
 * Locks a player's data as JSON in an encrypted ZIP and hands it to the mails. The password comes
 * from an HMAC over the request's player id and time, so PasswordOf finds it again as long as
 * these and the key file stay the same. With another key file, archives already sent no longer
 * open with what it returns.
 */
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using ICSharpCode.SharpZipLib.Zip;
using Service.Store;

namespace Service.Players;

/// <summary>
/// Locked copies of what is known about a player. The store keeps no password: each follows from its request and a key
/// that only this service has.
/// </summary>
public sealed class DataCopies(Database database, Mails mails, string keyPath)
{
    /// <summary>Without those that look alike.</summary>
    private const string Letters = "abcdefghijkmnpqrstuvwxyzABCDEFGHJKLMNPQRSTUVWXYZ23456789";

    private static readonly JsonSerializerOptions Readable = new(JsonSerializerOptions.Web) { WriteIndented = true };

    /// <summary>
    /// Threads that need the key at the same moment wait for one result, so they don't each make a
    /// file.
    /// </summary>
    private readonly Lazy<byte[]> key = new(() => ReadOrMakeKey(keyPath), LazyThreadSafetyMode.ExecutionAndPublication);

    public string PasswordOf(PrivacyRow request)
    {
        var hash = HMACSHA256.HashData(key.Value, Encoding.UTF8.GetBytes($"{request.PlayerId}:{request.Time}"));
        // Twelve bytes give three groups of four; a byte of 60 becomes 60 % 56 = 4, an 'e'.
        return string.Join('-', hash[..12].Select(part => Letters[part % Letters.Length]).Chunk(4).Select(group => new string(group)));
    }

    public void Send(PrivacyRow request)
    {
        var (owner, copy) = database.Read(tables => (tables.Players.Find(request.PlayerId)!, tables.PersonalData.Of(request.PlayerId)));
        using var archive = new MemoryStream();
        // Disposing this writes the ZIP's closing directory, so the archive is complete only after
        // the block.
        using (var zip = new ZipOutputStream(archive) { Password = PasswordOf(request), IsStreamOwner = false })
        {
            zip.PutNextEntry(new ZipEntry("your-data.json") { AESKeySize = 256 });
            JsonSerializer.Serialize(zip, copy, Readable);
        }

        mails.SendDataCopy(owner, request.Email!, archive.ToArray());
    }

    private static byte[] ReadOrMakeKey(string path)
    {
        if (!File.Exists(path))
        {
            // Written aside and moved when whole: a crash midway leaves no short key under the
            // real name, and Create overwrites the leftover.
            using (var file = new FileStream(path + ".new", Outbox.ForTheOwner(FileMode.Create)))
            {
                file.Write(RandomNumberGenerator.GetBytes(32));
                file.Flush(flushToDisk: true);
            }

            File.Move(path + ".new", path);
        }

        return File.ReadAllBytes(path);
    }
}
