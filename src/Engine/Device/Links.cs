using Base;
using static SDL.SDL3;

namespace Engine;

/// <summary>Shows pages in the player's browser and mails in the mail program. Without a window it only remembers them.</summary>
public class Links
{
    // Addresses come from outside too, and others would let them open files and programs of this machine.
    private static readonly string[] Safe = [Uri.UriSchemeHttps, Uri.UriSchemeHttp, Uri.UriSchemeMailto];

    public static Links Current => World.Current.Get<Links>();

    /// <summary>The last address that was opened.</summary>
    public string? Opened { get; private set; }

    /// <summary>Leads to some pages in another way, and is true for these.</summary>
    public Func<Uri, bool>? Detour { get; set; }

    /// <summary>False when it can't be opened, which the log then tells.</summary>
    public bool Open(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var link) || !Safe.Contains(link.Scheme))
        {
            Log.Warning($"[Links] Not a page or a mail: '{address}'");
            return false;
        }

        Opened = link.AbsoluteUri;
        return Detour?.Invoke(link) == true || Show(link.AbsoluteUri);
    }

    protected virtual bool Show(string address) => true;
}

internal sealed class SystemLinks : Links
{
    protected override bool Show(string address)
    {
        if (SDL_OpenURL(address))
        {
            return true;
        }

        Log.Warning($"[Links] Can't open '{address}': {SDL_GetError()}");
        return false;
    }
}
