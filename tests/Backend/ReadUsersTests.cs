/*
 * Checks that a long list of user ids is split into requests of at most 100 and that their answers
 * are joined into one.
 */
using BrastelApi;
using MorlenConnector;

namespace Backend.Tests;

public class ReadUsersTests : BackendTest
{
    [Fact]
    public void Many_people_are_asked_for_in_portions()
    {
        Answers[new RequestReadUsers().GetAttribute().uri] = new UserList { user = [new User { userId = 12 }] };
        LogIn(User);
        var answer = User.RequestReadUsers([.. Enumerable.Range(1, 201).Select(id => $"{id}")]);
        Run();
        // Each of the three requests is answered with the same single user, and the joined list
        // keeps all three entries.
        Assert.Equal(3, answer.Value.user!.Count);
        Assert.Equal([100, 100, 1], Service.Calls.Where(call => call.Url.EndsWith("readUsers")).Select(call => call.Message["userIds"]!.AsArray().Count));
    }
}
