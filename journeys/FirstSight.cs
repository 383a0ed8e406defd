using Game.Widgets;
using Global;

namespace Journeys;

/// <summary>A new player looks round the home screen, which follows a change of language.</summary>
public sealed class FirstSight : Journey
{
    public override void Play(Table table)
    {
        var robin = table.Join();
        robin.Until("the home screen with its banners", () => robin.Sees("QuickStartBanner") != null);
        robin.Wait(0.5f);
        robin.Picture("start");
        robin.Expect("the button speaks English", robin.Sees("Play")!.Get<Button>()!.Label == "New game");
        Controller.getInstance().ToggleLanguage(LocaleUtil.LOCALE.de);
        robin.Expect("the button speaks German", robin.Sees("Play")!.Get<Button>()!.Label == "Neue Partie");
    }
}
