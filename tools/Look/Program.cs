using Look;

if (args is ["--list"])
{
    Console.WriteLine(string.Join('\n', Viewer.Names()));
    return 0;
}

if (args is not [var name, var output, ..])
{
    Console.Error.WriteLine("Usage: dotnet run --project tools/Look -- NAME OUT.png [--after SECONDS] [--size WxH] [--language CODE] [--tap NAME]...");
    Console.Error.WriteLine("       dotnet run --project tools/Look -- --list");
    return 2;
}

try
{
    return Viewer.Draw(name, output, ViewOptions.Read(args[2..]));
}
catch (Exception error) when (error is FormatException or IOException or UnauthorizedAccessException)
{
    Console.Error.WriteLine(error.Message);
    return 1;
}
