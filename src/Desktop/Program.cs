using Desktop;
using Engine;
using Game;

try
{
    var options = StartOptions.Read(args);
    using var claim = FolderClaim.Take(options.DataFolder);
    if (claim == null)
    {
        FolderClaim.CallOwner(options.DataFolder);
        return 0;
    }

    using var game = new QuintleGame(dataFolder: options.DataFolder);
    using var window = GameWindow.Open(game.Stage, "Quintle", options.Size);
    window.Ground = game.DrawSides;
    window.Stepping = () =>
    {
        game.BeforeStep();
        if (claim.WasCalled())
        {
            window.Raise();
        }
    };

    if (options is { Service: { } address, Secrets: { } secrets })
    {
        game.Connect(address, secrets);
    }
    else
    {
        game.Connect();
    }

    game.Start();
    window.Run();
    return 0;
}
catch (StartException error)
{
    Console.Error.WriteLine(error.Message);
    return 2;
}
catch (NoDisplayException error)
{
    Console.Error.WriteLine(error.Message);
    return 1;
}
