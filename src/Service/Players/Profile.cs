/*
 * Lets players change their own fields and name, and answers with the player as People.Own shows
 * them. Update walks through the fields that were sent, converts each value with Text, Number or
 * Small, and writes the player once at the end. Rename works apart from it, since a name and its
 * digits must be unique together. The requests about push ids change nothing in the store.
 */
using System.Text.Json;
using MorlenConnector;
using Service.Http;
using Service.Store;

namespace Service.Players;

/// <summary>What players change about themselves.</summary>
public sealed class Profile(Database database, Names names)
{
    /// <summary>
    /// Stands in for a field value that isn't JSON. Text reads it as null, which clears a field,
    /// while Number refuses it.
    /// </summary>
    private static readonly JsonElement Nothing = JsonElement.Parse("null");

    public void Map(Routes routes)
    {
        routes.Add<RequestUpdateUserDict, SessionUser>(Update);
        routes.Add<RequestUpdateUsername, SessionUser>(Rename);
        routes.Add<RequestRegisterPushId, SessionUser>((request, caller) => KeepNoPushId(request.user, caller));
        // With null in place of the user, the answer carries no tokens.
        routes.Add<RequestUnregisterPushId, SessionUser>((request, caller) => KeepNoPushId(null, caller));
    }

    /// <summary>
    /// Returns the checked address, or refuses it if another player has it. Sending one's own
    /// present address again is allowed.
    /// </summary>
    public static string CheckEmail(Tables tables, long playerId, string wanted)
    {
        var email = Email.Check(wanted);
        return tables.Players.FindByEmail(email) is { } owner && owner.Id != playerId
            ? throw new Refused(ServerError.EMAIL_ALREADY_REGISTERED)
            : email;
    }

    /// <summary>Changes the fields that belong to the player. Others, such as having paid, are the service's own.</summary>
    private Task<SessionUser> Update(RequestUpdateUserDict request, Caller caller) => database.Change(tables =>
    {
        var player = tables.Players.Find(caller.Id)!;
        // A request without a user gives no fields, and the player is then written back unchanged.
        foreach (var (field, value) in Fields(request))
        {
            switch (field)
            {
                // Only a foreign id is refused. The caller's own id matches no case and is passed
                // over, as are fields that aren't named here.
                case "userId" when Number(value) != caller.Id:
                    throw new Refused(ServerError.WRONG_USER);
                case "email":
                    // Null or an empty text takes the address away, without a check.
                    player.Email = Text(value) is { Length: > 0 } email ? CheckEmail(tables, caller.Id, email) : null;
                    break;
                case "locale":
                    player.Locale = Text(value);
                    break;
                case "sex":
                    player.Sex = Text(value);
                    break;
                case "avatarId":
                    player.AvatarId = Small(value);
                    break;
                case "avatarId2":
                    player.AvatarId2 = Small(value);
                    break;
                case "applicationAvatarUrl":
                    player.PictureId = Pictures.Choose(tables, caller.Id, Text(value));
                    break;
            }
        }

        // Reached only if no field was refused, so the player's row isn't updated with half of a
        // request.
        tables.Players.Update(player);
        return People.Own(tables, caller);
    });

    /// <summary>The digits stay where they can: others have written them down, and a request may arrive twice.</summary>
    private Task<SessionUser> Rename(RequestUpdateUsername request, Caller caller)
    {
        var name = names.Check(request.user?.userNameForTag);
        return database.Change(tables =>
        {
            var player = tables.Players.Find(caller.Id)!;
            // Anna#1234 who becomes Bob stays 1234 unless somebody else is Bob#1234. If the same
            // request comes again, the owner found is the caller, and the digits stay. A player
            // without digits gets a free tag.
            var isFree = player.DigitTag is { } digits
                && (tables.Players.FindByFullName($"{name}#{digits}") is not { } owner || owner.Id == caller.Id);
            tables.Players.Rename(caller.Id, name, isFree ? player.DigitTag! : names.FreeTag(tables, name));
            return People.Own(tables, caller);
        });
    }

    /// <summary>Pushes go over the clients' own connections and need no id; a client only wants to hear its own again.</summary>
    private SessionUser KeepNoPushId(SessionUser? sent, Caller caller) => database.Read(tables =>
    {
        var user = People.Own(tables, caller);
        user.deviceToken = sent?.deviceToken;
        user.firebaseToken = sent?.firebaseToken;
        return user;
    });

    private static IEnumerable<KeyValuePair<string, JsonElement>> Fields(RequestUpdateUserDict request) =>
        request.user?.Select(field => KeyValuePair.Create(field.Key, field.Value as JsonElement? ?? Nothing)) ?? [];

    /// <summary>
    /// JSON null comes back as null and isn't an error. Other kinds than text make GetString throw,
    /// which becomes a refusal.
    /// </summary>
    private static string? Text(JsonElement value)
    {
        try
        {
            var text = value.GetString();
            return text?.Length > Limits.ProfileText ? throw Refused.Bad("The text is too long.") : text;
        }
        catch (InvalidOperationException)
        {
            throw Refused.Bad("A text was expected.");
        }
    }

    /// <summary>
    /// The kind is tested first because TryGetInt64 throws for anything but a number. For a number
    /// such as 3.5 it returns false, and the value is refused.
    /// </summary>
    private static long Number(JsonElement value) =>
        value.ValueKind == JsonValueKind.Number && value.TryGetInt64(out var number)
            ? number
            : throw Refused.Bad("A whole number was expected.");

    /// <summary>
    /// The range is checked before the cast, which would otherwise wrap: 2147483648 would turn into
    /// -2147483648.
    /// </summary>
    private static int Small(JsonElement value) =>
        Number(value) is >= int.MinValue and <= int.MaxValue and var number ? (int)number : throw Refused.Bad("The number is too large.");
}
