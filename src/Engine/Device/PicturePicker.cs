using Base;

namespace Engine;

/// <summary>Lets the player choose a picture from this machine. Without a window the choice is made beforehand.</summary>
public class PicturePicker
{
    public static PicturePicker Current => World.Current.Get<PicturePicker>();

    /// <summary>What the player will choose where there is no window; null for a change of mind.</summary>
    public string? NextChoice { get; set; }

    /// <summary>The path of the chosen file, or null when the player chose none. Rejected when no choice can be offered.</summary>
    public virtual Promise<string?> Choose() => Promise<string?>.Resolved(NextChoice);
}
