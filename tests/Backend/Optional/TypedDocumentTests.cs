/*
 * Checks how a typed user state document moves between a client's own store and a real service.
 * Each Join uses the device "ann", so every client opens the same account, while Keeper gives each
 * a separate store in memory. What a later client sees beyond its own level must therefore have
 * come through the service.
 */
using BrastelApi;
using BrastelApi.UserState;
using MorlenConnector;

#pragma warning disable CS0618 // The older module is what is tried here.

namespace Backend.Tests;

public sealed class TypedDocumentTests : WiredTest
{
    [Fact]
    public void Documents_are_merged_at_the_login_and_written_back_unless_a_hook_objects()
    {
        var first = Join("ann", _ => Keeper(level: 5));
        // The first client wrote its 5 at the login, so merging it with the local 2 gives 5.
        Assert.Equal(5, Level(Join("ann", _ => Keeper(level: 2))));

        first.Module.PrivateClientReadWriteTypeData!.Set(new Progress { Level = 100 });
        // Both refusals are there without a Settle: the hook stops level 100, and the other
        // document type can't be written by a client.
        Assert.Equal("Operation aborted.", first.Module.RequestWriteUserState(UserStateType.PrivateClientReadWrite).Error!.Message);
        Assert.Equal("UserStateType not supported for writing!", first.Module.RequestWriteUserState(UserStateType.PublicClientRead).Error!.Message);
        first.Settle();
        // A local level of 0 loses to the stored one, and reading 5 shows that the aborted 100
        // never arrived.
        Assert.Equal(5, Level(Join("ann", _ => Keeper(level: 0))));

        static int Level(Player<Documents> player) => player.Module.PrivateClientReadWriteTypeData!.Get()!.Level;
    }

    private static Documents Keeper(int level)
    {
        var store = new PersistedData<Progress>(new MemoryPersistence(), "progress");
        // The level must be in the store before the login, as that is when the merge reads it.
        store.Set(new Progress { Level = level });
        return new Documents { PrivateClientReadWriteTypeData = store };
    }

    private sealed class Progress
    {
        public int Level { get; init; }
    }

    private sealed class Documents : UserStateMethods<PersistedData<Progress>, Progress, PersistedData<Progress>, Progress>
    {
        protected override BeforeRequestWriteUserStateResult BeforeRequestWriteUserState(UserStateType type, object data) =>
            data is Progress { Level: > 99 } ? BeforeRequestWriteUserStateResult.Abort : BeforeRequestWriteUserStateResult.Continue;

        /// <summary>
        /// The higher level wins; on a tie the server's document is taken.
        /// </summary>
        protected override Progress MergePrivateClientReadWriteData(Progress localData, Progress serverData) =>
            localData.Level > serverData.Level ? localData : serverData;

        protected override Progress MergePublicClientReadWriteData(Progress localData, Progress serverData) => serverData;
    }
}
