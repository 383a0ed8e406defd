using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>
/// Keeps the game moving while the player holds the window's edge or title. Windows and macOS don't return from that until
/// it is let go, and tell only watchers that a picture is due.
/// </summary>
internal sealed unsafe class HeldWindow : IDisposable
{
    private readonly SDL_Window* window;
    private readonly Action moveOn;
    private readonly nint self;

    public HeldWindow(SDL_Window* window, Action moveOn)
    {
        this.window = window;
        this.moveOn = moveOn;
        self = GCHandle.ToIntPtr(GCHandle.Alloc(this));
        SDL_AddEventWatch(&Hear, self);
    }

    public void Dispose()
    {
        SDL_RemoveEventWatch(&Hear, self);
        GCHandle.FromIntPtr(self).Free();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool Hear(nint self, SDL_Event* happened)
    {
        const int isHeld = 1;
        var watcher = (HeldWindow)GCHandle.FromIntPtr(self).Target!;
        if (happened->Type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED && happened->window.data1 == isHeld
            && SDL_GetWindowFromEvent(happened) == watcher.window)
        {
            watcher.moveOn();
        }

        return true;
    }
}
