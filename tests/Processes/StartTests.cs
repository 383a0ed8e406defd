/*
 * Starts the real game and service programs as child processes and judges them from outside, by
 * exit code, standard error and what they leave on disk. Each test works in a fresh temporary
 * folder that it hands over as --data and deletes in its last step, so the tests share no state on
 * disk. The game is kept from opening a window through its environment, which lets it come to an
 * end without a player. Where another game must already be running, the test itself holds that
 * game's folder claim.
 */
using System.Diagnostics;
using Engine;
using MorlenConnector;

namespace Processes.Tests;

public sealed class StartTests
{
    private static readonly string Game = Path.Combine(AppContext.BaseDirectory, OperatingSystem.IsWindows() ? "Quintle.exe" : "Quintle");

    /// <summary>
    /// Code 2 goes with refused arguments, code 1 with a start that fails later. The two cases with
    /// a wrong address also lack --secrets yet expect the complaint about the address, so the
    /// address has to be checked before the pairing. The last case adds no arguments and so gets as
    /// far as the window.
    /// </summary>
    [Theory]
    [InlineData(2, "Not understood: '--colour red'", "--colour", "red")]
    [InlineData(2, "Not understood: '--size 800'", "--size", "800")]
    [InlineData(2, "--service and --secrets belong together", "--service", "http://127.0.0.1:5/api/")]
    [InlineData(2, "must end with '/api/'", "--service", "http://127.0.0.1:5")]
    [InlineData(2, "by 'https://' only", "--service", "http://192.0.2.1:5/api/")]
    [InlineData(2, "nowhere.json", "--secrets", "nowhere.json")]
    [InlineData(2, "belongs to the game at 192.0.2.1:7350", "https://192.0.2.1:7350/api/l/ABC")]
    [InlineData(1, "No window can be opened here")]
    public async Task A_game_that_can_not_start_says_why_in_one_line(int code, string reason, params string[] arguments)
    {
        var folder = Directory.CreateTempSubdirectory("start-").FullName;
        var start = new ProcessStartInfo(Game, ["--data", folder, .. arguments]) { RedirectStandardError = true };
        start.Environment["SDL_VIDEO_DRIVER"] = "none";
        using var game = Process.Start(start)!;
        // Read to the end before waiting: a child that has filled the pipe blocks until somebody
        // reads it, and the wait would not end.
        var said = await game.StandardError.ReadToEndAsync();
        await game.WaitForExitAsync();
        Assert.Equal(code, game.ExitCode);
        Assert.Contains(reason, Assert.Single(said.Split('\n', StringSplitOptions.RemoveEmptyEntries)));
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public async Task A_game_keeps_its_data_for_another_service_apart()
    {
        var folder = Directory.CreateTempSubdirectory("start-").FullName;
        var secretsPath = Path.Combine(folder, "secrets.json");
        var secrets = WireSecrets.LoadOrCreate(secretsPath);
        var start = new ProcessStartInfo(Game, ["--data", folder, "--service", "https://192.0.2.1/api/", "--secrets", secretsPath])
        {
            RedirectStandardError = true,
            Environment = { ["SDL_VIDEO_DRIVER"] = "none" },
        };
        using var game = Process.Start(start)!;
        await game.WaitForExitAsync();
        Assert.True(Directory.Exists(ServiceFolder.Of(folder, secrets)));
        // GetFiles does not look into subfolders, so this shows that the game put no file of its
        // own beside the secrets.
        Assert.Equal([secretsPath], Directory.GetFiles(folder));
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public async Task A_link_alone_reaches_the_game_that_plays_on_another_service()
    {
        var folder = Directory.CreateTempSubdirectory("start-").FullName;
        var secrets = WireSecrets.LoadOrCreate(Path.Combine(folder, "secrets.json"));
        // Holding the claim makes the test the running game. The new process gets neither
        // --service nor --secrets and has to find the claim from the link and the data folder. The
        // block ends before the folder is deleted, so the claim is released first.
        using (var running = FolderClaim.Take(ServiceFolder.Of(folder, secrets))!)
        {
            var start = new ProcessStartInfo(Game, ["--data", folder, "https://192.0.2.1/api/l/ABC"]) { Environment = { ["SDL_VIDEO_DRIVER"] = "none" } };
            using var game = Process.Start(start)!;
            await game.WaitForExitAsync();
            Assert.Equal(0, game.ExitCode);
            Assert.True(running.WasCalled());
            Assert.Equal(["https://192.0.2.1/api/l/ABC"], running.TakeNotes());
        }

        Directory.Delete(folder, recursive: true);
    }

    [Theory]
    [InlineData("secrets.json", "must hold sharedKey")]
    [InlineData("service.db", "not a database")]
    [InlineData("service.lock/", "denied")]
    public async Task A_service_that_can_not_use_its_folder_says_why_in_one_line(string spoilt, string reason)
    {
        var folder = Directory.CreateTempSubdirectory("start-").FullName;
        // A trailing slash asks for a directory where the service wants a file; otherwise the file
        // gets text that is neither JSON nor a database.
        if (spoilt.EndsWith('/'))
        {
            Directory.CreateDirectory(Path.Combine(folder, spoilt));
        }
        else
        {
            File.WriteAllText(Path.Combine(folder, spoilt), new string('?', 5000));
        }

        using var service = Process.Start(new ProcessStartInfo(LocalService.ProgramPath, ["--data", folder]) { RedirectStandardError = true })!;
        var said = await service.StandardError.ReadToEndAsync();
        Assert.Contains(reason, Assert.Single(said.Split('\n', StringSplitOptions.RemoveEmptyEntries)));
        Directory.Delete(folder, recursive: true);
    }
}
