/*
 * Keeps the mouse pointer and the system's text input in step with the stage. Follow compares what
 * the stage wants with what was last told to SDL, held in isBar, place and IsWriting, and calls
 * SDL only where they differ. While text is wanted, OpenBeside also moves the input area along
 * with the words.
 */
using System.Numerics;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>
/// What the system does for somebody who writes: its input method opens beside the words, and the mouse pointer is a
/// bar above them.
/// </summary>
internal sealed unsafe class WritingHelp : IDisposable
{
    private readonly Stage stage;
    private readonly SDL_Window* window;
    private readonly SDL_Cursor* bar = SDL_CreateSystemCursor(SDL_SystemCursor.SDL_SYSTEM_CURSOR_TEXT);
    private bool isBar;
    private SDL_Rect place;

    public WritingHelp(Stage stage, SDL_Window* window)
    {
        this.stage = stage;
        this.window = window;
    }

    public bool IsWriting { get; private set; }

    public void Follow(Screen screen)
    {
        if (isBar != stage.Input.IsOverText)
        {
            isBar = !isBar;
            SDL_SetCursor(isBar ? bar : SDL_GetDefaultCursor());
        }

        if (stage.Keys.WantsText)
        {
            // Needs a Holder whenever WantsText is true.
            OpenBeside(stage.Keys.Holder!.Box, screen);
        }
        else if (IsWriting)
        {
            IsWriting = false;
            SDL_StopTextInput(window);
        }
    }

    public void Dispose() => SDL_DestroyCursor(bar);

    private void OpenBeside(Box words, Screen screen)
    {
        var density = SDL_GetWindowPixelDensity(window);
        var (min, max) = words.CanvasBounds();
        // The canvas counts upwards and the window downwards, so the top left corner takes max.Y.
        // Dividing turns pixels into SDL's window units: at a density of 2, pixel 300 becomes 150.
        var start = screen.ToWindow(new Vector2(min.X, max.Y)) / density;
        var end = screen.ToWindow(new Vector2(max.X, min.Y)) / density;
        var next = new SDL_Rect { x = (int)start.X, y = (int)start.Y, w = (int)(end.X - start.X), h = (int)(end.Y - start.Y) };
        if ((next.x, next.y, next.w, next.h) != (place.x, place.y, place.w, place.h))
        {
            place = next;
            SDL_SetTextInputArea(window, &next, 0);
        }

        // The area is set before input starts, so the input method opens in the right place.
        if (!IsWriting)
        {
            IsWriting = true;
            SDL_StartTextInput(window);
        }
    }
}
