using Engine;
using Global;

namespace Journeys;

/// <summary>
/// Robin goes over to the laptop in the middle of a match, twice. The one against the bot waits on the screen; the day's challenge
/// is done by then, and doesn't count again.
/// </summary>
public sealed class LeftInAMatch : Journey
{
    public override void Play(Table table)
    {
        var desktop = table.Join(prepared: new() { Level = 5 });
        var laptop = desktop.OpenElsewhere();
        desktop.ComeBack();
        new Hand(desktop.AtHome()).PlayBot();
        new Hand(desktop).AwaitTurn();
        laptop.ComeBack();
        laptop.Wait(2);
        desktop.ComeBack();
        desktop.Wait(2);
        desktop.PlayToTheEnd();
        desktop.AtHome();

        Begin(desktop);
        laptop.ComeBack();
        Begin(laptop.AtHome());
        laptop.PlayToTheEnd();
        laptop.Wait(2);
        desktop.ComeBack();
        desktop.AtHome();
        desktop.Expect("the challenge is done", DailyChallengeController.GetInstance().HasCompletedToday());

        static void Begin(Player robin)
        {
            MatchController.getInstance().StartDailyChallenge(StartLocation.HomeScreen);
            new Hand(robin).AwaitTurn();
        }
    }
}
