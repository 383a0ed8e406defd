using System.Runtime.InteropServices;
using Base;
using Desktop;
using Engine;
using Game;
using Game.Social;
using MorlenConnector;

try
{
    Notice? clicked = null;
    if (args is [LeftNotices.ShowOption])
    {
        clicked = LeftNotices.Show();
        if (clicked == null)
        {
            return 0;
        }

        args = [];
    }

    var options = StartOptions.Read(args);
    using var claim = Claim(options);
    if (claim == null)
    {
        return 0;
    }

    WarmStart.Begin(options.GameFolder);
    using var game = new QuintleGame(dataFolder: options.GameFolder);
    using var window = GameWindow.Open(game.Stage, "Quintle", options.Size);

    if (options.GameFolder == App.UserFolder)
    {
        Notices.Current.OutliveGame();
    }

    if (clicked != null)
    {
        Notices.Current.Open(clicked);
    }

    // The sky is there while the rest is made ready.
    window.Turn();
    window.Stepping = () =>
    {
        game.BeforeStep();
        if (claim.WasCalled())
        {
            window.Raise();
            claim.TakeNotes().ForEach(IncomingLinks.Receive);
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

    // Whoever ends the program from outside gets the same farewell as the window's close button.
    var app = App.Current;
    using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, Quit);
    using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Quit);
    using var terminalClosed = PosixSignalRegistration.Create(PosixSignal.SIGHUP, Quit);

    game.Start();
    claim.TakeNotes().ForEach(IncomingLinks.Receive);
    window.Run();
    return 0;

    void Quit(PosixSignalContext signal)
    {
        signal.Cancel = true;
        app.QuitAsked = true;
    }
}
catch (StartException error)
{
    StartProblem.Tell(error.Message);
    return 2;
}
catch (NoDisplayException error)
{
    StartProblem.Tell(error.Message);
    return 1;
}
catch (Exception error) when (error.GetBaseException() is DllNotFoundException)
{
    StartProblem.Tell("The game can't draw here: a library of the system is missing. On Linux, install libfontconfig1.");
    return 1;
}

// Null when the game runs on this folder already; its window then comes forward, and it gets the link.
static FolderClaim? Claim(StartOptions options)
{
    try
    {
        if (options.Link is { } link)
        {
            // A link alone is for the game that runs, whichever service it plays on.
            var running = options.Secrets == null ? ServiceFolder.All(options.DataFolder).FirstOrDefault(FolderClaim.IsTaken) : null;
            if (running == null && options is { HasPlayer: false, LinkedService: { } elsewhere })
            {
                // Here it would only begin a new player's game, in which nobody knows the link.
                throw new StartException(
                    $"This link belongs to the game at {elsewhere}. Add it to the command that starts your game there; "
                    + "the README says under 'Play with a friend' what that is.");
            }

            FolderClaim.LeaveNote(running ?? options.GameFolder, link);
            if (running != null)
            {
                FolderClaim.CallOwner(running);
                return null;
            }
        }

        // Without its key nothing else can be kept.
        var claim = FolderClaim.TakeOrCallOwner(options.GameFolder);
        if (claim != null)
        {
            DiskKey.Of(options.GameFolder);
        }

        return claim;
    }
    catch (Exception error) when (error is IOException or UnauthorizedAccessException)
    {
        throw new StartException($"The game can't keep its data there: {error.Message}");
    }
}
