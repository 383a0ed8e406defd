/*
 * Plays the clan module through the life of one clan, checks how clan actions are encoded, and
 * follows what a leader's client does with membership requests. The first class runs two clients
 * against a real service: Member joins a device and picks the clan template, and requests then
 * wait for their answers through Ask or RefusalOf. The steps of the long test build on one
 * another, so their order matters. The second class scripts the replies instead, which lets it
 * count the requests that leave.
 */
using BrastelApi.Clans;
using MorlenConnector;
using static BrastelApi.Clans.ClanRequests;

namespace Backend.Tests;

public sealed class ClanTests : WiredTest
{
    [Fact]
    public void A_clan_is_made_found_joined_talked_in_and_left()
    {
        var (ann, bob) = (Member("ann"), Member("bob"));
        ann.Ask(clans => clans.CreateClan("Owls", [new ChatMessageSend("welcome")]));
        Assert.True(ann.Module.IsClanLeader());
        Assert.Empty(bob.Ask(clans => clans.Search(0, [new("members", SearchOperator.GREATER_THAN, 1)])).SearchResult!);
        var owls = Assert.Single(bob.Ask(clans => clans.Search("ow", 10, [])).SearchResult!);
        // Bob has not joined yet and gets the clan without its chat, although that already holds
        // Ann's welcome.
        Assert.Empty(bob.Ask(clans => clans.ReadClan(new ClanId(owls.Id))).clan!.Chat.Messages);

        bob.Ask(clans => clans.Join(owls, new ChatMessageSend("hello")));
        // Both actions go in one call, and the refused kickout takes the message down with it:
        // "undone" is missing from the chat read below.
        Assert.Equal("not offered", bob.RefusalOf(clans => clans.Execute(new ChatMessageSend("undone"), new MembershipKickout(ann.Id))));
        Assert.Equal("bad request", bob.RefusalOf(clans => clans.CreateClan("Larks")));
        Assert.Equal("bad request", ann.RefusalOf(clans => clans.Delete()));
        // A second refresh must not add the same messages to the chat again.
        for (var again = 0; again < 2; again++)
        {
            Assert.Equal(["welcome", "hello"], ann.Ask(clans => clans.RefreshClan()).clan!.Chat.Messages.Select(said => said.Message));
        }

        // The first read hands over the members; the second, with nothing changed in between,
        // answers null rather than the same list.
        Assert.Equal([ann.Id, bob.Id], ann.Ask(clans => clans.ReadClanMembers(dontRefresh: true))!.user!.Select(user => user.userId));
        Assert.Null(ann.Ask(clans => clans.ReadClanMembers(dontRefresh: true)));

        ann.Ask(clans => clans.Leave());
        Assert.Null(ann.Module.GetClan());
        bob.Ask(clans => clans.RefreshClan());
        Assert.True(bob.Module.IsClanLeader());
        bob.Ask(clans => clans.Leave());
        // With its last member gone, the clan is not found even by a search without filters.
        Assert.Empty(ann.Ask(clans => clans.Search(0, [])).SearchResult!);
    }

    /// <summary>
    /// Each row pairs an action with the name and argument it must convert to; MembershipRequest
    /// carries no data and gives an empty string, not "{}".
    /// </summary>
    public static TheoryData<IActionInvocationConvertable, string, string> Actions => new()
    {
        { new ChatMessageReaction(5, 7, "x"), "ChatMessageReaction", """{"messageTimeStamp":5,"senderUserId":7,"emojiId":"x"}""" },
        { new ChatMessageRemove(5, 7), "ChatMessageRemove", """{"messageTimeStamp":5,"senderUserId":7}""" },
        { new LeadershipHandover(9), "LeadershipHandover", """{"id":9}""" },
        { new MembershipRequest(), "MembershipRequest", "" },
        { new MembershipRequestApprove(NonClanMemberRequest.Parse("""{"requestee":12}""")), "MembershipRequestApprove", """{"requestee":12}""" },
    };

    [Theory]
    [MemberData(nameof(Actions))]
    public void An_action_travels_by_its_name(IActionInvocationConvertable action, string id, string argument) =>
        Assert.Equal((id, argument), (action.Convert().action!.Id, action.Convert().argument));

    private Player<ClanMethods> Member(string device)
    {
        var player = Join(device, _ => new ClanMethods());
        player.Module.SetCurrentTemplate(player.Module.GetClanTemplates().Single());
        return player;
    }
}

public sealed class ClanLeaderTests : BackendTest
{
    [Fact]
    public void A_leader_learns_who_asks_once_and_a_logout_forgets_it_all()
    {
        var clan = new Clan { Id = 3, Leader = 7, ClanDictionary = """{"motto":"hoo"}""", NonMemberActionList = ["""{"requestee":12}"""] };
        Answers["clan/listClanTemplates"] = new ClanTemplates();
        Answers["clan/refresh"] = new ClanResult(clan);
        Answers[new RequestReadUsers().GetAttribute().uri] = new UserList { user = [new User { userId = 12 }] };
        var clans = LogIn(new ClanMethods());
        clans.SetClanId(new ClanId(3));
        clans.RefreshClan();
        clans.RefreshClan();
        Run();
        Assert.Equal(12, clans.GetMembershipRequestUsers().Single().userId);
        // Both refreshes show requestee 12, yet the user data is asked for once.
        Assert.Single(Paths, path => path == new RequestReadUsers().GetAttribute().uri);
        Assert.Equal("hoo", clans.GetClanDictionary().GetValue("motto")!.ToString());

        Root.Logout(false, false, false, false);
        Assert.Null(clans.GetClan());
        Assert.Empty(clans.GetRequests());
        Assert.False(clans.GetClanDictionary().ContainsKey("motto"));
    }
}
