/*
 * Command line entry for taking pictures of the game. It either lists the names, draws many
 * samples into a folder, or shows one, carries out the deeds given and saves what is then on
 * screen. Exit code 0 means no fault, 1 a fault in a picture or a failure, and 2 wrong usage.
 */
using Base;
using Journeys;
using Look;
using Samples;

if (args is ["--list"])
{
    Console.WriteLine(string.Join('\n', Viewer.Names));
    return 0;
}

if (args is not [var name, var output, ..])
{
    Console.Error.WriteLine("Usage: dotnet run --project tools/Look -- NAME OUT.png [--after SECONDS] [--size WxH] [--language CODE]");
    Console.Error.WriteLine("           [--tap NAME | --scroll UNITS | --type TEXT]...");
    Console.Error.WriteLine("       dotnet run --project tools/Look -- {--sheets | --each} DIR [--language CODE] [--size WxH] [NAME-PREFIX]...");
    Console.Error.WriteLine("       dotnet run --project tools/Look -- --list");
    return 2;
}

try
{
    if (name is "--sheets" or "--each")
    {
        var prefixesFrom = 2;
        // Options come in pairs of name and value; the first argument in a name's place without
        // "--" begins the prefixes.
        while (prefixesFrom < args.Length && args[prefixesFrom].StartsWith("--", StringComparison.Ordinal))
        {
            prefixesFrom += 2;
        }

        // A last option without its value pushes prefixesFrom past the end. Capping it lets Read
        // report the fault instead of the range throwing.
        var drawing = ViewOptions.Read(args[2..Math.Min(prefixesFrom, args.Length)]);
        var names = SamplePictures.NamesWith([.. args.Skip(prefixesFrom)]);
        Directory.CreateDirectory(output);
        var isWhole = name == "--each" ? SamplePictures.Write(output, drawing, names) : ContactSheets.Write(output, drawing, names);
        return isWhole ? 0 : 1;
    }

    var options = ViewOptions.Read(args[2..]);
    // Errors are looked up in the log at the end instead, after the picture has been saved.
    using var table = new QuickTable { FailsOnErrors = false };
    var screen = new Engine.Screen(options.Width, options.Height);
    var player = Viewer.Show(table, name, options.Language, options.After, screen);
    foreach (var deed in options.Deeds)
    {
        deed(player);
        // Gives each deed time to show its effect before the next one or the picture.
        player.Wait(options.After ?? 1);
    }

    using var image = Viewer.Draw(player, screen);
    SamplePictures.Save(image, output);
    foreach (var text in Viewer.CutTexts(player))
    {
        Log.Error("Cut: " + text);
    }

    return player.Game.World.Get<Log>().Errors.Any() ? 1 : 0;
}
catch (Exception error) when (error is FormatException or IOException or UnauthorizedAccessException or JourneyException)
{
    // Only foreseen failures end in a plain message; any other exception passes through with its
    // stack trace.
    Console.Error.WriteLine(error.Message);
    return 1;
}
