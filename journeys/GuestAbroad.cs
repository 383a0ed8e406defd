namespace Journeys;

/// <summary>Somebody who has chosen no name is called a guest in the language of the day, not of the first start.</summary>
public sealed class GuestAbroad : Journey
{
    public override void Play(Table table)
    {
        var guest = table.Join("Gäst");
        guest.Tap(TutorialTerms.TAG_AREA_HOME_PROFILE);
        guest.Tap(TutorialTerms.TAG_AREA_STATS_BUTTON);
        guest.Until("the own page has the name that friends look for", () => Engine.Find.First<Game.Statistics.PlayerHead>()?.Name.Content == "Gäst");
        guest.Press(Engine.Key.Escape);
        new Hand(guest).PlayWith("HASTENO");
        guest.Expect("the name is in English", guest.Reads("Guest") && !guest.Reads("Gäst"));
    }
}
