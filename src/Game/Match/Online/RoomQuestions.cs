using Backend;
using MorlenMultiplayer;
using MorlenMultiplayer.RoundBased;

namespace Global;

/// <summary>What the match asks of its room. These answer for every room, also one without an opponent.</summary>
public static class RoomQuestions
{
    /// <summary>A person or a person's recording; null against the bot and while nobody has come.</summary>
    public static RoomParticipant? OtherPlayer(this QvRoom room) => room.HasOpponent() ? room.GetOpponent() : null;

    /// <summary>The person who plays this very match.</summary>
    public static RoomParticipant? LiveOpponent(this QvRoom room) => room.IsRecordedGame() ? null : room.OtherPlayer();

    /// <summary>Somebody plays it now, or will; not a recording, nor the game's own bot.</summary>
    public static bool IsBetweenPeople(this QvRoom room) => !room.IsRecordedGame() && !room.IsClientBotRoom();

    public static PlayerStatus? TheirStatus(this QvRoom room) => room.OtherPlayer() == null ? null : room.GetOpponentPlayerStatus();

    public static bool IsFinished(this QvRoom room) => room.GetStatus() == RoundStatus.Finished;

    public static List<RoundData> MyRounds(this QvRoom room) => room.GetMyRounds().ConvertAll(AsReported);

    public static List<RoundData> TheirRounds(this QvRoom room) =>
        room.OtherPlayer() == null ? [] : room.GetOpponentRounds().ConvertAll(AsReported);

    public static bool IsJustForYou(this QvRoom room) =>
        room.GetClientParameter(RoomParameter.ChallengeType) == nameof(StartState.JustForYou);

    private static RoundData AsReported(Round<QvRound> round) => RoundData.Of(round.RoundPayload);
}
