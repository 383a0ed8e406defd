/*
 * Answers the requests about clans, each tied to its handler by Map. Handlers that change
 * something run inside database.Change, those that look something up inside database.Read. Create
 * and Execute both carry out their actions through Apply, and they and Refresh answer through
 * Result, which adds the chat for members. Whatever isn't allowed is thrown as Refused, which ends
 * the handler at once.
 */
using System.Text.Json;
using MorlenConnector;
using Service.Http;
using Service.Players;
using Service.Store;
using static MorlenConnector.ClanRequests;

namespace Service.Social;

/// <summary>Open groups of players. One is made, found, joined, talked in and left; nobody runs it further than that.</summary>
public sealed class Clans(Database database, Names names)
{
    /// <summary>
    /// ListActions offers these ids to clients and Apply matches them when they come back, so both
    /// depend on the same values.
    /// </summary>
    private const string Join = "MembershipMaxMembersLimit";
    private const string Leave = "MembershipLeave";
    private const string Say = "ChatMessageSend";
    private const string MemberCount = "memberCount";
    private const string Empty = "{}";
    private const long TemplateId = 1;

    public void Map(Routes routes)
    {
        routes.Add<RequestAllAvailableClanActions, ClanActions>(ListActions);
        routes.Add<RequestAllAvailableClanTemplates, ClanTemplates>(ListTemplates);
        routes.Add<RequestCreateClan, ClanResult>(Create);
        routes.Add<RequestExecuteActions, ClanResult>(Execute);
        routes.Add<RefreshClan, ClanResult>(Refresh);
        routes.Add<ClanSearchRequest, ClanSearchResult>(Search);
        routes.Add<ClanDeleteRequest, Response>(Delete);
    }

    private static ClanActions ListActions(RequestAllAvailableClanActions request, Caller caller) => new()
    {
        status = CachedResponse.Fresh,
        AvailableActionsList =
        [
            new("Join the clan, where a seat is free", new(Join)),
            new("Leave the clan", new(Leave)),
            new("Say something to all members", new(Say)),
        ],
    };

    private static ClanTemplates ListTemplates(RequestAllAvailableClanTemplates request, Caller caller) => new()
    {
        status = CachedResponse.Fresh,
        AvailableTemplatesList =
        [
            new ClanTemplate
            {
                ApplicationId = People.ApplicationId,
                TemplateId = TemplateId,
                MaxMembers = Limits.ClanMembers,
                StaticDictionary = Empty,
                SearchDefinitions = [new("members", new(MemberCount))],
            },
        ],
    };

    private Task<ClanResult> Create(RequestCreateClan request, Caller caller)
    {
        // Template and name are checked before the database is entered.
        var name = request.TemplateId == TemplateId ? names.Check(request.clanName) : throw Refused.NotFound("Clan template");
        return database.Change(tables =>
        {
            // A repeated request skips the change and is answered with the clan the caller is in
            // now, so a retry makes no second clan.
            if (tables.Attempts.IsFirst(caller.Id, request))
            {
                var id = tables.Clans.Add(name, TemplateId, Utils.GetEpochTimestamp()) ?? throw Refused.Bad("A clan has that name already.");
                // The join goes first: it makes the creator a member, which Describe needs for a
                // leader and Apply needs before the request's own actions, such as a message. The
                // limit counts only those further actions.
                Apply(tables, id, [new(new(Join), ""), .. request.actionInvocations.AtMost(Limits.ClanActions)], caller);
            }

            return Result(tables, tables.Clans.Of(caller.Id), caller);
        });
    }

    /// <summary>Who was the last to leave is answered without a clan.</summary>
    private Task<ClanResult> Execute(RequestExecuteActions request, Caller caller) => database.Change(tables =>
    {
        if (tables.Attempts.IsFirst(caller.Id, request))
        {
            Apply(tables, request.ClanId, request.actionInvocations.AtMost(Limits.ClanActions), caller);
        }

        // Looked up without refusing, because a Leave just carried out may have ended the clan;
        // Result accepts null.
        return Result(tables, tables.Clans.Find(request.ClanId), caller);
    });

    private ClanResult Refresh(RefreshClan request, Caller caller) => database.Read(tables =>
    {
        // The whole answer is built even if the client is up to date, since its timestamp is what
        // gets compared. When they are equal, the reply starts from an empty ClanResult.
        var result = Result(tables, Find(tables, request.clanId), caller);
        return result.cacheTimestamp != request.cacheTimestamp ? result : Freshness.StillGood(new ClanResult(), result);
    });

    private ClanSearchResult Search(ClanSearchRequest request, Caller caller) => database.Read(tables =>
    {
        // Converted before any clan is looked at, so a bad expression is refused even when no clan
        // would be found.
        var conditions = request.searchExpressions.AtMost(Limits.ClanActions).ConvertAll(Condition);
        var candidates = string.IsNullOrWhiteSpace(request.clanName)
            ? tables.Clans.Newest(Limits.ClansSearched)
            : tables.Clans.Named(Names.Plain(request.clanName), Limits.ClansSearched);
        // The filters only narrow the rows fetched above. A maxPlayers of 0 or less sets no bound,
        // and all conditions must hold: GREATER_THAN 2 with LESS_THAN 5 leaves clans of 3 or 4.
        return new ClanSearchResult
        {
            status = CachedResponse.Fresh,
            SearchResult =
            [
                .. candidates.Select(row => Describe(tables, row))
                    .Where(clan => !request.onlyClansWithOpenSeats || clan.MemberCount < clan.MaxMembers)
                    .Where(clan => request.maxPlayers <= 0 || clan.MemberCount <= request.maxPlayers)
                    .Where(clan => conditions.TrueForAll(holds => holds(clan.MemberCount))),
            ],
        };
    });

    private Task<Response> Delete(ClanDeleteRequest request, Caller caller) => database.Change(tables =>
    {
        // True only when the caller is the one and only member, so outsiders and leaders with
        // company are both refused.
        if (!tables.Clans.Members(Find(tables, request.clanId).Id).SequenceEqual([caller.Id]))
        {
            throw Refused.Bad("Only a leader who is alone may delete a clan.");
        }

        // For a sole member, deleting is the same step as the Leave action.
        tables.Clans.Leave(caller.Id);
        return new Response { status = CachedResponse.Fresh };
    });

    /// <summary>
    /// Carries out the actions in order, each on the state left by the one before: Join then Say
    /// works for a newcomer, Leave then Say is refused.
    /// </summary>
    private static void Apply(Tables tables, long clanId, List<ClanApiInvocation> actions, Caller caller)
    {
        foreach (var (action, argument) in actions)
        {
            // Clan and membership are looked up anew for each action, because an earlier one may
            // have changed either.
            tables.Clans.Touch(Find(tables, clanId).Id, Utils.GetEpochTimestamp());
            var own = tables.Clans.Of(caller.Id)?.Id;
            switch (action?.Id)
            {
                // Must stand before the next two cases: joining one's own clan does nothing, even
                // when it is full.
                case Join when own == clanId:
                    break;
                case Join when own != null:
                    throw Refused.Bad("The player is in another clan.");
                case Join when tables.Clans.Members(clanId).Count >= Limits.ClanMembers:
                    throw Refused.Bad("The clan is full.");
                case Join:
                    tables.Clans.Join(clanId, caller.Id);
                    break;
                // Also catches callers without a clan, whose own is null. The two cases below can
                // therefore rely on membership.
                case Leave or Say when own != clanId:
                    throw Refused.Bad("Only members may do that.");
                case Leave:
                    tables.Clans.Leave(caller.Id);
                    break;
                case Say:
                    tables.Clans.AddMessage(clanId, caller.Id, Chat.CheckMessage(argument));
                    break;
                // An invocation without an action lands here too, as its id is null.
                default:
                    throw new Refused(Refused.NotOffered, "Clans here can be joined, talked in and left, and no more.");
            }
        }
    }

    /// <summary>
    /// Makes a test of the member count from one expression. The argument must be a JSON number
    /// that fits an int, so 2.5 or "3" in quotes is refused, and so is an unknown operator, before
    /// any test runs.
    /// </summary>
    private static Predicate<int> Condition(ClanSearchExpression expression)
    {
        if (expression.parameter != MemberCount || expression.argument is not JsonElement { ValueKind: JsonValueKind.Number } argument
            || !argument.TryGetInt32(out var number))
        {
            throw Refused.Bad("Clans are searched by their number of members.");
        }

        return expression.@operator switch
        {
            "EQUALS" => count => count == number,
            "GREATER_THAN" => count => count > number,
            "LESS_THAN" => count => count < number,
            _ => throw Refused.Bad("No such operator is known."),
        };
    }

    /// <summary>The talk is for the members, and each is spared those whom they have blocked.</summary>
    private static ClanResult Result(Tables tables, ClanRow? row, Caller caller)
    {
        var result = new ClanResult { clan = row == null ? null : Describe(tables, row) };
        // Others get the clan without its messages. The lookup needs ClanMember to compare by
        // value, since a new one is made for it.
        if (result.clan is { } clan && clan.Members!.Contains(new ClanMember(caller.Id)))
        {
            var blocked = tables.Blocks.Of(caller.Id).ToHashSet();
            clan.Chat.Messages = [.. tables.Clans.Messages(clan.Id)
                .Where(message => !blocked.Contains(message.SenderId))
                .Select(message => new ClanMessage(message.SenderId, message.Time, message.Text, []))];
            // Taken from the messages left after blocking, so a blocked sender's message doesn't
            // move it; 0 when none are left.
            clan.Chat.LastUpdateOfChat = clan.Chat.Messages.LastOrDefault()?.Timestamp ?? 0;
        }

        // Comes last, when clan and chat are filled in.
        Freshness.Mark(result, null);
        return result;
    }

    private static Clan Describe(Tables tables, ClanRow row)
    {
        // Must not be empty, since the first member is given as leader. The leader isn't stored in
        // the row but follows from the order of members.
        var members = tables.Clans.Members(row.Id);
        return new Clan
        {
            Id = row.Id,
            Name = row.Name,
            Members = members.ConvertAll(member => new ClanMember(member)),
            Leader = members[0],
            MemberCount = members.Count,
            MaxMembers = Limits.ClanMembers,
            PublicDictionary = Empty,
            ClanDictionary = Empty,
            StaticDictionary = Empty,
            Moderators = [],
            NonMemberActionList = [],
            Created = row.Created,
            Updated = row.Updated,
        };
    }

    /// <summary>
    /// Refuses an unknown clan, where tables.Clans.Find alone gives null.
    /// </summary>
    private static ClanRow Find(Tables tables, long id) => tables.Clans.Find(id) ?? throw Refused.NotFound("Clan");
}
