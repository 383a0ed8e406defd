/*
 * Checks how SDL key codes and held modifiers become the engine's Key and KeyModifiers.
 */
using SDL;
using static SDL.SDL_Keycode;
using static SDL.SDL_Keymod;

namespace Engine.Tests.Windows;

public class KeyboardTests
{
    /// <summary>
    /// Control together with the right Alt counts as no modifier. The GUI key counts as Control,
    /// and with the left arrow it also turns the key into Home.
    /// </summary>
    [Theory]
    [InlineData(SDLK_A, SDL_KMOD_LCTRL, Key.A, KeyModifiers.Control)]
    [InlineData(SDLK_A, SDL_KMOD_LCTRL | SDL_KMOD_RALT, Key.A, KeyModifiers.None)] // AltGr, as Windows tells of it.
    [InlineData(SDLK_V, SDL_KMOD_LGUI, Key.V, KeyModifiers.Control)]
    [InlineData(SDLK_LEFT, SDL_KMOD_LCTRL, Key.Left, KeyModifiers.Control)]
    [InlineData(SDLK_LEFT, SDL_KMOD_LGUI, Key.Home, KeyModifiers.Control)]
    public void Keys_mean_on_each_system_what_its_players_expect(SDL_Keycode code, SDL_Keymod held, Key key, KeyModifiers modifiers)
    {
        var pressed = new SDL_KeyboardEvent { key = code, mod = held };
        Assert.Equal((key, modifiers), (Keyboard.KeyOf(pressed), Keyboard.ModifiersOf(pressed)));
    }
}
