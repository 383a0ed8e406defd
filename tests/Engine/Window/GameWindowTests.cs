/*
 * Checks which OpenGL versions are refused as too old, and that a window steps the game from
 * within an SDL event.
 */
using SDL;
using static SDL.SDL3;

namespace Engine.Tests.Windows;

public class GameWindowTests
{
    [Theory]
    [InlineData("2.1 INTEL-18.8.16", true)]
    [InlineData("1.1.0", true)]
    [InlineData("4.1 Metal - 88", false)]
    [InlineData("OpenGL ES 3.2 Mesa 25.0.7", false)]
    public void Only_an_OpenGL_that_can_draw_every_shape_is_used(string version, bool isOld) =>
        Assert.Equal(isOld, Painting.IsOld(version));

    [Fact]
    public unsafe void The_game_goes_on_while_the_player_holds_the_edge_of_the_window()
    {
        using var game = new TestStage();
        // Lets the test run without a display. SDL reads the hint when video starts, so it must be
        // set before the window opens.
        SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "dummy");
        using var window = GameWindow.Open(game.Stage, "Held", (300, 500));
        var steps = 0;
        window.Stepping = () => steps++;

        using var windows = SDL_GetWindows();

        // What SDL says from within Windows' own loop, which keeps the game's.
        var isDue = new SDL_Event { window = { type = SDL_EventType.SDL_EVENT_WINDOW_EXPOSED, windowID = SDL_GetWindowID(windows![0]), data1 = 1 } };
        // SDL calls event watchers during the push itself, so the step is counted although nobody
        // polls for events.
        SDL_PushEvent(&isDue);
        Assert.Equal(1, steps);
    }
}
