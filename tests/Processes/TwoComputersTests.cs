/*
 * Runs one service and two player processes through a whole conversation, with the friend's
 * traffic passing through a cable that the test can cut. The steps build on each other: each Until
 * waits for the full talk so far, so a lost, doubled or reordered message fails the step after it.
 */
namespace Processes.Tests;

/// <summary>A host plays on the machine of the service, a friend over HTTPS with a copy of the secrets file.</summary>
public sealed class TwoComputersTests
{
    [Fact]
    public void Host_and_friend_talk_across_a_cut_line_and_a_restart_of_the_service()
    {
        using var service = ServiceProcess.Start("--https");
        using var cable = new Cable(service.Address);
        var copy = Path.Combine(service.Folder, "copy.json");
        File.Copy(service.SecretsPath, copy);
        using var host = new PlayerProcess(service, "host", service.LocalAddress);
        using var friend = new PlayerProcess(service, "friend", cable.Address, copy);
        host.Until(true, player => player.IsReady());
        friend.Until(true, player => player.IsReady());
        Assert.StartsWith("https://", cable.Address);
        var (hostsId, friendsId) = (host.Ask(player => player.Id()), friend.Ask(player => player.Id()));
        // The host itself uses the local address, but an invitation must carry the one that other
        // machines can reach.
        Assert.StartsWith(service.Address, host.Ask(player => player.Invitation()));
        byte[] jpeg = [0xFF, 0xD8, 0xFF, 0xC0, 0, 17, 8, 0, 16, 0, 16, 3];
        host.Do(player => player.Show(jpeg));
        Assert.Equal(jpeg, friend.Ask(player => player.PictureOf(hostsId)));
        host.Do(player => player.Say(friendsId, "hello"));
        friend.Until("hello", player => player.Talk(hostsId));

        cable.Cut();
        // Nothing here mends the cable, so the friend has to get back on the line unaided.
        host.Do(player => player.Say(friendsId, "still there?"));
        friend.Until("hello / still there?", player => player.Talk(hostsId));

        service.Kill();
        // Said while the service is down: the friend must keep the message and deliver it after
        // the restart.
        friend.Do(player => player.Say(hostsId, "yes"));
        service.StartAgain();
        host.Until("hello / still there? / yes", player => player.Talk(friendsId));
        host.Do(player => player.Say(friendsId, "good"));
        friend.Until("hello / still there? / yes / good", player => player.Talk(hostsId));
        Assert.Empty(friend.Ask(player => player.Errors()));
    }
}
