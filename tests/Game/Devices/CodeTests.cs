/*
 * Checks the two pages for linking a device, the one that shows a code and the one that takes it,
 * with a single player whose own code is used throughout.
 */
using BrastelApi;
using Engine;
using Global;
using Journeys;

namespace Game.Tests.Devices;

public sealed class CodeTests : IDisposable
{
    private readonly QuickTable table = new();
    private readonly Player robin;

    public CodeTests() => robin = table.Join(prepared: new() { Level = 3 });

    public void Dispose() => table.Dispose();

    [Fact]
    public void The_time_that_is_left_goes_on_after_a_look_at_another_page()
    {
        SlidesScript.getInstance().ShowLinkDeviceCodeDisplay();
        // Matches any time from 9m 50s to 9m 59s. Two waits of 20 seconds then lead to 9m 1x; a
        // countdown that began again or stood still on the other page would read about 9m 3x.
        robin.Until("the code", () => robin.Reads("Valid for 9m 5"));
        SlidesScript.getInstance().ShowSettings();
        robin.Wait(20);
        SlidesScript.getInstance().GoBack();
        robin.Wait(20);
        Assert.True(robin.Reads("Valid for 9m 1"));
    }

    [Fact]
    public void The_own_accounts_code_changes_nothing()
    {
        string? code = null;
        Brastel.Instance!.Get<UserMethods>()!.GenerateAccountToken().Then(answer => code = answer.token);
        SlidesScript.getInstance().ShowLinkDeviceCodeInput();
        robin.Wait(1);
        // The code arrives through the callback while the wait before this runs, so it must have
        // been answered by now.
        robin.Type(code!);
        robin.Wait(0.5f);
        robin.Tap("Send");
        robin.Until("it says whose it is", () => robin.Reads(Texts.Get("syncing_own_code")));
    }
}
