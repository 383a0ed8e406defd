using System.Security.Cryptography;
using MorlenConnector;
using Service.Http;
using Service.Push;
using Service.Store;

namespace Service.Social;

/// <summary>Links with which players invite others. Each player counts once, for the first who brought them.</summary>
public sealed class Invites(Database database)
{
    public void Map(Routes routes)
    {
        routes.Add<CreateShareLinkRequest, ShareTheLoveResponse>(async (_, caller) =>
            new ShareTheLoveResponse { status = CachedResponse.Fresh, link = $"quintle://invite?invitedby={await Reference(caller)}" });
        routes.Add<CreateShareLinkReferenceRequest, ShareTheLoveLinkReferenceResponse>(async (_, caller) =>
            new ShareTheLoveLinkReferenceResponse { status = CachedResponse.Fresh, linkReference = await Reference(caller) });
        routes.Add<CreateInstallationAttributionRequest, Response>(Attribute);
        routes.Add<InstallCountRequest, InstallCountResponse>(Count);
    }

    /// <summary>Who knows it can become the player's friend, so it can't be guessed.</summary>
    private Task<string> Reference(Caller caller) =>
        database.Change(tables => tables.Invites.Reference(caller.Id, RandomNumberGenerator.GetHexString(24, lowercase: true)));

    private InstallCountResponse Count(InstallCountRequest request, Caller caller) =>
        new() { status = CachedResponse.Fresh, installCount = database.Read(tables => tables.Invites.Installs(caller.Id)) };

    private Task<Response> Attribute(CreateInstallationAttributionRequest request, Caller caller) => database.Change(tables =>
    {
        var inviter = tables.Invites.Owner(request.linkReference ?? "") ?? throw Refused.NotFound("Invite link");
        // The caller's own link is refused before Credit runs. Credit answers with the inviter
        // that counts for the caller, so a link from anybody else is refused, while repeating the
        // same inviter passes.
        if (inviter == caller.Id || tables.Invites.Credit(caller.Id, inviter) != inviter)
        {
            throw Refused.Bad("A player is invited once, and by somebody else.");
        }

        // A block between the two prevents only the friendship; the credit above stands.
        if (request.beFriends && !tables.Blocks.Between(caller.Id, inviter))
        {
            Befriend(tables, caller.Id, inviter, caller);
            Befriend(tables, inviter, caller.Id, caller);
        }

        return new Response { status = CachedResponse.Fresh };
    });

    private static void Befriend(Tables tables, long playerId, long friendId, Caller caller)
    {
        // Each direction is checked against its own player's count. If one list is full and the
        // other isn't, the friendship is entered on one side only.
        if (tables.Follows.Count(playerId) < Limits.Follows)
        {
            tables.Follows.Add(playerId, friendId, Utils.GetEpochTimestamp());
            News.Tell(tables, playerId, News.FriendList, caller);
        }
    }
}
