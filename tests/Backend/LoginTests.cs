/*
 * Checks the ways into and out of an account: registration, identification, refused and repeated
 * logins, and logout. Tests script the answers, start the client and compare the requests in Paths
 * with the state of User and Root. Where waiting matters, Pass moves the clock and the frames
 * together; a test that uses Run alone lets no time go by.
 */
using BrastelApi;
using MorlenConnector;

namespace Backend.Tests;

public class LoginTests : BackendTest
{
    private static readonly IdentifyResponse Nobody = new() { users = [] };

    /// <summary>
    /// No stored credentials and no known user lead to a wait for the terms, and only the accepted
    /// terms lead to a registration and a login.
    /// </summary>
    [Fact]
    public void A_fresh_machine_registers_once_the_terms_are_accepted()
    {
        Answers["user/identify"] = Nobody;
        Answers["user/autoRegister"] = new SessionUser { userId = 7, username = "auto7", password = "made" };
        Make(User);
        Root.Start();
        Run();
        Assert.True(User.RegistrationRequired);

        var asked = new List<string>();
        // Registration is already required here, so the first handler is called as it subscribes.
        // That uses the notice up, and the second hears nothing.
        User.OnRegistrationRequired += () => asked.Add("first");
        User.OnRegistrationRequired += () => asked.Add("second");
        Assert.Equal(["first"], asked);

        User.RequestAutoRegister(acceptedTermsOfService: true);
        Run();
        Assert.True(Root.IsLoggedIn);
        Assert.Equal(["user/identify", "user/autoRegister", "user/login"], Paths);
        Assert.Equal(
            ["[Login] LoggedOut -> Unregistered", "[Login] Unregistered -> Registering", "[Login] Registering -> LoggedIn"],
            Base.World.Current.Get<Base.Log>().Recent.Select(line => line.Text).Where(line => line.StartsWith("[Login]")));
        Assert.Equal("made", User.CorePlayerData.GetPassword());
        // A new reader over the same files shows that the credentials were stored.
        Assert.True(new UserMethods(
            new CorePlayerPersistedData(Files), User.InventoryData, User.FacebookData, User.AbTestData, User.SegmentationData, "").HasLocalCredentials());
    }

    /// <summary>
    /// The error handler still sees the full account. After it the id and the name are gone, and
    /// the client identifies itself again. As the service keeps refusing, it gives up after four
    /// logins.
    /// </summary>
    [Fact]
    public void A_refused_password_leads_to_a_new_identification_but_not_for_ever()
    {
        Answers["user/login"] = new ServerError.ServerErrorResponse { message = "wrong password" };
        Answers["user/identify"] = new IdentifyResponse { users = [new() { user = new SessionUser { userId = 7, username = "ann", password = "x" } }] };
        Make(User);
        var seen = new List<(long, string?, string?)>();
        User.OnLoginError += _ => seen.Add((User.GetUserId(), User.CorePlayerData.GetUsername(), User.CorePlayerData.GetPassword()));
        User.CorePlayerData.SetCredentials(7, "ann", null, "old");
        Root.Start();
        // Three frames, few enough to look before the new identification fills in the account
        // again.
        Run(3);
        Assert.Equal([(7, "ann", "old")], seen);
        Assert.Equal((0, null, "old"), (User.GetUserId(), User.CorePlayerData.GetUsername(), User.CorePlayerData.GetPassword()));

        Run(100);
        Assert.Equal(4, Paths.Count(path => path == "user/login"));
        Assert.False(Root.IsLoggedIn);
    }

    /// <summary>
    /// One try a second would make about 60 requests; growing waits leave 5 to 8. The network
    /// counts as unreachable until a login succeeds.
    /// </summary>
    [Fact]
    public void A_failed_login_is_tried_again_ever_more_slowly_and_is_no_connection_meanwhile()
    {
        var account = Answers["user/login"];
        Answers["user/login"] = new ServerError.ServerErrorResponse { message = "internal error" };
        LogIn(User);
        Pass(seconds: 60);
        Assert.InRange(Paths.Count(), 5, 8);
        Assert.False(Base.App.Current.NetworkReachable);

        Answers["user/login"] = account;
        Pass(seconds: 60);
        Assert.True(Root.IsLoggedIn && Base.App.Current.NetworkReachable);
    }

    /// <summary>
    /// Unlike after a refused password, the account stays stored, and 100 seconds bring no second
    /// request.
    /// </summary>
    [Fact]
    public void A_ban_is_final_and_changes_nothing_here()
    {
        Answers["user/login"] = new ServerError.ServerErrorResponse { message = "Player banned" };
        LogIn(User);
        Pass(seconds: 100);
        Assert.Equal((7, "ann"), (User.GetUserId(), User.CorePlayerData.GetUsername()));
        Assert.Equal(["user/login"], Paths);
    }

    /// <summary>
    /// Even a logout and a new call to log in send nothing, because the queue stays stopped.
    /// </summary>
    [Fact]
    public void A_demand_to_upgrade_is_final()
    {
        Answers["user/login"] = new ServerError.ServerErrorResponse { message = "force upgrade" };
        LogIn(User);
        Pass(seconds: 100);
        Root.Logout(false, false, false, false);
        User.LoginOrRegister();
        Run();
        Assert.True(Root.QueueExecutor.Stop);
        Assert.Equal(["user/login"], Paths);
    }

    /// <summary>
    /// Stubborn never resolves its promise, so the logout waits until its time runs out, which it
    /// has after 5.1 seconds. Of the stored keys only DeviceId may remain, and the module stays
    /// registered.
    /// </summary>
    [Fact]
    public void A_logout_forgets_the_player_even_when_a_module_gets_no_answer()
    {
        var module = LogIn(new Stubborn());
        var done = false;
        Root.Logout(true, true, true, true, () => done = true);
        Run();
        Assert.False(done);
        Clock.Advance(5.1);
        Run();
        Assert.True(done);
        Assert.Equal(0, User.GetUserId());
        Assert.False(Root.IsLoggedIn);
        Assert.DoesNotContain(Files.Keys(), key => key != "DeviceId");
        Assert.Same(module, Root.Get<Stubborn>());
    }

    /// <summary>
    /// The legacy method asks user/device instead of user/identify. Its user_not_found counts as a
    /// need to register, not as a failure, and the player can be identified again later.
    /// </summary>
    [Fact]
    public void A_game_may_identify_its_player_by_the_device_alone()
    {
        Answers["user/device"] = new ServerError.ServerErrorResponse { message = "user_not_found" };
        var user = Make(new UserMethods(
            User.CorePlayerData, User.InventoryData, User.FacebookData, User.AbTestData, User.SegmentationData, "")
        {
            IdentificationMethod = IdentificationMethod.Legacy,
        });
        Root.Start();
        Run();
        Assert.True(user.RegistrationRequired);

        Answers["user/device"] = new SessionUser { userId = 7, username = "ann", password = "x" };
        user.IdentifyUser();
        Run();
        Assert.True(Root.IsLoggedIn);
        Assert.Equal(["user/device", "user/device", "user/login"], Paths);
    }

    /// <summary>
    /// The logout waits for the service to take the push id back, which needs the session, so the
    /// player is still logged in right after the call.
    /// </summary>
    [Fact]
    public void A_machine_with_a_push_id_takes_it_back_before_the_logout()
    {
        LogIn(User);
        Answers["user/registerPushId"] = Answers["user/unregisterPushId"] = new SessionUser();
        User.RequestRegisterPushId("push");
        Run();
        Assert.Equal("push", User.GetFirebaseToken());

        Root.Logout(false, false, false, false);
        Assert.True(Root.IsLoggedIn);
        Run();
        Assert.False(Root.IsLoggedIn || User.HasFirebaseToken());
        Assert.Equal(["user/login", "user/registerPushId", "user/unregisterPushId"], Paths);
    }

    /// <summary>
    /// Goes second by second, so that a wait begun after one answer can itself run out within the
    /// same call.
    /// </summary>
    private void Pass(int seconds)
    {
        for (var i = 0; i < seconds; i++)
        {
            Clock.Advance(1);
            Run(4);
        }
    }

    private sealed class Stubborn : BrastelMethods
    {
        public override Base.Promise OnWillLogout() => new();
    }

    /// <summary>
    /// The rename is unanswered when the second LogIn builds a new client. That LogIn sets the name
    /// "ann" again, so "Mia#1" can come only from the late answer to the rename.
    /// </summary>
    [Fact]
    public void ANameThatWasOnItsWayWhenTheGameEndedIsTheirsAfterTheNextStart()
    {
        LogIn(User);
        User.RequestUpdateUsername("Mia");
        Run();
        Answers["user/updateUsername"] = new SessionUser { userId = 7, username = "Mia#1", userNameForTag = "Mia", userNameDigitTag = "1" };
        LogIn(User);
        Assert.Equal(("Mia#1", "Mia"), (User.CorePlayerData.GetUsername(), User.CorePlayerData.GetUsernameForTag()));
    }
}
