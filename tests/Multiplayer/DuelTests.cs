/*
 * Plays duels between Anna, Ben and Cleo against a service and checks what each of them gets to
 * see. Refreshed brings a player's rooms up to date, whereas Until waits for news that comes by
 * itself. Skip moves the time on, so that deadlines and the clearing away of old rooms can be
 * tried. Rooms held in variables stay as they were fetched, which several tests use to act on
 * outdated knowledge.
 */
using Backend;
using BrastelApi;
using MorlenConnector;
using MorlenMultiplayer;
using MorlenMultiplayer.RoundBased;

namespace Multiplayer.Tests;

public sealed class DuelTests : RoomsTest
{
    [Fact]
    public void AChallengeAndEachRoundReachTheOtherByPush()
    {
        Ben.Refreshed();
        var id = Anna.Challenge(Ben).Id;
        var played = Anna.Play(id, 12);
        Assert.Equal((RoundStatus.WaitingForOpponent, PlayerStatus.None), (played.GetStatus(), played.GetOpponentPlayerStatus()));
        Assert.Equal(id, Assert.Single(Anna.Refreshed().GetAllSentInvites()).Id);

        // Ben does not refresh after the challenge, so only a push can bring it. The pattern also
        // demands that it is his one invitation and already holds Anna's round.
        Ben.Until(() => Ben.Duels.GetAllReceivedInvites() is [var invite] && invite.GetOpponentRounds().Count == 1);
        Assert.Empty(Ben.Duels.GetAllCurrentRooms());
        Assert.Equal([3, 4, 5, 6, 7], Ben.Room(id).GetBoardRecipe()!.RowLengths);
        Ben.Accept(id);
        Ben.Play(id, 9);

        // The index moves to 1 once both have played round 0.
        Anna.Until(() => Anna.Room(id).GetCurrentRoundIndex() == 1);
        Assert.Equal(Duellist.Word("CAT", 0, 9), Assert.Single(Anna.Room(id).GetOpponentRounds()).RoundPayload);
        Assert.Equal($"TileBack_{Ben.Id}", Anna.Room(id).GetOpponentPlayerPayload()!.TileBack);
        Assert.Empty(Anna.Duels.GetAllSentInvites());
    }

    [Fact]
    public void BothSeeTheSameEndAndKeepItWhenTheOtherLeaves()
    {
        var id = Duel();
        PlayOut(id, (Anna, 10), (Ben, 12));
        var end = Ben.Refreshed().GetRoom(id)!;
        // Both start at 1000 and 16 points pass from the loser to the winner: 1016 for Ben, 984
        // for Anna.
        Assert.Equal((1000, 1016), (end.GetMyUpdatedRankings()[0].ratingBefore, end.GetMyUpdatedRankings()[0].ratingAfter));
        Assert.Equal(984, Assert.Single(end.GetOpponentUpdatedRankings()).ratingAfter);

        Skip(days: 1);
        Ben.Do<QvRoom>(end.LeaveRoom);
        Assert.Null(Ben.Refreshed().GetRoom(id));
        Anna.Refreshed().GetRoom(id)!.SetMyEndState(new() { [EndState.HasCollectedRewards] = "1" });
        Anna.Refreshed();

        // Starts Anna's program anew, so the room has to come from what was stored.
        var stored = Start("anna").Room(id);
        Assert.Equal((RoundStatus.Finished, end.GetFinishedTime()), (stored.GetStatus(), stored.GetFinishedTime()));
        // Ben's 12 points in each of five rounds.
        Assert.Equal(60, stored.GetOpponentRounds().Sum(round => round.RoundPayload.Score));
        Assert.True(stored.HasClaimedRewards());
        Assert.False(stored.MatchFinishedViaResignOrTimeout());

        // Four days after the end the finished room is gone for Anna too.
        Skip(days: 3);
        Assert.Empty(Anna.Refreshed().GetAllCurrentRooms());
    }

    [Fact]
    public void ARefusalIsSeenForAMonth()
    {
        var id = Anna.Challenge(Ben).Id;
        // For Ben the refused challenge vanishes at once, while Anna keeps seeing the refusal
        // until 30 days have passed.
        Ben.Do<QvRoom>(Ben.Refreshed().GetRoom(id)!.DeclineInvite);
        Assert.Null(Ben.Refreshed().GetRoom(id));

        var refused = Assert.Single(Anna.Refreshed().GetAllCurrentRooms());
        Assert.Equal((RoundStatus.Declined, Ben.Id), (refused.GetStatus(), refused.GetOpponent()!.UserId));
        Skip(days: 30);
        Assert.Empty(Anna.Refreshed().GetAllCurrentRooms());
    }

    [Fact]
    public void AChallengeTakenBackIsGoneForBoth()
    {
        // Resigning from a challenge that nobody has accepted withdraws it and leaves no finished
        // game behind.
        Anna.Do<QvRoom>(Anna.Challenge(Ben).Resign);
        Assert.Empty(Anna.Refreshed().GetAllCurrentRooms());
        Assert.Empty(Ben.Refreshed().GetAllReceivedInvites());
    }

    [Fact]
    public async Task WhoIsSilentPastTheDeadlineLosesAlsoWhenTheServiceWasOff()
    {
        var id = Duel();
        var unanswered = Anna.Challenge(Cleo).Id;
        Skip(days: 6.9);
        Anna.Play(id, 1);
        var before = Ben.Refreshed().GetRoom(id)!;
        // 6.9 and 0.2 days make 7.1, just past the limit of seven. Anna's late round does not give
        // Ben more time.
        Skip(days: 0.2);
        await Service.Restart();

        // Ben's old copy still lets him send a round, but the service does not count it and
        // answers that his time is up.
        var late = Ben.Do<QvRoom>(done => before.PlayRound(Duellist.Word("CAT", 0, 99), done));
        Assert.Equal((PlayerStatus.TimedOut, 0), (late.GetMyPlayerStatus(), late.GetMyRounds().Count));
        var won = Anna.Refreshed().GetRoom(id)!;
        Assert.True(won.MatchFinishedViaResignOrTimeout());
        Assert.Equal((PlayerStatus.Active, 1016), (won.GetMyPlayerStatus(), won.GetMyUpdatedRankings()[0].ratingAfter));
        Assert.Equal(RoundStatus.Declined, Anna.Room(unanswered).GetStatus());
    }

    [Fact]
    public void ADeadlineIsToldWithoutAnybodyAsking()
    {
        var id = Duel();
        Anna.Refreshed();
        Skip(days: 7);
        // Nobody refreshes after the seven days, so the end must be pushed. As both were silent,
        // no ratings change.
        Anna.Until(() => Anna.Room(id).GetStatus() == RoundStatus.Finished);
        Assert.True(Anna.Room(id).AllPlayersTimedOut());
        Assert.Empty(Anna.Room(id).GetMyUpdatedRankings());
    }

    [Fact]
    public void ARoundThatCrossesAResignationStandsForBoth()
    {
        var id = Duel();
        // Fetched before Ben resigns, so Anna plays on without knowing. Her round is kept although
        // the game ends by his resignation.
        var unaware = Anna.Refreshed().GetRoom(id)!;
        Ben.Do<QvRoom>(Ben.Refreshed().GetRoom(id)!.Resign);
        var end = Anna.Do<QvRoom>(done => unaware.PlayRound(Duellist.Word("CAT", 0, 5), done));
        Assert.Equal((RoundStatus.Finished, PlayerStatus.Resigned), (end.GetStatus(), end.GetOpponentPlayerStatus()));
        Assert.Single(Ben.Refreshed().GetRoom(id)!.GetOpponentRounds());
    }

    [Fact]
    public void WhatAKilledProgramSendsAgainCountsOnce()
    {
        var id = Duel();
        Anna.Refreshed().GetRoom(id)!.PlayRound(Duellist.Word("CAT", 0, 5));
        // Ben must see one round before Anna's program starts again, and Anna still only one after
        // it has sent the same request twice.
        KillAnnaUnanswered(() => Ben.Refreshed().GetRoom(id)!.GetOpponentRounds().Count == 1);
        Assert.Single(Anna.Refreshed().GetRoom(id)!.GetMyRounds());

        var friend = new UserIdParticipant(Cleo.Id);
        Anna.Duels.CreateNewFriendGame("en", "1.0.0", friend, 1, Anna.Id, "Rematch", null);
        KillAnnaUnanswered(() => Cleo.Refreshed().GetAllReceivedInvites().Count == 1);
        Assert.Single(Anna.Refreshed().GetAllSentInvites());
    }

    [Fact]
    public void NobodyChallengesWhoHasBlockedThem()
    {
        var annaId = Anna.Id;
        var blocking = Ben.Root.Get<UserMethods>()!.BlockUserRequest(annaId);
        // The block has to be through before Anna asks, or her challenge could get in first.
        Ben.Until(() => !blocking.IsPending);
        var refusal = Anna.Ask<QvRoom>(done => Anna.Duels.CreateNewFriendGame("en", "1", new UserIdParticipant(Ben.Id), 1, annaId, "", done));
        Assert.Equal("invitees_blocked_inviter", refusal.GetError<ServerError>()!.ServerMessage);
    }

    /// <summary>Anna's stored request is carried out, but her disk looks as it did before the answer.</summary>
    private void KillAnnaUnanswered(Func<bool> hasArrived)
    {
        var folder = Path.Combine(Service.Folder, "anna");
        // The copy is taken while the request is still unanswered on disk, so it must come before
        // the refresh that lets the answer in.
        var before = Directory.GetFiles(folder, "*", SearchOption.AllDirectories).ToDictionary(path => path, File.ReadAllBytes);
        Anna.Refreshed();
        Assert.True(hasArrived());
        foreach (var (path, bytes) in before)
        {
            File.WriteAllBytes(path, bytes);
        }

        // The new program finds the old request in its folder and sends it again.
        Start("anna").LoggedIn();
    }
}
