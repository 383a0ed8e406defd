/*
 * Plays the one journey named on the command line in real windows. The exit code is 0 when it
 * reaches its end, 1 when it fails or finds no display, and 2 when the name is missing or unknown.
 */
using Engine;
using Journeys;
using Play;

if (args is not [var name])
{
    Console.Error.WriteLine("Usage: dotnet run --project tools/Play -- JOURNEY");
    Console.Error.WriteLine("Journeys: " + string.Join(", ", Journey.All.Select(journey => journey.Name)));
    return 2;
}

if (Journey.All.FirstOrDefault(journey => journey.Name == name) is not { } journey)
{
    Console.Error.WriteLine($"There is no journey '{name}'.");
    return 2;
}

try
{
    using var table = new WindowTable { PictureFolder = "pictures", TakesPictures = true };
    journey.Play(table);
    Console.WriteLine($"{name} was played to its end.");
    return 0;
}
catch (Exception error) when (error is JourneyException or NoDisplayException)
{
    Console.Error.WriteLine(error.Message);
    return 1;
}
