using Engine;
using Game;

using var game = new QuintleGame();
try
{
    using var window = GameWindow.Open(game.Stage, "Quintle");
    window.Stepping = game.BeforeStep;
    window.Ground = game.DrawSides;
    game.Start();
    window.Run();
}
catch (NoDisplayException error)
{
    Console.Error.WriteLine(error.Message);
    return 1;
}

return 0;
