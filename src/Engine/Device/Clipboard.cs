using Base;
using static SDL.SDL3;

namespace Engine;

/// <summary>The text that people copy from one place to another. Without a window it stays inside the game.</summary>
public class Clipboard
{
    public static Clipboard Current => World.Current.Get<Clipboard>();

    public virtual string Text { get; set; } = "";
}

/// <summary>The clipboard that all programs share.</summary>
internal sealed class SystemClipboard : Clipboard
{
    public override string Text
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }
}
