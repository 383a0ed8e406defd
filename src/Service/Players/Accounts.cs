/*
 * Creates accounts, finds them again and lets players in. A device is recognised by the key of its
 * id, and the methods that recognise it give the client a new password through WithNewPassword;
 * the client must then call Login, which alone opens a session. For another device, NewToken makes
 * a code that lives ten minutes, shown in the game or sent by mail, and OpenWithToken exchanges it
 * for a password. The tables hold keys of device ids and codes, not the plain values. Sending mail
 * stays outside the database change.
 */
using MorlenConnector;
using Service.Http;
using Service.Money;
using Service.Store;

namespace Service.Players;

/// <summary>
/// The ways to an account. A device opens exactly one: the one that was last used on it. Nothing public does.
/// </summary>
public sealed class Accounts(Database database, Names names, Wallets wallets, Mails mails)
{
    /// <summary>
    /// Sets the stored expiry and is also given to the mail, so both speak of the same time.
    /// </summary>
    private static readonly TimeSpan TokenLife = TimeSpan.FromMinutes(10);

    private readonly Guesses codes = new(Limits.CodeGuesses);
    /// <summary>
    /// Shared by Register and Login, so attempts at both add up.
    /// </summary>
    private readonly Guesses chosenPasswords = new(Limits.ChosenPasswords);

    public void Map(Routes routes)
    {
        routes.Add<RequestIdentify, IdentifyResponse>(Identify);
        routes.Add<RequestDeviceLogin, SessionUser>(IdentifyDevice);
        routes.Add<RequestAutoRegister, SessionUser>(AutoRegister).Costs(Limits.CostOfAnAccount);
        routes.Add<RequestRegister, SessionUser>(Register).Costs(Limits.CostOfAnAccount);
        routes.Add<RequestLogin, SessionUser>(Login);
        routes.Add<RequestFacebookLogin, SessionUser>(RefuseSocialLogin);
        routes.Add<RequestGenerateAccountToken, AccountTokenResponse>(GenerateToken);
        routes.Add<RequestReadUserWithAccountToken, SessionUser>(OpenWithToken);
        routes.Add<RequestUserRecoveryWithEmailAndAccountToken, Response>(Recover).Costs(Limits.CostOfAMail);
        routes.Add<RequestResetPassword, SessionUser>(ResetPassword).Costs(Limits.CostOfAMail);
    }

    public void TidyUp()
    {
        codes.TidyUp();
        chosenPasswords.TidyUp();
    }

    private Task<IdentifyResponse> Identify(RequestIdentify request, Caller caller) => database.Change(tables =>
    {
        // An unknown device is no error here: the client gets an empty list and can go on to
        // register. IdentifyDevice refuses in the same case.
        if (PlayerOfDevice(tables, caller) is not { } player)
        {
            return new IdentifyResponse { users = [] };
        }

        var user = WithNewPassword(tables, player, caller);
        // An empty list makes wallets.Of return all currencies.
        var asked = request.walletCurrencies ?? [];
        return new IdentifyResponse { users = [new SessionUserAndWallet { user = user, wallets = wallets.Of(tables, player.Id, asked) }] };
    });

    private Task<SessionUser> IdentifyDevice(RequestDeviceLogin request, Caller caller) => database.Change(tables =>
    {
        // The same caller must serve for the lookup and the password; otherwise the password would
        // be stored for a device other than the one recognised.
        var here = caller.On(request.user);
        var player = PlayerOfDevice(tables, here) ?? throw new Refused(ServerError.USER_NOT_FOUND);
        return WithNewPassword(tables, player, here);
    });

    /// <summary>A client that lost the answer, or couldn't read it, asks again: the device keeps its account.</summary>
    private Task<SessionUser> AutoRegister(RequestAutoRegister request, Caller caller) => database.Change(tables =>
    {
        var here = caller.On(request.user);
        // AddPlayer runs only if the device has no account. A repeated request thus brings a new
        // password for the same player, not a second account with another start amount.
        return WithNewPassword(tables, PlayerOfDevice(tables, here) ?? AddPlayer(tables, here, request.acceptedTerms), here);
    });

    private Task<SessionUser> Register(RequestRegister request, Caller caller)
    {
        var wanted = request.user ?? throw Refused.Bad("A user is missing.");
        var name = names.Check(wanted.userNameForTag ?? wanted.username);
        if (string.IsNullOrEmpty(wanted.password))
        {
            throw new Refused(ServerError.WRONG_PASSWORD);
        }

        var here = caller.On(wanted);
        chosenPasswords.Count(caller);
        // Worked out before the change begins, so that the change holds nothing but work on the
        // tables.
        var password = Secrets.Store(wanted.password, chosenByPerson: true);
        return database.Change(tables =>
        {
            // Makes a new account even if the device has one already; the device then belongs to
            // the new one.
            var player = AddPlayer(tables, here, request.acceptedTerms);
            // Replaces the provisional name from AddPlayer. The tag is chosen in the same change
            // that stores it, so no other registration can take it in between.
            tables.Players.Rename(player.Id, name, names.FreeTag(tables, name));
            if (!string.IsNullOrWhiteSpace(wanted.email))
            {
                player.Email = Profile.CheckEmail(tables, player.Id, wanted.email);
                tables.Players.Update(player);
            }

            // Not bound to this device, unlike generated passwords, because its owner will type it
            // elsewhere too.
            tables.Credentials.AddPassword(player.Id, CredentialTable.AnyDevice, password);
            // Read again, because the player loaded above doesn't know the new name.
            return People.Own(tables, tables.Players.Find(player.Id)!, here, session: null);
        });
    }

    private Task<SessionUser> Login(RequestLogin request, Caller caller)
    {
        var known = request.user ?? throw new Refused(ServerError.UNKOWN_USERNAME);
        var here = caller.On(known);
        // The passwords are copied to a list, so that they can be compared after the read has
        // ended.
        var (player, passwords) = database.Read(tables => Find(tables, known) is { } found
            ? (found, tables.Credentials.Passwords(found.Id).ToList())
            : throw Stranger(tables, ServerError.UNKOWN_USERNAME, here));
        // False sorts before true, so generated passwords are tried first, and Any stops at the
        // first that fits. A client that logs in with its generated password therefore never uses
        // up an attempt at the chosen one.
        if (!passwords.OrderBy(stored => stored.IsChosenByPerson).Any(stored => Fits(known.password, stored, caller)))
        {
            throw database.Read(tables => Stranger(tables, ServerError.WRONG_PASSWORD, here));
        }

        // Comes after the password check, so that only somebody who knows the password learns of
        // the ban.
        if (player.Banned)
        {
            throw new Refused(ServerError.PLAYER_BANNED);
        }

        return database.Change(tables =>
        {
            // From now on the device opens this account, whichever it opened before.
            tables.Credentials.SetDevice(DeviceKey(here), player.Id);
            return People.Own(tables, player, here, Sessions.Open(tables, player.Id));
        });
    }

    /// <summary>The game forgets a removed player's documents, which would otherwise live on in its next account.</summary>
    private static Refused Stranger(Tables tables, string reason, Caller here) =>
        new(reason, tables.Credentials.HoldsRemovedPlayer(Secrets.KeyOf(here.DeviceId ?? "")) ? ServerError.ACCOUNT_REMOVED : "");

    private bool Fits(string? password, StoredPassword stored, Caller caller)
    {
        if (stored.IsChosenByPerson)
        {
            // Counted before the comparison, so right and wrong attempts weigh the same.
            chosenPasswords.Count(caller);
        }

        return Secrets.Fits(password ?? "", stored);
    }

    /// <summary>Who somebody is on a social network is public, and nobody here can check a claim to it.</summary>
    private static SessionUser RefuseSocialLogin(RequestFacebookLogin request, Caller caller) =>
        throw new Refused(ServerError.USER_NOT_FOUND, "Social login is not offered.");

    private Task<AccountTokenResponse> GenerateToken(RequestGenerateAccountToken request, Caller caller) => database.Change(tables =>
    {
        // Marked as not mailed, so that a code shown in the game doesn't keep SendToken from
        // sending one.
        var (token, expires) = NewToken(tables, caller.Id, mailed: false);
        return new AccountTokenResponse { token = token, expiration = expires };
    });

    /// <summary>Hands the account over to the device that asks. It still has to log in with what it gets.</summary>
    private Task<SessionUser> OpenWithToken(RequestReadUserWithAccountToken request, Caller caller)
    {
        // Counted before the lookup, so that wrong codes count too.
        codes.Count(caller);
        // Forgives how a person types: "ab12 cd34" becomes "AB12CD34". NewToken stores the key of
        // the code exactly as made, so codes must be made in capitals and without spaces, or none
        // would be found.
        var token = (request.token ?? "").Replace(" ", "").ToUpperInvariant();
        return database.Change(tables =>
        {
            // A request without an id gets one of its own, so that two of them aren't taken for
            // the same.
            var requestId = request.RequestId ?? Guid.NewGuid().ToString();
            var playerId = tables.Credentials.TakeToken(Secrets.KeyOf(token), requestId, Utils.GetEpochTimestamp())
                ?? throw new Refused(ServerError.INVALID_ACCOUNT_TOKEN);
            return WithNewPassword(tables, tables.Players.Find(playerId)!, caller);
        });
    }

    private async Task<Response> Recover(RequestUserRecoveryWithEmailAndAccountToken request, Caller caller)
    {
        await SendToken(request.user);
        return new Response { status = CachedResponse.Fresh };
    }

    private async Task<SessionUser> ResetPassword(RequestResetPassword request, Caller caller)
    {
        await SendToken(request.user);
        // Holds nothing of the account, since whoever asks has proved nothing yet.
        return new SessionUser();
    }

    /// <summary>Anybody may ask for it, so no second mail goes out while the code of the first is good.</summary>
    private async Task SendToken(SessionUser? lost)
    {
        var (token, owner) = await database.Change(tables =>
        {
            var player = (lost == null ? null : Find(tables, lost)) ?? throw new Refused(ServerError.USER_NOT_FOUND);
            if (player.Email == null)
            {
                throw new Refused(ServerError.USER_HAS_NO_EMAIL);
            }

            var isSent = tables.Credentials.HasMailedToken(player.Id, Utils.GetEpochTimestamp());
            // No token means that a mailed code is still good. The player is returned too, since
            // the mail is sent after the change.
            return (isSent ? null : NewToken(tables, player.Id, mailed: true).Token, player);
        });
        // Ends like a success: the player can use the code that was mailed before.
        if (token == null)
        {
            return;
        }

        try
        {
            // Sent only after the change has been kept, so the code works by the time it can be
            // read.
            mails.SendCode(owner, token, TokenLife);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Uses up the code that nobody received. If it stayed, HasMailedToken would hold back
            // another mail until it expired.
            await database.Change(tables => tables.Credentials.TakeToken(Secrets.KeyOf(token), "nobody", Utils.GetEpochTimestamp()));
            throw new Refused(ServerError.SENDING_EMAIL_FAILED);
        }
    }

    private static (string Token, long Expires) NewToken(Tables tables, long playerId, bool mailed)
    {
        var token = Secrets.NewAccountToken();
        // In milliseconds, like the timestamp: ten minutes add 600,000.
        var expires = Utils.GetEpochTimestamp() + (long)TokenLife.TotalMilliseconds;
        tables.Credentials.SetToken(Secrets.KeyOf(token), playerId, expires, mailed);
        return (token, expires);
    }

    /// <summary>
    /// The first field that is filled decides: name, then email, then id. A name that isn't found
    /// gives null, even if the email would have matched.
    /// </summary>
    private static Player? Find(Tables tables, SessionUser known) =>
        !string.IsNullOrEmpty(known.username) ? tables.Players.FindByFullName(known.username)
        : !string.IsNullOrEmpty(known.email) ? tables.Players.FindByEmail(known.email.Trim().ToLowerInvariant())
        : tables.Players.Find(known.userId);

    /// <summary>
    /// Null if the device is unknown, and also if its player no longer exists.
    /// </summary>
    private static Player? PlayerOfDevice(Tables tables, Caller caller) =>
        tables.Credentials.PlayerOfDevice(DeviceKey(caller)) is { } playerId ? tables.Players.Find(playerId) : null;

    private Player AddPlayer(Tables tables, Caller caller, bool acceptedTerms)
    {
        var id = tables.Players.Add(Names.New(), Utils.GetEpochTimestamp());
        // Needs the id from the line above, and is what lets a repeated AutoRegister find this
        // account.
        tables.Credentials.SetDevice(DeviceKey(caller), id);
        wallets.Fill(tables, id);
        if (acceptedTerms)
        {
            tables.Players.AcceptTerms(id, Utils.GetEpochTimestamp());
        }

        return tables.Players.Find(id)!;
    }

    private static SessionUser WithNewPassword(Tables tables, Player player, Caller caller)
    {
        var password = Secrets.NewPassword();
        // Only the stored form goes into the tables. The plain password exists just in this
        // answer, so a client that loses it has to ask for a new one.
        tables.Credentials.AddPassword(player.Id, DeviceKey(caller), Secrets.Store(password, chosenByPerson: false));
        var user = People.Own(tables, player, caller, session: null);
        user.password = password;
        return user;
    }

    /// <summary>
    /// Devices without an id would all share one key, and so one account; they are refused.
    /// </summary>
    private static string DeviceKey(Caller caller) => string.IsNullOrEmpty(caller.DeviceId)
        ? throw Refused.Bad("The device has no id.")
        : Secrets.KeyOf(caller.DeviceId);
}
