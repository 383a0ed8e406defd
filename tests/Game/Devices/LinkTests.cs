/*
 * Tests the ways in which linking to another account can fail or be called off, and that the own
 * account survives them. The constructor lets Robin make a code and leave, then brings Kim to the
 * confirming question, so each test starts with that question open. Afterwards the user id, and
 * where it matters level and gems, are compared with what Kim had before.
 */
using BrastelApi;
using Engine;
using Global;
using Journeys;

namespace Game.Tests.Devices;

/// <summary>Kim has typed Robin's code, and is asked whether to give up the own account.</summary>
public sealed class LinkTests : IDisposable
{
    /// <summary>
    /// Refused logins and a stopped service are part of these tests, so logged errors must not fail
    /// them.
    /// </summary>
    private readonly QuickTable table = new() { FailsOnErrors = false };
    private readonly Player kim;
    private readonly long own;

    public LinkTests()
    {
        var robin = table.Join("Robin", new Prepared { Level = 12 });
        string? code = null;
        User.GenerateAccountToken().Then(answer => code = answer.token);
        robin.Until("there is a code", () => code != null);
        table.Leave(robin);

        kim = table.Join("Kim", new Prepared { Level = 3, Gems = 5 });
        // Taken only after Robin has left and Kim has joined, since User speaks for the current
        // player.
        own = User.GetUserId();
        SlidesScript.getInstance().ShowLinkDeviceCodeInput();
        kim.Wait(1);
        kim.Type(code!);
        kim.Wait(0.5f);
        kim.Tap("Send");
        kim.Until("the question", () => kim.Sees("Confirm") != null);
    }

    private static UserMethods User => Brastel.Instance!.Get<UserMethods>()!;

    public void Dispose() => table.Dispose();

    [Fact]
    public void A_login_that_fails_leaves_the_own_account_whole()
    {
        // Bans everybody but Kim, so the login to Robin's account is refused while the way back
        // stays open.
        table.ChangeStore($"update players set banned = 1 where id <> {own}");
        kim.Tap("Confirm");
        kim.Until("it says so", () => kim.Reads(Texts.Get("syncing_failed")));

        table.Leave(kim);
        // Joining again from the same data folder shows that the stored account is whole too, not
        // just the one in memory.
        var again = table.Join(dataFolder: kim.DataFolder);
        again.Until("the service knows the player", () => UserStateUtil.AreUserStatesMergedAndValidated);
        Assert.Equal((own, 3, 5), (User.GetUserId(), UserStateUtil.Data.CurrentLevel, Purse.Gems.Amount));
    }

    [Fact]
    public void Who_has_left_the_page_before_the_answer_keeps_the_own_account()
    {
        table.StopService();
        kim.Tap("Confirm");
        kim.Until("the spinner gives way", () => PopupManager.Instance!.CurrentPopupType == PopupTypes.OfflineError, 120);
        SlidesScript.getInstance().CloseAllSlides();
        kim.Wait(1);
        table.StartService();
        kim.UntilConnected();
        // Leaves time for a late login to come through after the service is back; it must not
        // switch the account.
        kim.Wait(10);
        Assert.Equal((own, 3), (User.GetUserId(), UserStateUtil.Data.CurrentLevel));
    }

    [Fact]
    public void After_a_no_the_player_types_on_and_one_Escape_leaves_the_page()
    {
        kim.Tap("Deny");
        kim.Wait(1);
        kim.Type("ab");
        kim.Wait(0.1f);
        // The field holds just the new letters, in capitals, so the denied code has been cleared.
        Assert.Equal("AB", Find.All<LinkDeviceCodeInput>().Single().Field.Value);
        kim.Press(Key.Escape);
        kim.Wait(1);
        Assert.False(SlidesScript.IsSlideOpen);
    }

    [Fact]
    public void The_page_still_answers_when_the_question_was_only_closed()
    {
        kim.Tap("Close");
        kim.Wait(1);
        // The code is still in the field after closing, and sending it a second time is answered
        // as incorrect, because the first sending used it up.
        kim.Tap("Send");
        kim.Until("the code is found used", () => kim.Reads(Texts.Get("syncing_code_incorrect")));
    }
}
