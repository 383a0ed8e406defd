/*
 * Draws the game before a scene has been asked for, and checks that text already on the home
 * screen is rewritten when the language changes.
 */
using Engine;
using Global;
using SkiaSharp;

namespace Game.Tests;

public sealed class OpeningTests
{
    [Fact]
    public void The_window_shows_sky_before_the_first_scene()
    {
        using var game = new QuintleGame();
        using var picture = new SKBitmap(54, 96);
        using var canvas = new SKCanvas(picture);
        new Engine.Screen(picture.Width, picture.Height).Draw(canvas, game.Stage);
        Assert.True(picture.GetPixel(27, 48).Blue > 200);
    }

    [Fact]
    public void The_home_screen_follows_a_change_of_language()
    {
        using var game = new TestGame(prepared: new() { Coins = 1850 });
        game.GoTo("Default");
        GameShell.getInstance().ToggleLanguage(LocaleUtil.LOCALE.de);
        var words = game.Stage.Root.FindAll<Text>().Select(text => text.Content).ToList();
        // German groups thousands with a full stop, so 1850 coins must now read 1.850: numbers
        // have to be redrawn as well as words.
        Assert.Contains("1.850", words);
        Assert.Contains("Neue Partie", words);
    }
}
