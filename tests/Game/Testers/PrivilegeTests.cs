using Global;
using Journeys;

namespace Game.Tests.Testers;

public sealed class PrivilegeTests
{
    [Fact]
    public void Only_a_tester_gets_campaigns_for_testers()
    {
        using var game = new TestGame();
        var campaign = new CampaignConfig { SuperUsersOnly = true };
        Assert.False(campaign.CheckSuperUserStatus());
        Tester.Appoint(game.Player);
        Assert.True(campaign.CheckSuperUserStatus());
    }

    [Fact]
    public void Only_a_tester_chats_while_the_chat_is_off_and_sees_its_threads()
    {
        using var table = new QuickTable();
        var robin = Duellist.Join(table, "Robin");
        Tester.Appoint(robin.Player);
        table.EditSetting("ChatSettings", chat => chat["ChatEnabled"] = false);
        Tester.FetchSettings(robin.Player);
        var kim = Duellist.Join(table, "Kim");
        robin.Challenge(kim.Id);
        kim.Accept();
        kim.AwaitTurn();
        robin.AwaitTurn();
        Assert.Null(kim.Player.Sees("ChatButton"));
        ChatController.Instance!.OpenChat();
        kim.Player.Wait(1);
        Assert.NotNull(kim.Player.Sees("CloseChat"));
        Assert.Null(kim.Player.Sees("ChatDebugButton"));

        robin.Player.Enter();
        ChatController.Instance!.SendChat("Hello!");
        robin.Player.Until("it has a thread", () => ChatController.Instance!.GetChatThread() != null);
        robin.Player.Tap("ChatButton");
        robin.Player.Tap("ChatDebugButton");
        robin.Player.Tap("ChatDebugPopup/Swap");
        robin.Player.Tap("Threads/Thread");
        robin.Player.Until("the chat has closed", () => !SlidesScript.IsSlideOpen);
    }
}
