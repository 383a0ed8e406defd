/*
 * Runs the benchmark areas in alphabetical order, or the one named, and prints their lines as they
 * come. Exit code 2 means a wrong argument, 1 that some area found no display.
 */
using System.Reflection;
using Engine;

// Each class AREABench with a static Run is an area; without an argument all of them run.
var areas = Assembly.GetExecutingAssembly().GetTypes()
    .Where(type => type.Name.EndsWith("Bench", StringComparison.Ordinal) && type.GetMethod("Run") != null)
    .ToDictionary(type => type.Name[..^5].ToLowerInvariant());
// The match is case-sensitive: RoadBench answers to road only.
if (args.Length > 1 || (args.Length == 1 && !areas.ContainsKey(args[0])))
{
    Console.Error.WriteLine($"Usage: dotnet run --project tools/Bench -- [{string.Join('|', areas.Keys.Order())}]");
    return 2;
}

foreach (var area in args.Length == 1 ? args : [.. areas.Keys.Order()])
{
    try
    {
        // A delegate lets exceptions through as they are; MethodInfo.Invoke would wrap them, and
        // the catch below would miss a NoDisplayException thrown before the first line.
        foreach (var line in areas[area].GetMethod("Run")!.CreateDelegate<Func<IEnumerable<string>>>()())
        {
            Console.WriteLine(line);
        }
    }
    catch (NoDisplayException error)
    {
        // Only this area is given up; the loop goes on with the next.
        Console.Error.WriteLine(error.Message);
        Environment.ExitCode = 1;
    }
}

return Environment.ExitCode;
