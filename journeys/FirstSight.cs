namespace Journeys;

/// <summary>A new player starts the game and sees the start screen.</summary>
public sealed class FirstSight : Journey
{
    public override void Play(Table table)
    {
        var robin = table.Join();
        robin.Until("the start screen", () => robin.Sees("Default") != null);
        robin.Wait(0.5f);
        robin.Picture("start");
    }
}
