using Game.Widgets;

namespace Journeys;

/// <summary>A new player looks round the start screen and chooses a language.</summary>
public sealed class FirstSight : Journey
{
    public override void Play(Table table)
    {
        var robin = table.Join();
        robin.Until("the start screen", () => robin.Sees("Play") != null);
        robin.Wait(0.5f);
        robin.Picture("start");
        robin.Expect("the button speaks English", robin.Sees("Play")!.Get<Button>()!.Label == "Play");
        robin.Tap("Language");
        robin.Tap("Deutsch");
        robin.Expect("the button speaks German", robin.Sees("Play")!.Get<Button>()!.Label == "Spielen");
    }
}
