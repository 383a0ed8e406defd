using MorlenConnector;
using Service.Documents;
using Service.Http;
using Service.Store;

namespace Service.Players;

/// <summary>Describes players: to others by what everybody may see, to themselves completely.</summary>
public static class People
{
    /// <summary>The id of this game among its maker's.</summary>
    public const int ApplicationId = 1;

    /// <summary>The ids under which games of this kind know themselves, one an environment. Who lacks the right one is no friend.</summary>
    private static readonly int[] Applications = [ApplicationId, 2, 3];

    public static User Public(Tables tables, Player player, string address) => Fill(new User(), tables, player, address);

    /// <summary>Some replies about others have the form of an own account; its private fields stay empty.</summary>
    public static SessionUser PublicAsSession(Tables tables, Player player, string address) =>
        Fill(new SessionUser(), tables, player, address);

    /// <summary>The whole account. Clients replace all they know of it, so nothing may be missing.</summary>
    public static SessionUser Own(Tables tables, Caller caller) =>
        Own(tables, tables.Players.Find(caller.Id) ?? throw new Refused(ServerError.USER_NOT_FOUND), caller, caller.Session);

    public static SessionUser Own(Tables tables, Player player, Caller caller, string? session)
    {
        var user = Fill(new SessionUser(), tables, player, caller.Address);
        user.email = player.Email;
        user.session = session;
        user.deviceId = caller.DeviceId;
        user.locale = player.Locale;
        user.sex = player.Sex;
        user.payer = player.Payer;
        user.morlenTags = [];
        user.abTests = [];
        user.facebookIdsForBusiness = [];
        user.inventory = Inventory(tables, player.Id);
        user.blockedUsers = [.. tables.Blocks.Of(player.Id)];
        return user;
    }

    public static List<Item> Inventory(Tables tables, long playerId) =>
        [.. tables.Items.Of(playerId).Select(item => new Item { name = item.Name, count = item.Count })];

    public static string PictureAddress(string? pictureId, string address) =>
        pictureId == null ? "" : $"{address}{Pictures.Folder}{pictureId}";

    private static T Fill<T>(T user, Tables tables, Player player, string address) where T : User
    {
        user.userId = player.Id;
        user.username = player.Username;
        user.userNameForTag = player.NameForTag;
        user.userNameDigitTag = player.DigitTag;
        user.avatarId = player.AvatarId;
        user.avatarId2 = player.AvatarId2;
        user.applicationAvatarUrl = PictureAddress(player.PictureId, address);
        user.applications = [.. Applications];
        user.banned = player.Banned;
        user.publicClientReadState = tables.UserStates.Read(player.Id, UserStates.PublicRead, null);
        user.publicClientReadWriteState = tables.UserStates.Read(player.Id, UserStates.PublicReadWrite, null);
        return Freshness.Whole(user);
    }
}
