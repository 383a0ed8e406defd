using Base;

namespace Engine;

/// <summary>
/// The right to play on a data folder, which only one running program has. Whoever comes later can call its window
/// forward instead.
/// </summary>
public sealed class FolderClaim : IDisposable
{
    private const string NoteEnding = ".note";

    private readonly FileStream claim;
    private readonly string call;

    private FolderClaim(string folder, FileStream claim)
    {
        this.claim = claim;
        call = CallFile(folder);
        BusyFile.Insist(() => File.Delete(call));
    }

    /// <summary>Null when another program plays on the folder.</summary>
    public static FolderClaim? Take(string folder)
    {
        Directory.CreateDirectory(folder);
        try
        {
            var path = Path.Combine(folder, "game.lock");
            return new FolderClaim(folder, new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None));
        }
        catch (IOException)
        {
            return null;
        }
    }

    public static bool IsTaken(string folder)
    {
        using var claim = Take(folder);
        return claim == null;
    }

    /// <summary>
    /// Takes the claim, or brings its owner's window forward and returns null. An owner whose window is closing doesn't
    /// hear the call any more, but soon leaves the folder.
    /// </summary>
    public static FolderClaim? TakeOrCallOwner(string folder)
    {
        var claim = Take(folder);
        if (claim == null)
        {
            CallOwner(folder);
            for (var tries = 0; claim == null && tries < 100 && File.Exists(CallFile(folder)); tries++)
            {
                Thread.Sleep(50);
                claim = Take(folder);
            }
        }

        return claim;
    }

    /// <summary>Asks the program that has the claim to show itself.</summary>
    public static void CallOwner(string folder) => BusyFile.Insist(() => File.WriteAllBytes(CallFile(folder), []));

    /// <summary>Leaves a text for the program that has the claim, or for the next that takes it.</summary>
    public static void LeaveNote(string folder, string text)
    {
        // It gets its name when it is whole.
        var path = Path.Combine(Directory.CreateDirectory(folder).FullName, $"{Guid.CreateVersion7():N}");
        File.WriteAllText(path, text);
        File.Move(path, path + NoteEnding);
    }

    /// <summary>Those that were left since the last time, the oldest first. One that can't be taken waits for the next time.</summary>
    public List<string> TakeNotes()
    {
        var notes = new List<string>();
        foreach (var file in Directory.GetFiles(Path.GetDirectoryName(call)!, "*" + NoteEnding).Order(StringComparer.Ordinal))
        {
            try
            {
                var note = "";
                BusyFile.Insist(() =>
                {
                    note = File.ReadAllText(file);
                    File.Delete(file);
                });
                notes.Add(note);
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                Log.Warning($"[Start] A link that was left can't be taken: {error.Message}");
            }
        }

        return notes;
    }

    /// <summary>True once for each call.</summary>
    public bool WasCalled()
    {
        if (!File.Exists(call))
        {
            return false;
        }

        BusyFile.Insist(() => File.Delete(call));
        return true;
    }

    public void Dispose() => claim.Dispose();

    private static string CallFile(string folder) => Path.Combine(folder, "come-forward");
}
