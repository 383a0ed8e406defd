/*
 * Runs accounts against a real TestService: opening, moving, recovering, naming, banning and
 * forgetting them. xUnit makes a new object for each test, so each one starts with a service and
 * store of its own. Stranger gives a client without an account and Join one that has it; Ask
 * returns the answer to a request and RefusalOf the text of its refusal. Time passes when a test
 * advances the clock, and InStore reaches past the requests into the database.
 */
using MorlenConnector;

namespace Service.Tests;

public sealed class AccountTests : IAsyncLifetime
{
    /// <summary>
    /// Filled by InitializeAsync, which xUnit awaits before the test method runs.
    /// </summary>
    private TestService service = null!;

    public async Task InitializeAsync() => service = await TestService.Start();

    public async Task DisposeAsync() => await service.DisposeAsync();

    [Fact]
    public async Task ADeviceOpensExactlyOneAccount()
    {
        using var client = service.Stranger();
        // A device that is not known gets an empty list and no refusal, and asking does not open
        // an account.
        Assert.Empty((await client.Ask(new RequestIdentify { advertisingId = "" })).users!);

        await client.Register();
        var first = client.Id;
        // Registering again from the same device must lead back to the first account, or a
        // repeated request would leave the player with a second, empty one.
        await client.Register();
        Assert.Equal(first, client.Id);

        var known = await client.Ask(new RequestIdentify { walletCurrencies = [10], advertisingId = "" });
        var found = Assert.Single(known.users!);
        Assert.Equal(first, found.user!.userId);
        Assert.Equal(10, Assert.Single(found.wallets!).currency);

        using var other = service.Stranger();
        Assert.Empty((await other.Ask(new RequestIdentify { advertisingId = "" })).users!);
    }

    [Fact]
    public async Task SessionsSurviveARestart()
    {
        using var client = await service.Join("Anna");
        await service.Restart();
        // The new client takes over only the id and the session, so the restarted service must
        // know the session from its store and not from memory.
        using var again = service.Stranger();
        (again.Id, again.Session) = (client.Id, client.Session);
        Assert.Equal(client.Id, (await again.Ask(new RequestUnregisterPushId())).userId);
    }

    [Fact]
    public async Task ACodeMovesAnAccountToAnotherDeviceOnce()
    {
        using var old = await service.Join("Anna");
        var token = await old.Ask(new RequestGenerateAccountToken());
        Assert.Equal(9, token.token!.Length);
        Assert.Equal(new DateTimeOffset(service.Clock.UtcNow).AddMinutes(10).ToUnixTimeMilliseconds(), token.expiration);

        using var next = await service.Join("Bert");
        // People type codes by hand, so small letters and a blank after the third character must
        // not matter.
        var typed = token.token.ToLowerInvariant().Insert(3, " ");
        // The same request object may be sent again, as after a lost answer, and still gets the
        // account. A new request with the same code is refused, because the code is used up.
        var request = new RequestReadUserWithAccountToken(typed).CountOnce();
        Assert.Equal(old.Id, (await next.Ask(request)).userId);
        Assert.Equal("invalid account token", await next.RefusalOf(new RequestReadUserWithAccountToken(typed).CountOnce()));
        await next.Login(await next.Ask(request));
        Assert.Equal(old.Id, next.Id);
        Assert.Equal("invalid account token", await next.RefusalOf(new RequestReadUserWithAccountToken(typed)));

        var known = await next.Ask(new RequestIdentify());
        // The device now belongs to the moved account alone; the one it was registered with before
        // is no longer listed.
        Assert.Equal(old.Id, Assert.Single(known.users!).user!.userId);
        // The old device keeps its session, so moving an account does not log it out there.
        Assert.NotEmpty((await old.Ask(new RequestGetMultipleBalances())).wallet!);
    }

    [Fact]
    public async Task AnExpiredCodeOpensNothing()
    {
        using var old = await service.Join();
        var token = await old.Ask(new RequestGenerateAccountToken());
        // The clock counts in seconds, and eleven minutes is one more than the code lives.
        service.Clock.Advance(11 * 60);
        Assert.Equal("invalid account token", await old.RefusalOf(new RequestReadUserWithAccountToken(token.token)));
    }

    [Fact]
    public async Task AccountsThatNobodyPlaysWithAreForgotten()
    {
        using var passer = await service.Join("Anna");
        using var player = await service.Join("Bert");
        // A login does not count as playing, a win does. After 61 days only the player with the
        // win is left.
        await passer.Ask(new RequestUpdateStatistics { statisticUpdates = [new() { name = "logins:default", value = 1 }] });
        await player.Ask(new RequestUpdateStatistics { statisticUpdates = [new() { name = "totalwins:default", value = 1 }] });
        await service.TidyUp();
        service.Clock.Advance(61 * 24 * 60 * 60);
        await service.TidyUp();
        Assert.Equal(player.Id, service.InStore("select group_concat(id) from players"));
    }

    [Fact]
    public async Task ALostAccountComesBackByMail()
    {
        using var old = await service.Join();
        await old.Ask(new RequestUpdateUserDict { user = new() { ["email"] = "Anna@Example.org" } });
        using var next = service.Stranger();
        var onScreen = await old.Ask(new RequestGenerateAccountToken());
        // Recovery takes two steps: the first looks the account up by mail address in any case,
        // the second sends the code. Together they may leave only one file in the outbox.
        await next.Ask(new RequestUserRecoveryWithEmailAndAccountToken { user = new SessionUser { email = "anna@example.org" } });
        await next.Ask(new RequestResetPassword { user = new SessionUser { userId = old.Id } });

        var mail = await File.ReadAllTextAsync(Assert.Single(Directory.GetFiles(Path.Combine(service.Folder, "data", "outbox"))));
        // The code is the last word of the mail, so text added after it would break this line.
        var account = await next.Ask(new RequestReadUserWithAccountToken(mail.Trim().Split(' ')[^1]));
        Assert.Equal(old.Id, account.userId);
        // The code shown earlier on the old device still works, so sending one by mail does not
        // cancel it.
        Assert.Equal(old.Id, (await next.Ask(new RequestReadUserWithAccountToken(onScreen.token))).userId);
        Assert.Equal("user_not_found", await next.RefusalOf(
            new RequestUserRecoveryWithEmailAndAccountToken { user = new SessionUser { email = "nobody@example.org" } }));
        using var other = await service.Join("Bert");
        Assert.Equal("user_has_no_email", await next.RefusalOf(new RequestResetPassword { user = new SessionUser { userId = other.Id } }));
    }

    [Fact]
    public async Task ABanEndsWhatIsUnderWay()
    {
        using var client = await service.Join();
        // The ban is written straight to the store while the client holds a valid session. It must
        // take hold at the next request and not just at the next login.
        service.InStore("update players set banned = 1");
        Assert.Equal("invalid session", await client.RefusalOf(new RequestGetMultipleBalances()));
    }

    /// <summary>
    /// These names hold invisible characters, a mark that turns the reading direction so that
    /// "annA" looks like "Anna", or markup. The service refuses them and does not tidy them up.
    /// </summary>
    [Theory]
    [InlineData("\u200B")]
    [InlineData("An\u200Bna")]
    [InlineData("\u202EannA")]
    [InlineData("\u3164")]
    [InlineData("\uFE0F")]
    [InlineData("<b>Anna")]
    public async Task ANameMustBeWhatItLooksLike(string name)
    {
        using var client = await service.Join();
        Assert.Equal("invalid teamname", await client.RefusalOf(Name(name)));
    }

    [Fact]
    public async Task ANameIsFoundInAnyCaseAndSpelling()
    {
        using var asa = await service.Join("Åsa");
        using var other = await service.Join("Åsa B");
        // The name is searched in small letters, with å spelled as a plus a combining ring. It
        // must match the composed Å, and "Åsa B" must not count as a second hit.
        Assert.Equal(asa.Id, (await other.Ask(new RequestFindFriend { user = new SessionUser { username = "a\u030Asa" } })).userId);
    }

    [Fact]
    public async Task OnlyTheRightPasswordLogsIn()
    {
        using var client = await service.Join("Anna");
        // Identifying returns the account along with its password, which is what lets the device
        // log in without asking the player.
        var account = Assert.Single((await client.Ask(new RequestIdentify())).users!).user!;
        Assert.Equal(client.Id, (await client.Login(account)).userId);
        account.password = "guess";
        Assert.Equal("wrong password", await client.RefusalOf(new RequestLogin { user = account }));
        // The password is still wrong here, so the answer shows that the name is checked first.
        account.username = "nobody#0000";
        Assert.Equal("unknown username", await client.RefusalOf(new RequestLogin { user = account }));
    }

    [Fact]
    public async Task NamesKeepTheirDigitsAndTheirManners()
    {
        using var client = await service.Join("Anna");
        // The digits stay with the account when it takes the same name again or a new one, and
        // blanks around the name are cut off.
        var same = await client.Ask(Name("Anna"));
        Assert.Equal($"Anna#{same.userNameDigitTag}", same.username);
        Assert.Equal(same.username, (await client.Ask(Name("Anna"))).username);
        Assert.Equal($"Zoë#{same.userNameDigitTag}", (await client.Ask(Name(" Zoë "))).username);
        using var other = await service.Join("Mia");
        // The other player's search name is set by hand so that a clash on "mia" with these digits
        // is certain. Only then must the service hand out new digits.
        service.InStore($"update players set searchName = 'mia#{same.userNameDigitTag}' where id = {other.Id}");
        Assert.NotEqual(same.userNameDigitTag, (await client.Ask(Name("Mia"))).userNameDigitTag);
        Assert.Equal("explicit content", await client.RefusalOf(Name("arse hole")));
        Assert.Equal("invalid teamname", await client.RefusalOf(Name("A#1")));
        Assert.Equal("invalid teamname", await client.RefusalOf(Name("")));
    }

    [Fact]
    public async Task PlayersChangeOnlyWhatIsTheirs()
    {
        using var anna = await service.Join("Anna");
        using var bert = await service.Join("Bert");
        // A player's own id is accepted, and the avatar is changed. The fields payer and banned
        // are ignored without a refusal, so the rest of the request still counts.
        var changed = await anna.Ask(new RequestUpdateUserDict
        {
            user = new() { ["userId"] = anna.Id, ["avatarId2"] = 3, ["payer"] = true, ["banned"] = true },
        });
        Assert.Equal((3, false, false), (changed.avatarId2, changed.payer, changed.banned));
        Assert.Equal("wrong user", await anna.RefusalOf(new RequestUpdateUserDict { user = new() { ["userId"] = bert.Id } }));
        Assert.Equal("entity not found", await anna.RefusalOf(
            new RequestUpdateUserDict { user = new() { ["applicationAvatarUrl"] = "http://example.org/pictures/x" } }));

        await bert.Ask(new RequestUpdateUserDict { user = new() { ["email"] = "bert@example.org" } });
        // Mail addresses are compared without regard to case, so capitals do not make room for a
        // second account.
        Assert.Equal("email already registered", await anna.RefusalOf(
            new RequestUpdateUserDict { user = new() { ["email"] = "BERT@example.org" } }));
    }

    [Fact]
    public async Task OthersSeeNothingPrivate()
    {
        using var anna = await service.Join("Anna");
        using var bert = await service.Join("Bert");
        await bert.Ask(new RequestUpdateUserDict { user = new() { ["email"] = "bert@example.org" } });

        // A name without digits is enough as long as one player bears it. The search therefore has
        // to come before the namesake joins, after which the same request is refused.
        var found = await anna.Ask(new RequestFindFriend { user = new SessionUser { username = "bert" } });
        Assert.Equal(bert.Id, found.userId);
        using var namesake = await service.Join("Bert");
        Assert.Equal("several_users_found", await anna.RefusalOf(new RequestFindFriend { user = new SessionUser { username = "bert" } }));
        Assert.Equal(
            (null, null, null, null, null),
            (found.password, found.session, found.email, found.deviceId, found.firebaseToken));
    }

    /// <summary>
    /// The name goes into userNameForTag without digits, since the service adds those itself.
    /// </summary>
    private static RequestUpdateUsername Name(string name) => new() { user = new SessionUser { userNameForTag = name } };
}
