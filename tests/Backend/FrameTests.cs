/*
 * Checks that an idle client allocates no memory per frame, measured over a hundred updates after
 * the login has settled.
 */
using BrastelApi;
using MorlenConnector;

namespace Backend.Tests;

public class FrameTests : BackendTest
{
    [Fact]
    public void A_frame_in_which_nothing_happens_allocates_nothing()
    {
        Answers["chatthread/getAllMyChatThreads"] = new CacheableChatThreadOverviewList { ChatThreads = [] };
        LogIn(new ChatMethods());
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++)
        {
            // Not Run, whose own copy of the open calls could allocate.
            Root.Update();
        }

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
