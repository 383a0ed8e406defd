using Backend;
using MorlenMultiplayer;
using MorlenMultiplayer.RoundBased;

namespace Global;

/// <summary>What is going on between the player and other people.</summary>
internal static class Duels
{
    /// <summary>Two rows of cards.</summary>
    public const int StrangersAtOnce = 6;

    public static List<QvRoom> Rooms => QvBackend.getInstance()?.GetAllCurrentRooms() ?? [];

    /// <summary>The player's random matches that nobody has joined in time.</summary>
    public static List<QvRoom> Unjoined => QvBackend.getInstance()?.GetAllUnjoinedRooms() ?? [];

    public static List<QvRoom> Invites => QvBackend.getInstance()?.GetAllReceivedInvites() ?? [];

    /// <summary>
    /// Anybody can send any number of challenges, so strangers' wait their turn: else the matches with friends would lie
    /// below them.
    /// </summary>
    public static List<QvRoom> ShownInvites
    {
        get
        {
            var strangers = 0;
            return Invites.FindAll(invite => IsKnown(invite.GetOpponent()?.UserId ?? 0) || ++strangers <= StrangersAtOnce);
        }
    }

    public static bool IsRunning(this QvRoom room) => room.GetStatus() is not (RoundStatus.Finished or RoundStatus.Declined);

    /// <summary>Somebody may still come.</summary>
    public static bool IsUnmatched(this QvRoom room) => !room.IsClientBotRoom() && !room.HasOpponent();

    /// <summary>The first of these rooms with each person.</summary>
    public static Dictionary<long, QvRoom> ByOpponent(this IEnumerable<QvRoom> rooms) => rooms
        .Where(room => !room.IsClientBotRoom() && room.HasOpponent())
        .DistinctBy(room => room.GetOpponent()!.UserId)
        .ToDictionary(room => room.GetOpponent()!.UserId);

    public static QvRoom? MatchWith(long userId) => Rooms.Where(IsRunning).ByOpponent().GetValueOrDefault(userId);

    public static QvRoom? ChallengeFrom(long userId) => Invites.ByOpponent().GetValueOrDefault(userId);

    public static bool IsInOwnLanguage(this QvRoom room) => RoomReports.LanguageOf(room) == UserStateUtil.WordLanguage;

    private static bool IsKnown(long userId) =>
        FriendsListController.Instance.FriendUserIds.Contains(userId) || SaveDataManager.Instance.UserVersusInfos.ContainsKey(userId);

    public static void Challenge(long userId, StartLocation from, StartState state, JustForYouItem? suggestion = null) =>
        MatchController.getInstance().SendChallenge(new UserIdParticipant(userId), from, state, suggestion: suggestion);

    /// <summary>With a connection, and after the advert that may be due.</summary>
    public static void Begin(Action start, InterstitialGameType game = InterstitialGameType.Classic)
    {
        if (ConnectionManager.HasConnectionElsePopup())
        {
            BeforeMatch.Advertise(game, _ => start());
        }
    }
}
