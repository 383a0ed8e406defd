/*
 * Draws received challenges first, then matches, with the room id as key, and ends with Finish.
 * The daily challenge card lives in the same container but outside of the keyed cards, so this
 * holder makes, updates and removes it itself. Besides rooms and friends, a new daily challenge
 * date causes a redraw.
 */
using Backend;
using Game.Home;
using Game.Social;
using MorlenMultiplayer;
using MorlenMultiplayer.RoundBased;

namespace Global;

/// <summary>The challenges that the player has got, and their matches until the result is seen.</summary>
public sealed class MatchesTileHolder : BaseTileHolder
{
    private DailyChallengeItem? dailyChallenge;

    /// <summary>For a list that is shown inside of a match.</summary>
    public bool HideCurrentlyActiveMatch { get; init; }

    public bool ShowDailyChallengeMatchCard { get; init; }

    /// <summary>The player has read that nobody plays in it.</summary>
    public void PutAway(QvRoom room)
    {
        // Closing comes before the drawing, in which HasCard judges the room afresh.
        BookedMatches.Close(room);
        Draw();
    }

    protected override void Listen(Action redraw)
    {
        base.Listen(redraw);
        DailyChallengeController.GetInstance().DailyChallengeDateUpdated += redraw;
    }

    protected override void Draw() => DrawFromMatchList();

    private void DrawFromMatchList()
    {
        HashSet<string> keys = [];
        // The filter also collects the keys: a room that comes twice gets one card, and one drawn
        // here as a challenge is not drawn again as a match below.
        foreach (var invite in Duels.ShownInvites.OrderBy(room => room.GetStatus()).Where(room => keys.Add(room.Id)))
        {
            var challenger = People.GetDisplayUserFromOpponentInRoom(invite);
            SaveDataManager.Instance.CheckValidateUserVersusEntry(challenger);
            KeepChallengeTile(invite.Id, challenger, invite);
        }

        foreach (var room in Duels.Rooms.Concat(Duels.Unjoined).OrderBy(room => room.GetStatus()).Where(room => HasCard(room) && keys.Add(room.Id)))
        {
            KeepActiveGameTile(room.Id, People.GetDisplayUserFromOpponentInRoom(room), room);
        }

        // Before Finish, so that a newly made card is already in the container when it is sorted.
        DrawDailyChallenge();
        Finish(keys);
    }

    /// <summary>
    /// Rules out the match being played, if so wished, and rooms with an event type. A booked match
    /// keeps its card only while its report holds an unseen result.
    /// </summary>
    private bool HasCard(QvRoom room) =>
        !(HideCurrentlyActiveMatch && room.Id == MatchController.getInstance().GetCurrentRoom()?.Id)
        && room.GetClientParameter(RoomParameter.EventType) == null
        && (!BookedMatches.Has(room) || GameModel.getInstance().activeMatchReports.GetValueOrDefault(room.Id)?.UnseenResult != null);

    private void DrawDailyChallenge()
    {
        if (GameModel.getInstance().HomeViewLayout is { IsVerticalMatchList: true, DailyChallengeInMatchList: true }
            && ShowDailyChallengeMatchCard
            && DailyChallengeController.IsUnlocked())
        {
            // Made on the first drawing that wants it and reused afterwards; clearing the field on
            // removal lets it be made again.
            if (dailyChallenge == null)
            {
                var card = DailyChallengeLook.Make();
                Container.Add(card);
                dailyChallenge = card.Get<DailyChallengeItem>()!;
            }

            dailyChallenge.UpdateDisplay();
        }
        else if (dailyChallenge != null)
        {
            CardFlow.Remove(dailyChallenge.Object);
            dailyChallenge = null;
        }
    }
}
