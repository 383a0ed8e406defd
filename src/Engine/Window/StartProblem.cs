using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>Why the game can't start, for a player who sees no window of it.</summary>
public static unsafe class StartProblem
{
    public static void Tell(string problem)
    {
        Console.Error.WriteLine(problem);

        // Windows gives a console only to programs that are started from one.
        if (Console.OpenStandardError() == Stream.Null)
        {
            SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, "Quintle", problem, null);
        }
    }
}
