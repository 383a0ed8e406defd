namespace Journeys;

/// <summary>Somebody who has chosen no name is called a guest in the language of the day, not of the first start.</summary>
public sealed class GuestAbroad : Journey
{
    public override void Play(Table table)
    {
        var guest = table.Join("Gäst");
        new Hand(guest).PlayWith("HASTENO");
        guest.Expect("the name is in English", guest.Reads("Guest") && !guest.Reads("Gäst"));
    }
}
