/*
 * Chooses the size a window opens with, keeps its title reachable, and stores its size for the
 * next start. Usual reads the two preferences that Remember writes, and falls back on a share of
 * the primary display when they hold nothing usable. BringTitleOntoScreen and Remember work on a
 * window that already exists.
 */
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>How large the window is when it opens: as it was left, else as large as looks well on the screen.</summary>
internal static unsafe class WindowSize
{
    public const int LeastWidth = 270;
    public const int LeastHeight = 480;

    private const string WidthKey = "WindowWidth";
    private const string HeightKey = "WindowHeight";

    public static (int Width, int Height) Usual()
    {
        SDL_Rect room;
        var display = SDL_GetPrimaryDisplay();
        if (!SDL_GetDisplayUsableBounds(display, &room))
        {
            // Stands in when SDL can't tell the display's bounds; the fallback height then begins
            // from 1000 * 0.9 = 900.
            room = new SDL_Rect { w = 800, h = 1000 };
        }

        var (width, height) = (Preferences.Current.Get(WidthKey, 0), Preferences.Current.Get(HeightKey, 0));
        // A size never stored reads as 0 and fails here, as does one with either side too small.
        if (width >= LeastWidth && height >= LeastHeight)
        {
            return (Math.Min(width, room.w), Math.Min(height, room.h));
        }

        var tallest = Stage.Height * Math.Max(1, SDL_GetDisplayContentScale(display));
        // A room 500 high gives 450, which is raised to 480.
        var usual = Math.Clamp(room.h * 0.9f, LeastHeight, tallest);
        return ((int)(usual * Stage.Width / Stage.Height), (int)usual);
    }

    /// <summary>Without its title on the screen nobody could move it. Some systems place the frame by themselves.</summary>
    public static void BringTitleOntoScreen(SDL_Window* window)
    {
        int top, bottom, x, y, width, height;
        SDL_Rect room;
        // SDL's position leaves out the frame, so the title begins at y - top.
        if (SDL_GetWindowBordersSize(window, &top, null, &bottom, null)
            && SDL_GetDisplayUsableBounds(SDL_GetDisplayForWindow(window), &room)
            && SDL_GetWindowSize(window, &width, &height) && SDL_GetWindowPosition(window, &x, &y) && y - top < room.y)
        {
            SDL_SetWindowSize(window, width, Math.Min(height, room.h - top - bottom));
            SDL_SetWindowPosition(window, x, room.y + top);
        }
    }

    public static void Remember(SDL_Window* window)
    {
        // In these states the size isn't one to reopen with, so the stored one stays.
        const SDL_WindowFlags notItsOwn =
            SDL_WindowFlags.SDL_WINDOW_MAXIMIZED | SDL_WindowFlags.SDL_WINDOW_FULLSCREEN | SDL_WindowFlags.SDL_WINDOW_MINIMIZED;
        int width, height;
        if ((SDL_GetWindowFlags(window) & notItsOwn) != 0 || !SDL_GetWindowSize(window, &width, &height))
        {
            return;
        }

        var known = Preferences.Current;
        if (known.Get(WidthKey, 0) != width || known.Get(HeightKey, 0) != height)
        {
            known.Set(WidthKey, width);
            known.Set(HeightKey, height);
        }
    }
}
