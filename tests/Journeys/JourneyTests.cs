namespace Journeys.Tests;

public class JourneyTests
{
    public static TheoryData<string> Names => new(Journey.All.Select(journey => journey.Name));

    [Theory]
    [MemberData(nameof(Names))]
    public void A_player_can(string name)
    {
        var pictures = Path.Combine(AppContext.BaseDirectory, "pictures", name);
        using var table = new QuickTable { PictureFolder = pictures };
        Journey.All.First(journey => journey.Name == name).Play(table);
    }
}
