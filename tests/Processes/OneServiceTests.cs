/*
 * Runs clients inside the test's own process against a service host on a temporary folder. Join
 * creates a client on a folder named after the player, so joining twice under one name means the
 * same machine started again. Calls return promises: Await runs a client until one is settled, and
 * Until runs it until a condition holds, together with other clients passed along. The service can
 * be stopped and started within a test, since its data stays in the folder.
 */
using Base;
using BrastelApi;
using BrastelApi.Happenings;
using BrastelApi.UserState;
using MorlenConnector;
using Service;

namespace Processes.Tests;

/// <summary>Real clients against the real service, over a real port.</summary>
public sealed class OneServiceTests : IAsyncLifetime
{
    private readonly string folder = Directory.CreateTempSubdirectory("players").FullName;
    private readonly List<Player> players = [];
    private ServiceHost service = null!;

    /// <summary>
    /// Also called in the middle of a test to bring the service back. It uses the same folder, so
    /// accounts and purchases are still there.
    /// </summary>
    public async Task InitializeAsync() => service = await ServiceHost.Start(new ServiceOptions(Path.Combine(folder, "service")));

    /// <summary>
    /// The clients go first, then the service, and the folder last, because both keep their files
    /// in it.
    /// </summary>
    public async Task DisposeAsync()
    {
        players.ForEach(player => player.Dispose());
        await service.DisposeAsync();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_fresh_player_gets_an_account_and_everything_that_belongs_to_it()
    {
        var ann = Join("ann");
        ann.Until(() => ann.Client.Root.IsLoggedIn);
        ann.Until(() => ann.Get<CommonMethods>().SettingsData.HasProperties);
        // True only after the service's copy of the player's state has been handed to Progress.
        ann.Until(() => ann.Get<UserStateMethods>().GetPersistedData<Progress>()!.Merged);
        Assert.Equal("Ann", ann.Await(ann.Get<UserMethods>().RequestUpdateUsername("Ann")).UsernameForTag);
        var (id, name) = (ann.Get<UserMethods>().GetUserId(), ann.Client.PlayerName);
        Assert.StartsWith("Ann#", name);
        ann.Until(() => ann.Client.Gems > 0);
        Assert.Equal((3, 10, 70), (ann.Client.Tickets, ann.Client.Gems, ann.Client.Coins));
        Assert.Empty(ann.Errors);

        var again = Join("ann");
        // Nothing has been waited for since the second client was made, so name and gems must come
        // from the files the first one left.
        Assert.Equal((name, 10), (again.Client.PlayerName, again.Client.Gems));
        again.Until(() => again.Client.Root.IsLoggedIn);
        Assert.Equal((id, name), (again.Get<UserMethods>().GetUserId(), again.Client.PlayerName));
    }

    [Fact]
    public void Two_players_find_each_other_and_talk()
    {
        var (ann, bob) = (Join("ann"), Join("bob"));
        // The condition depends on Bob too, so he is passed along to run as well.
        ann.Until(() => ann.Client.Root.IsLoggedIn && bob.Client.Root.IsLoggedIn, bob);
        bob.Await(bob.Get<UserMethods>().RequestUpdateUsername("Bob"));
        var found = ann.Await(ann.Get<FriendMethods>().FindFriend(bob.Client.PlayerName!));
        Assert.Equal(bob.Get<UserMethods>().GetUserId(), found.UserId);
        ann.Await(ann.Get<FriendMethods>().Follow(found.UserId));
        Assert.Equal("Bob", ann.Await(ann.Get<FriendMethods>().GetFriendshipList()).Friends.Single().UsernameForTag);

        var news = 0;
        // Subscribed before Ann writes, so that the refresh her message causes can't be missed.
        bob.Get<ChatMethods>().OnOverviewRefresh += () => news++;
        ann.Get<ChatMethods>().StartNewChatThread(new StartNewChatParameter([found.UserId], "hello"));
        bob.Until(() => news > 0, ann);
        var thread = bob.Get<ChatMethods>().GetChatThreadsWithUser(ann.Get<UserMethods>().GetUserId()).Single();
        Assert.Equal(("hello", 1), (thread.Messages.Single().Message, thread.GetUnreadMessages()));

        thread.SendMessage("hello yourself");
        var own = ann.Get<ChatMethods>().GetChatThreadsWithUser(found.UserId).Single();
        // Two messages but only one unread: Ann's own doesn't count.
        ann.Until(() => own.Messages.Count == 2 && own.GetUnreadMessages() == 1, bob);
        Assert.Empty(ann.Errors.Concat(bob.Errors));
    }

    [Fact]
    public async Task What_a_player_does_while_the_service_is_away_is_done_once_it_is_back()
    {
        var ann = Join("ann");
        // Buy looks the product up in the commerce data, which must have arrived before the
        // service goes away.
        ann.Until(() => ann.Client.Gems > 0 && ann.Get<CommerceMethods>().CommerceData.IsSet());
        var logins = 0;
        // The first login is over by now, so this counts only further ones, and the return of the
        // service must not cause any.
        ann.Get<UserMethods>().OnLoginSuccess += _ => logins++;
        await service.DisposeAsync();
        // The promise is kept instead of awaited, since it can't be settled before the service is
        // back.
        var bought = Buy(ann, "spend_one_gem", 4);
        var renamed = ann.Get<UserMethods>().RequestUpdateUsername("Ann");
        ann.Until(() => !App.Current.NetworkReachable);
        // The price isn't taken off in advance; the 10 become 6 only after the service has
        // answered.
        Assert.Equal(10, ann.Client.Gems);

        await InitializeAsync();
        ann.Await(bought);
        Assert.Equal("Ann", ann.Await(renamed).UsernameForTag);
        ann.Until(() => ann.Client.Gems == 6);
        Assert.Equal(0, logins);
        Assert.Empty(ann.Errors);

        var refused = Buy(ann, "spend_one_gem", 7);
        // A refusal is expected here, so the test waits for the end of the promise and then reads
        // its error.
        ann.Until(() => !refused.IsPending);
        Assert.Contains("overdraft", refused.Error?.Message);
    }

    [Fact]
    public void A_code_opens_the_account_on_another_machine_for_good()
    {
        var (ann, bob) = (Join("ann"), Join("bob"));
        ann.Until(() => ann.Client.Root.IsLoggedIn && bob.Client.Root.IsLoggedIn, bob);
        var code = ann.Await(ann.Get<UserMethods>().GenerateAccountToken()).token!;

        // Only reads the account behind the code. Bob changes over by logging out of his own and
        // logging in with this one.
        var account = bob.Await(bob.Get<UserMethods>().ReadUserWithAccountToken(code));
        var done = false;
        // The logout reports its end by the callback, and the login must not begin before that.
        bob.Client.Root.Logout(true, true, true, true, () => done = true);
        bob.Until(() => done);
        bob.Await(bob.Get<UserMethods>().RequestLogin(account));
        Assert.Equal(ann.Get<UserMethods>().GetUserId(), bob.Get<UserMethods>().GetUserId());

        // The next start has to find Ann's account without this file.
        File.Delete(Path.Combine(folder, "bob", "brastel", "core_player"));
        var again = Join("bob");
        again.Until(() => again.Client.Root.IsLoggedIn);
        Assert.Equal(ann.Get<UserMethods>().GetUserId(), again.Get<UserMethods>().GetUserId());
    }

    [Fact]
    public void A_picture_reaches_the_other_players_and_is_sent_only_once()
    {
        var (ann, bob) = (Join("ann"), Join("bob"));
        ann.Until(() => ann.Client.Root.IsLoggedIn && bob.Client.Root.IsLoggedIn, bob);
        byte[] jpeg = [0xFF, 0xD8, 0xFF, 0xC0, 0, 17, 8, 0, 16, 0, 16, 3]; // the head of one of 16 by 16 points
        var address = ann.Await(ann.Get<PictureMethods>().Upload(jpeg));
        // The upload only yields an address. Others learn of it through the user's record, where
        // Bob reads it below.
        ann.Await(ann.Get<UserMethods>().RequestUpdateUser(new() { ["applicationAvatarUrl"] = address }));

        var seen = bob.Await(bob.Get<UserMethods>().RequestReadUsers([ann.Get<UserMethods>().GetUserId().ToString()])).user!.Single();
        var picture = bob.Await(bob.Get<PictureMethods>().Download(seen.applicationAvatarUrl!));
        Assert.Equal(jpeg, picture.ProfileImage);
        // With the key of the picture he already has, Bob is told that nothing changed instead of
        // getting the bytes again.
        Assert.Equal(
            UserImageGetResult.ResultStatus.NOT_MODIFIED,
            bob.Await(bob.Get<PictureMethods>().Download(seen.applicationAvatarUrl!, picture.CacheKey)).Status);
        Assert.Equal(UserImageGetResult.ResultStatus.NOT_FOUND, bob.Await(bob.Get<PictureMethods>().Download(address + "x")).Status);
    }

    /// <summary>
    /// Returns the promise at once, so that a caller can buy while the service is away. The product
    /// must be in the commerce data already.
    /// </summary>
    private static Promise<ProductData> Buy(Player player, string product, int amount) =>
        player.Get<CommerceMethods>().RequestPurchaseProduct2(
            new RequestPurchaseProduct2Params
            {
                Product = player.Get<CommerceMethods>().CommerceData.Get()!.GetProduct(product)!,
                AmountToPurchase = amount,
                CurrencyId = BrastelConfig.CurrencyId.Gem,
            },
            updateAllLocalWallets: true);

    /// <summary>
    /// Doesn't wait for the login; a test that needs it waits itself. The player is remembered so
    /// that DisposeAsync can end it.
    /// </summary>
    private Player Join(string name)
    {
        var player = new Player(Path.Combine(folder, name), service.Address, service.SecretsPath, files =>
        [
            new UserStateMethods(new Progress(files)),
            new HappeningsMethods(new HappeningsPersistedData(files)),
        ]);
        players.Add(player);
        return player;
    }

    private sealed class Level : UserStateData;

    private sealed class Progress(IPersistence files) : UserStatePersistedData<Level>(files, "private_state", UserStateType.PrivateClientReadWrite)
    {
        public bool Merged { get; private set; }

        /// <summary>
        /// On the first merge the service may have nothing stored, hence the nullable argument. The
        /// answer is the same either way: the local state is to be written.
        /// </summary>
        protected override ServerAction UpdateFromServerData(Level? serverData)
        {
            Merged = true;
            return ServerAction.WriteLocalState;
        }
    }
}
