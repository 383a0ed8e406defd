/*
 * Settles the ratings of two players after a duel by the Elo formula. Settle reads both old
 * ratings, compares the results, writes the new ratings and announces them in the room. It has to
 * run once for each duel: a second run would start from the changed ratings and move them again.
 */
using System.Globalization;
using MorlenConnector;
using MorlenMultiplayer;
using MorlenMultiplayer.RoundBased;
using Service.Players;
using Service.Store;

namespace Service.Rooms;

/// <summary>Moves rating from loser to winner: the more, the less the win was to be expected.</summary>
public static class DuelRatings
{
    private const string Owner = "user";
    private const double MostAtStake = 32;

    /// <summary>Who is this far ahead is expected to win ten times as often.</summary>
    private const double Class = 400;

    /// <summary>For a duel that has just ended.</summary>
    public static void Settle(Tables tables, Room room, string template)
    {
        // Needs two present players, which leaves out recorded and absent opponents. Nothing moves
        // either if neither side is still active, or if one of the players is no longer stored.
        if (room.Seats is not [{ Standing: Standing.Present } one, { Standing: Standing.Present } other]
            || room.Seats.TrueForAll(seat => !DuelRules.IsActive(room.History, seat.PlayerId))
            || room.Seats.Exists(seat => tables.Players.Find(seat.PlayerId) == null))
        {
            return;
        }

        var language = room.Parameter(RoomParameter.Language)!;
        var (first, second) = (Before(one), Before(other));
        // Tuples compare their first part first, so whoever stayed beats whoever didn't, even with
        // 50 points against 300. The sign -1, 0 or 1 becomes 0 for a loss, 0.5 for a draw and 1
        // for a win.
        var outcome = (Math.Sign(Result(one).CompareTo(Result(other))) + 1) / 2.0;
        // Between equals a win brings 32 * (1 - 0.5) = 16. Who is 400 behind is expected to get
        // 1/11, so winning brings about 29, while the favourite would have gained about 3.
        var gain = MostAtStake * (outcome - (1 / (1 + Math.Pow(10, (second.ratingBefore - first.ratingBefore) / Class))));
        first.ratingAfter = first.ratingBefore + gain;
        second.ratingAfter = second.ratingBefore - gain;

        List<RankingUpdate> updates = [first, second];
        updates.ForEach(update => tables.Ratings.Write(Owner, update.ownerId!, template, language, update.ratingAfter));
        room.Announce(CommandName.RankingUpdates, new RankingUpdatePayload(updates));

        (bool Stayed, double Total) Result(Seat seat) => (DuelRules.IsActive(room.History, seat.PlayerId), Total(room, seat.PlayerId));

        // Has to be called before the ratings are written, as it reads the stored one; a player
        // without any begins at Ratings.Start.
        RankingUpdate Before(Seat seat)
        {
            var id = seat.PlayerId.ToString(CultureInfo.InvariantCulture);
            return new RankingUpdate
            {
                applicationId = People.ApplicationId,
                ownerId = id,
                ownerType = Owner,
                rankingNamespace = language,
                templateName = template,
                ratingBefore = tables.Ratings.Read(Owner, id, template, language) ?? Ratings.Start,
            };
        }
    }

    /// <summary>
    /// Sums the scores in the generic payloads, which Moves has checked against the rounds
    /// themselves. Without rounds it is 0. Recordings uses it as the quality of a match.
    /// </summary>
    public static double Total(Room room, long playerId) => room.History
        .By(playerId, CommandName.SubmitRound)
        .Sum(round => round.GenericPayload.GetPayload<SubmitRoundDictionaryPayload>().Score);
}
