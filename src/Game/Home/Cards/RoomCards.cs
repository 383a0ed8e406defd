/*
 * Shows a card for each received invite, then for each current room that passes the filter in
 * Show. The cards are thrown away and built afresh on waking and at each refresh of the backend. A
 * click hands the room to the MatchController, which accepts an invite or rejoins a match.
 */
using Backend;
using MorlenMultiplayer.RoundBased;
using MorlenMultiplayer;

namespace Game.Home;

/// <summary>A plain card for each challenge and each match against a person, so that none is out of reach.</summary>
[Awaits(Feature.Friends, "goes, with its line in HomeViewLook, when MatchesTileHolder is there")]
internal sealed class RoomCards : SceneComponent
{
    /// <summary>
    /// Holds only the cards made here, so that a refresh destroys these and leaves alone whatever
    /// else stands in Cards.
    /// </summary>
    private readonly List<SceneObject> shown = [];

    public required SceneObject Cards { get; init; }

    protected override void Wake()
    {
        Show();
        QvBackend.getInstance()?.OnRefresh += WhileAlive(Show);
    }

    private static SceneObject Card(QvRoom room, MatchMood mood, string action, Action<QvRoom, StartLocation, StartState> open)
    {
        var opponent = LocalProfileManager.Instance.GetDisplayUserFromOpponentInRoom(room);
        var card = new MatchCard { Mood = mood, Action = { Key = action }, Name = { Content = opponent.DisplayName } };
        card.Portrait.Show(opponent);
        card.Clicked += () => open(room, StartLocation.HomeScreen, StartState.Continue);
        return new SceneObject("RoomMatch", Box.Sized(182, 190)) { card };
    }

    private void Show()
    {
        var (rooms, matches) = (QvBackend.getInstance(), MatchController.getInstance());
        shown.ForEach(card => card.Destroy());
        shown.Clear();
        foreach (var room in rooms?.GetAllReceivedInvites() ?? [])
        {
            shown.Add(Card(room, MatchMood.Challenge, "start_play", matches.AcceptRoomInvite));
        }

        foreach (var room in rooms?.GetAllCurrentRooms() ?? [])
        {
            // Rooms of an event, settled ones and declined ones get no card.
            if (room.GetClientParameter(RoomParameter.EventType) == null && !SettledRooms.Has(room) && room.GetStatus() != RoundStatus.Declined)
            {
                var isMyMove = room.GetStatus() == RoundStatus.NextRoundPlayable;
                // A finished match takes the mood of the player's move, but its action stays
                // "home_view", since there is no round left to play.
                var mood = isMyMove || room.IsFinished() ? MatchMood.YourMove : MatchMood.TheirMove;
                shown.Add(Card(room, mood, isMyMove ? "start_your_move" : "home_view", matches.RejoinRoom));
            }
        }

        Cards.Add(shown);
    }
}
