namespace Engine;

/// <summary>
/// The right to play on a data folder, which only one running program has. Whoever comes later can call its window
/// forward instead.
/// </summary>
public sealed class FolderClaim : IDisposable
{
    private readonly FileStream claim;
    private readonly string call;

    private FolderClaim(string folder, FileStream claim)
    {
        this.claim = claim;
        call = CallFile(folder);
        File.Delete(call);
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
    public static void CallOwner(string folder) => File.WriteAllBytes(CallFile(folder), []);

    /// <summary>True once for each call.</summary>
    public bool WasCalled()
    {
        if (!File.Exists(call))
        {
            return false;
        }

        File.Delete(call);
        return true;
    }

    public void Dispose() => claim.Dispose();

    private static string CallFile(string folder) => Path.Combine(folder, "come-forward");
}
