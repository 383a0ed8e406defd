/*
 * Checks who is brought together with whom, both by live matchmaking and by playing against
 * recordings of finished games. Random opens a room or joins one that waits, while Instant answers
 * at once with a recorded opponent or a bot room. Most checks change one search term at a time, so
 * a bot room shows that this term alone ruled the recording out.
 */
using Backend;
using Global;
using MorlenMultiplayer;
using MorlenMultiplayer.RoundBased;

namespace Multiplayer.Tests;

public sealed class MatchmakingTests : RoomsTest
{
    [Fact]
    public void StrangersOfOneLanguageMeetOnTheBoardOfWhoWaited()
    {
        // The seed of 1 and the 4 double letters mark this board, so it can be recognised when Ben
        // receives it.
        var waiting = Random(Anna, "en", seed: 1, new BoardRecipe { DoubleLetters = 4 });
        Assert.NotEqual(waiting.Id, Random(Anna, "en", seed: 2).Id);

        // Alone in the room is not the same as left alone.
        var predicted = Anna.Room(waiting.Id);
        predicted.PlayRound(Duellist.Word("CAT", 0, 5));
        Assert.Equal(RoundStatus.WaitingForOpponent, predicted.GetStatus());
        Assert.Equal(2, Anna.Refreshed().GetAllCurrentUnmatchedRooms().Count);

        Assert.False(Random(Cleo, "de", seed: 3).HasOpponent());
        // Of Anna's two waiting rooms Ben gets the older. Its seed and recipe hold, and his own
        // seed of 4 and empty recipe are dropped.
        var met = Random(Ben, "en", seed: 4, new BoardRecipe());
        Assert.Equal((waiting.Id, "1", 4), (met.Id, met.GetClientParameter("seed"), met.GetBoardRecipe()!.DoubleLetters));
        Assert.Equal(1, Ben.Play(met.Id, 3).GetCurrentRoundIndex());
    }

    [Fact]
    public void TheOnlyPlayerGetsTheBotAndBecomesARecordingForTheNext()
    {
        var first = Instant(Anna, "en", 100);
        Assert.True(first.IsClientBotRoom());
        Assert.Null(first.GetOpponent());
        PlayOut(first.Id, (Anna, 20));
        Assert.Equal(RoundStatus.Finished, Anna.Refreshed().GetRoom(first.Id)!.GetStatus());

        // Each search misses Anna's recording of quality 100 for one reason: it is her own, the
        // language differs, 151 is more than 50 away, the recipe differs, or it is for an event.
        Assert.True(Instant(Anna, "en", 100).IsClientBotRoom());
        Assert.True(Instant(Ben, "de", 100).IsClientBotRoom());
        Assert.True(Instant(Ben, "en", 151).IsClientBotRoom());
        Assert.True(Instant(Ben, "en", 100, new BoardRecipe { TripleLetters = 5 }).IsClientBotRoom());
        Assert.True(Ben.Do<QvRoom>(done => Ben.Duels.FindEventRecordedGame("en", 100, QVEventType.Journey, done)).IsClientBotRoom());

        // 150 is exactly 50 away and still matches. Ben gets Anna's five rounds and her seed, but
        // Anna herself gets no room from it.
        var recorded = Instant(Ben, "en", 150);
        Assert.Equal((Anna.Id, 5), (recorded.GetOpponent()!.UserId, recorded.GetOpponentRounds().Count));
        Assert.Equal(first.GetClientParameter("seed"), recorded.GetClientParameter("seed"));
        Assert.Null(Anna.Refreshed().GetRoom(recorded.Id));
        PlayOut(recorded.Id, (Ben, 21));
        Assert.Equal(RoundStatus.Finished, Ben.Refreshed().GetRoom(recorded.Id)!.GetStatus());

        // Both know these letters now.
        Assert.True(Instant(Ben, "en", 100).IsClientBotRoom());
        Assert.True(Instant(Anna, "en", 100).IsClientBotRoom());
    }

    [Fact]
    public void AMatchThatIsNotToBeRecordedIsNot()
    {
        var id = Instant(Anna, "en", 0).Id;
        for (var round = 0; round < 4; round++)
        {
            Anna.Play(id, 1);
        }

        var last = Anna.Refreshed().GetRoom(id)!;
        Anna.Do<QvRoom>(done => last.PlayRoundAndSubmitFinalGameQuality(Duellist.Word("CAT", 4, 1), 5, shouldSkipRecording: true, done));
        // Asks for exactly the quality of 5 submitted above, so only the skipped recording
        // explains the bot.
        Assert.True(Instant(Ben, "en", 5).IsClientBotRoom());
    }

    [Fact]
    public void ARecordingWithTwoWordsOnOneLineIsNobodysOpponent()
    {
        PlayOut(Instant(Anna, "en", 100).Id, (Anna, 20));
        Service.InStore($"update recordings set moves = replace(moves, '{Written(row: 4)}', '{Written(row: 3)}')");
        Assert.True(Instant(Ben, "en", 100).IsClientBotRoom());

        static string Written(int row) => Convert.ToBase64String(BytePayloadUtil.ToJson(Duellist.Word("CAT", row, 20)));
    }

    private static QvRoom Random(Duellist player, string language, int seed, BoardRecipe? recipe = null) =>
        player.Do<QvRoom>(done => player.Duels.StartSimpleTwoPlayerMatchmaking(language, "1.0.0", seed, player.Id, 0, done, recipe));

    private static QvRoom Instant(Duellist player, string language, int quality, BoardRecipe? recipe = null) =>
        player.Do<QvRoom>(done => player.Duels.FindRecordedGame(language, quality, done, recipe));
}
