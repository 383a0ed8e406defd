using SDL;

namespace Engine;

internal static class Keyboard
{
    public static Key KeyOf(in SDL_KeyboardEvent key) => key.key switch
    {
        // Macs have no keys of their own for these.
        SDL_Keycode.SDLK_LEFT when (key.mod & SDL_Keymod.SDL_KMOD_GUI) != 0 => Key.Home,
        SDL_Keycode.SDLK_RIGHT when (key.mod & SDL_Keymod.SDL_KMOD_GUI) != 0 => Key.End,
        SDL_Keycode.SDLK_ESCAPE => Key.Escape,
        SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER => Key.Enter,
        SDL_Keycode.SDLK_TAB => Key.Tab,
        SDL_Keycode.SDLK_SPACE => Key.Space,
        SDL_Keycode.SDLK_BACKSPACE => Key.Backspace,
        SDL_Keycode.SDLK_DELETE => Key.Delete,
        SDL_Keycode.SDLK_LEFT => Key.Left,
        SDL_Keycode.SDLK_RIGHT => Key.Right,
        SDL_Keycode.SDLK_UP => Key.Up,
        SDL_Keycode.SDLK_DOWN => Key.Down,
        SDL_Keycode.SDLK_HOME => Key.Home,
        SDL_Keycode.SDLK_END => Key.End,
        SDL_Keycode.SDLK_PAGEUP => Key.PageUp,
        SDL_Keycode.SDLK_PAGEDOWN => Key.PageDown,
        SDL_Keycode.SDLK_A => Key.A,
        SDL_Keycode.SDLK_C => Key.C,
        SDL_Keycode.SDLK_V => Key.V,
        SDL_Keycode.SDLK_X => Key.X,
        SDL_Keycode.SDLK_Z => Key.Z,
        >= SDL_Keycode.SDLK_1 and <= SDL_Keycode.SDLK_7 => Key.Digit1 + (int)(key.key - SDL_Keycode.SDLK_1),
        SDL_Keycode.SDLK_F1 => Key.F1,
        SDL_Keycode.SDLK_F12 => Key.F12,
        _ => Key.Other,
    };

    /// <summary>What a letter key writes without an input method; null for all other keys, and while it is held.</summary>
    public static string? LetterOf(in SDL_KeyboardEvent pressed)
    {
        const SDL_Keymod commands = SDL_Keymod.SDL_KMOD_CTRL | SDL_Keymod.SDL_KMOD_ALT | SDL_Keymod.SDL_KMOD_GUI;
        var letter = (char)pressed.key;
        return !pressed.repeat && (pressed.mod & commands) == 0 && (uint)pressed.key == letter && char.IsLetter(letter) ? $"{letter}" : null;
    }

    public static KeyModifiers ModifiersOf(in SDL_KeyboardEvent pressed)
    {
        var modifiers = pressed.repeat ? KeyModifiers.Held : KeyModifiers.None;
        if ((pressed.mod & SDL_Keymod.SDL_KMOD_SHIFT) != 0)
        {
            modifiers |= KeyModifiers.Shift;
        }

        // Command does on a Mac what Control does elsewhere. Control with Alt is how Windows tells of AltGr, which writes letters.
        if ((pressed.mod & (SDL_Keymod.SDL_KMOD_CTRL | SDL_Keymod.SDL_KMOD_GUI)) != 0 && (pressed.mod & SDL_Keymod.SDL_KMOD_ALT) == 0)
        {
            modifiers |= KeyModifiers.Control;
        }

        return modifiers;
    }
}
