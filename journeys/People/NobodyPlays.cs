/*
 * Leaves Robin at home twice with a word already played, once for a challenge that Kim declines
 * and once for a random match that nobody joins. GoHome and PutAway are shared by both cases: the
 * first brings Robin to where the card is, the second reads the card, dismisses it and makes sure
 * that it is gone for good.
 */
using Global;

namespace Journeys;

/// <summary>At home, Robin reads that Kim has refused, and that nobody has come to a random match.</summary>
public sealed class NobodyPlays : Journey
{
    public override void Play(Table table)
    {
        var (robin, kim) = (Duellist.Join(table, "Robin"), Duellist.Join(table, "Kim"));
        robin.Challenge(kim.Id);
        robin.PlayRound();
        GoHome();
        kim.AwaitInvite();
        kim.Player.Tap("ChallengeCard/Reject");
        kim.Player.Tap("Decline");
        PutAway("Not this time");

        robin.Matches.StartRandomAsyncMatch(StartLocation.CreateGameSlide, StartState.Random);
        robin.AwaitTurn();
        robin.PlayRound();
        GoHome();
        // Ten days without an opponent are enough for the search to end.
        table.Skip(TimeSpan.FromDays(10));
        PutAway("Nobody came");

        void GoHome()
        {
            robin.Player.Tap("HomeButton");
            robin.Player.UntilScene(SceneNames.Home);
        }

        void PutAway(string words)
        {
            robin.Player.Until($"the card says '{words}'", () => robin.Player.Sees("RoomMatch") != null && robin.Player.Reads(words), 60);
            robin.Player.Tap("RoomMatch/Chip");
            robin.Player.Until("the card goes", () => robin.Player.Sees("RoomMatch") == null);
            // A card that was merely hidden would come back with the refreshed rooms, hence the
            // second look after the pause.
            robin.Rooms.Refresh();
            robin.Player.Wait(2);
            robin.Player.Expect("and stays away", robin.Player.Sees("RoomMatch") == null);
        }
    }
}
