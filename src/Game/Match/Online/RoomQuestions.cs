using Backend;
using MorlenMultiplayer;
using MorlenMultiplayer.RoundBased;

namespace Global;

/// <summary>What the match asks of its room. These answer for every room, also one without an opponent.</summary>
public static class RoomQuestions
{
    /// <summary>A person or a person's recording. Null against the bot, while nobody has come, and when their account is gone.</summary>
    public static RoomParticipant? OtherPlayer(this QvRoom room) =>
        room.HasOtherSide() && room.GetOpponent() is { HasAccount: true } person ? person : null;

    /// <summary>What another player has done is in the room, whoever they were.</summary>
    public static bool HasOtherSide(this QvRoom room) => room.HasOpponent() && !room.IsClientBotRoom();

    /// <summary>The person who plays this very match.</summary>
    public static RoomParticipant? LiveOpponent(this QvRoom room) => room.IsRecordedGame() ? null : room.OtherPlayer();

    /// <summary>Somebody plays it now, or will; not a recording, nor the game's own bot.</summary>
    public static bool IsBetweenPeople(this QvRoom room) => !room.IsRecordedGame() && !room.IsClientBotRoom();

    public static PlayerStatus? TheirStatus(this QvRoom room) => room.HasOtherSide() ? room.GetOpponentPlayerStatus() : null;

    /// <summary>Somebody is there who wins when the player gives up.</summary>
    public static bool CanBeLost(this QvRoom room) => room.IsClientBotRoom() || room.TheirStatus() is not (null or PlayerStatus.None);

    public static bool IsFinished(this QvRoom room) => room.GetStatus() == RoundStatus.Finished;

    public static List<RoundData> MyRounds(this QvRoom room) => room.GetMyRounds().ConvertAll(AsReported);

    public static List<RoundData> TheirRounds(this QvRoom room) =>
        room.HasOtherSide() ? room.GetOpponentRounds().ConvertAll(AsReported) : [];

    public static bool IsJustForYou(this QvRoom room) =>
        room.GetClientParameter(RoomParameter.ChallengeType) == nameof(StartState.JustForYou);

    private static RoundData AsReported(Round<QvRound> round) => RoundData.Of(round.RoundPayload);
}
