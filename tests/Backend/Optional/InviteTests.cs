/*
 * Follows an invite link from the client that makes it to the one that opens it, and checks how
 * query parameters are read. Links answers short link requests at once with the link it was given,
 * and its Open raises Received as if the player had tapped a link.
 */
using Base;
using BrastelApi;

namespace Backend.Tests;

public sealed class InviteTests : WiredTest
{
    [Fact]
    public void An_invite_link_counts_each_player_once_and_makes_friends()
    {
        var opened = new Links();
        // The query already in this address must give way: the finished link carries invitedby
        // alone.
        var ann = Join("ann", files => new ShareTheLoveMethods(new(files), new Links()) { DynamicLinkUrl = "https://quintle.example/go?old=1" });
        var bob = Join("bob", files => new ShareTheLoveMethods(new(files), opened));
        var link = ann.Ask(invites => invites.RequestCreateFirebaseShareLink()).Url;
        var reference = ann.Module.PersistedData.Get()!.LinkReference!;
        Assert.Equal("?invitedby=" + reference, link.Query);
        Assert.EndsWith(link.Query, ann.Ask(invites => invites.RequestCreateAdjustShareLink()).Link);

        var heard = new List<string>();
        bob.Module.OnInvitedBy += (by, _) => heard.Add(by);
        // A weak match is not reported. The strong one adds the reference, and the perfect one,
        // carrying the same reference, must not add it again.
        foreach (var strength in new[] { LinkMatchStrength.WeakMatch, LinkMatchStrength.StrongMatch, LinkMatchStrength.PerfectMatch })
        {
            opened.Open(new ReceivedLink(link, strength));
            bob.Settle();
            Assert.Equal(strength == LinkMatchStrength.WeakMatch ? [] : [reference], heard);
        }

        bob.Ask(invites => invites.RequestInstallationAttribute(reference));
        // Ann can't count as her own invited player, so the count below stays at 1.
        Assert.Equal("bad request", ann.RefusalOf(invites => invites.RequestInstallationAttribute(reference)));
        Assert.Equal(1, ann.Ask(invites => invites.RequestInstallCount()).InstallCount);
        Assert.Equal(bob.Id, ann.Ask(_ => ann.Root.Get<FriendMethods>()!.GetFriendshipList()).Friends.Single().UserId);
    }

    /// <summary>
    /// Both &amp; and ; separate pairs, and the first = splits each one, so d is "x=y". The two
    /// values of a are joined to "1,3", %20 stays encoded, c without = is empty, and the pair
    /// without a name is dropped.
    /// </summary>
    [Fact]
    public void A_query_is_read_as_it_stands() => Assert.Equal(
        new Dictionary<string, string> { ["a"] = "1,3", ["b"] = "%20", ["c"] = "", ["d"] = "x=y" },
        new Uri("quintle://invite?a=1&b=%20;a=3&c&=&d=x=y").GetQueryParameters());

    private sealed class Links : IDynamicLinks
    {
        public event Action<ReceivedLink>? Received;

        public void Open(ReceivedLink link) => Received?.Invoke(link);

        public Promise<ShortDynamicLink> GetShortLink(DynamicLinkComponents components) =>
            Promise<ShortDynamicLink>.Resolved(new(components.Link, []));
    }
}
