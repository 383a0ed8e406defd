/*
 * Checks how a name with a tag is split for display, and which of several documents received about
 * another player is kept. Each case gets its own TestGame, and documents go to one
 * LocalProfileManager, so in the second test the outcome of a call depends on the calls before it.
 */
using Global;

namespace Game.Tests.Social;

public sealed class DisplayUserTests : IDisposable
{
    private readonly TestGame game = new();

    private static LocalProfileManager People => LocalProfileManager.Instance;

    [Fact]
    public void AFullNameIsCutAtItsTag() => Assert.Equal(
        [("Anna", "0042"), ("Anna", null), ("Anna", ""), ("A", "1")],
        new[] { "Anna#0042", "Anna", "Anna#", "A#1#2" }
            .Select(name => People.GetDisplayUserFromUserVersusInfo(new UserVersusInfo { UserID = 99, Username = name }))
            .Select(user => (user.DisplayName, user.Tag)));

    [Fact]
    public void OfAnotherPlayersDocumentsTheNewestReadableOneCounts()
    {
        Assert.NotSame(People.GetUserPublicData(99, "{broken"), People.GetUserPublicData(99, "null"));
        var first = People.GetUserPublicData(99, """{"_userstateVersion":2}""");
        // Version 2 is held by now, so an unreadable text, a version 9 with a null tileback and a
        // second version 2 all leave the first object in place.
        Assert.All(["", "[]", """{"_userstateVersion":9,"_currentTileback":null}""", """{"_userstateVersion":2,"_isPlayable":false}"""], text => Assert.Same(first, People.GetUserPublicData(99, text)));
        Assert.False(People.GetUserPublicData(99, """{"_userstateVersion":3,"_isPlayable":false}""").IsPlayable);
        Assert.Same(UserStateUtil.PublicData, People.GetUserPublicData(MatchController.getInstance().MyUserId, """{"_userstateVersion":99}"""));
    }

    public void Dispose() => game.Dispose();
}
