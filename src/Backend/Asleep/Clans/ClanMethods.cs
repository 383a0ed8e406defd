/*
 * Holds the player's clan with its id, members, waiting requests and two dictionaries, and sends
 * what the player does to it. Creation, refreshes and actions pass through TakeOver and then raise
 * OnClanRefreshedEvent, while joining and leaving change the fields without raising it. Calls on
 * the own clan throw until an id is known, from SetClanId, LoadClanFromCache or an answer that was
 * adopted. CreateClan and searches with expressions need SetCurrentTemplate first. Members are
 * read separately through UserMethods, since a clan lists only their ids.
 */
using System.Globalization;
using Base;
using MorlenConnector;

namespace BrastelApi.Clans;

/// <summary>The player's clan: found, made, joined, run and left. A game that has clans adds this to its modules.</summary>
public sealed class ClanMethods : BrastelMethods<ClanRequests>
{
    private readonly ClanDictionary publicDictionary = new();
    private readonly ClanDictionary clanDictionary = new();
    private ClanTemplate? currentTemplate;
    private List<ClanTemplate> templates = [];
    private Clan? clan;
    private ClanId? clanId;
    private List<User>? clanUsers;
    private List<User> requestUsers = [];
    private List<NonClanMemberRequest> membershipRequests = [];

    /// <summary>Raised when the answer to a creation, a refresh or an action has been taken over.</summary>
    public event Action<ClanResult>? OnClanRefreshedEvent;

    private ClanId CurrentId => clanId ?? throw new InvalidOperationException("The player is in no clan.");

    private Clan Current => clan ?? throw new InvalidOperationException("No clan has been read.");

    private ClanTemplate Template => currentTemplate ?? throw new InvalidOperationException("No clan template was chosen.");

    public override void Init(BrastelMethodsParams services)
    {
        base.Init(services);
        // Puts the own handler in front of those already subscribed, so that listeners find both
        // dictionaries up to date when they are called.
        OnClanRefreshedEvent = UpdateClanDictionaries + OnClanRefreshedEvent;
    }

    public override void OnLogin(LoginResult loginResult) => ListClanTemplates();

    /// <summary>Whoever logs in next has no business with this player's clan.</summary>
    public override void OnLogout(bool clearPersistence)
    {
        (clan, clanId, clanUsers, requestUsers, membershipRequests) = (null, null, null, [], []);
        // A result without a clan gives both dictionaries a null text, which they read as an empty
        // object.
        UpdateClanDictionaries(new ClanResult());
    }

    public Promise<ClanTemplates> ListClanTemplates() => Requests.ListClanTemplates().Then(reply =>
    {
        templates = reply.AvailableTemplatesList ?? [];
    });

    public List<ClanTemplate> GetClanTemplates() => templates;

    public void SetCurrentTemplate(ClanTemplate template) => currentTemplate = template;

    /// <summary>
    /// An id of 0 drops the clan that is held; with any other id it stays until a refresh replaces
    /// it.
    /// </summary>
    public void SetClanId(ClanId id) => (clanId, clan) = (id, id.clanId == 0 ? null : clan);

    public void LoadClanFromCache(ClanId id) => (clanId, clan) = (id, CopyOf(id)?.clan ?? clan);

    public Clan? GetClan() => clan;

    public bool IsMyClan(Clan other) => clan?.Id == other.Id;

    public bool IsUserInMyClan(long userId) => MembersOf(Current).Contains(userId);

    public bool IsUserInClan(Clan other) => MembersOf(other).Contains(UserMethods.GetUserId());

    /// <summary>
    /// Without a clan the comparison is between null and a number, which is false, so this can be
    /// asked at any time.
    /// </summary>
    public bool IsClanLeader() => clan?.Leader == UserMethods.GetUserId();

    public Promise<ClanResult> CreateClan(string name, List<IActionInvocationConvertable>? actions = null) =>
        Requests.CreateClan(Template.TemplateId, name, actions ?? []).Then(reply =>
        {
            // Taken over before the event, so that listeners who call GetClan get the new clan.
            TakeOver(reply);
            MorlenCache.DoCache<ClanResult>(reply);
            OnClanRefreshedEvent?.Invoke(reply);
        });

    /// <summary>The last copy shows at once.</summary>
    public Promise<ClanResult> RefreshClan()
    {
        // Throws before anything is sent when no clan id is set.
        var copy = CopyOf(CurrentId);
        clan = copy?.clan ?? clan;
        // Key and time stamp tell the service which copy is held here. Without a copy both are
        // null, just as in ReadClan, which skips Apply and so leaves the player's clan alone.
        return Requests.Refresh(CurrentId, copy?.cacheKey, copy?.cacheTimestamp).Select(Apply);
    }

    /// <summary>Looks at any clan, without making it the player's.</summary>
    public Promise<ClanResult> ReadClan(ClanId id) => Requests.Refresh(id, null, null);

    public Promise<ClanResult> Execute(List<IActionInvocationConvertable>? actions) => Requests.Execute(CurrentId, actions ?? []).Select(Apply);

    public Promise<ClanResult> Execute(params IActionInvocationConvertable[] actions) => Execute(actions.ToList());

    /// <summary>Asks for a seat; nothing changes until the leader has decided.</summary>
    public Promise<ClanResult> JoinRequest(Clan wanted, params IActionInvocationConvertable[] extraActions) =>
        IsUserInClan(wanted) ? Rejoin(wanted) : Requests.Execute(new ClanId(wanted.Id), [new MembershipRequest(), .. extraActions]);

    /// <summary>
    /// A player who is already a member sends no request: the clan is adopted and returned as it
    /// was passed in. Otherwise the join comes first in the list, ahead of the extra actions.
    /// </summary>
    public Promise<ClanResult> Join(Clan wanted, params IActionInvocationConvertable[] extraActions) => IsUserInClan(wanted)
        ? Rejoin(wanted)
        : Requests.Execute(new ClanId(wanted.Id), [new MembershipMaxMembersLimit(), .. extraActions]).Then(reply =>
        {
            // An answer alone doesn't prove that the player got in, so the clan is adopted only if
            // its member list now holds the player's id.
            if (reply.clan is { } joined && IsUserInClan(joined))
            {
                Adopt(joined);
            }
        });

    /// <param name="request">The waiting request, as the clan lists it.</param>
    public Promise<ClanResult> CancelJoinRequest(ClanId id, string request) =>
        Requests.Execute(id, [new MembershipRequestCancel(NonClanMemberRequest.Parse(request))]);

    /// <summary>
    /// The clan is forgotten only after the service has answered, so a failed attempt leaves the
    /// player in it.
    /// </summary>
    public Promise<ClanResult> Leave() => Requests.Execute(CurrentId, [new MembershipLeave()]).Then(_ => ForgetClan());

    public Promise<Response> Delete() => Requests.Delete(CurrentId).Then(_ => ForgetClan());

    /// <summary>Only the leader learns who asks for a seat.</summary>
    public List<NonClanMemberRequest> GetRequests() => membershipRequests;

    public List<User> GetMembershipRequestUsers() => requestUsers;

    /// <summary>Only here; the service is told by an action.</summary>
    public void RemoveMembershipRequest(long userId)
    {
        RemoveFirst(requestUsers, user => user.userId == userId);
        RemoveFirst(membershipRequests, request => request.Requestee == userId);
    }

    /// <summary>Null until they have been read.</summary>
    public List<User>? GetMembers() => clanUsers;

    public User? GetUserInClan(long userId) => clanUsers?.Find(user => user.userId == userId);

    public Promise<UserList> ReadClanMembers(Clan other) => ReadUsers(MembersOf(other));

    /// <param name="dontRefresh">Reads only those who aren't known yet, and brings null when there are none.</param>
    public Promise<UserList?> ReadClanMembers(bool dontRefresh)
    {
        var known = dontRefresh ? clanUsers : null;
        // Members 1, 2, 3 and 4 with 1, 2 and 3 known leave only 4 to read. When nothing is known,
        // or a refresh is wanted, all members are read.
        var wanted = MembersOf(Current).Except(known?.Select(user => user.userId) ?? []).ToList();
        return known != null && wanted.Count == 0
            ? Promise<UserList?>.Resolved(null)
            : ReadUsers(wanted).Select<UserList?>(read =>
            {
                // Keeps one entry for each user id; the known users come first and win over a
                // newly read one.
                clanUsers = [.. (known ?? []).UnionBy(read.user ?? [], user => user.userId)];
                return read;
            });
    }

    /// <summary>Clans with a free seat.</summary>
    public Promise<ClanSearchResult> Search(int maxPlayers, List<ClientPropertySearchExpression> expressions) =>
        Requests.Search(null, onlyClansWithOpenSeats: true, maxPlayers, expressions.ConvertAll(ForService));

    public Promise<ClanSearchResult> Search(string name, int maxPlayers, List<ClientPropertySearchExpression> expressions) =>
        Requests.Search(name, onlyClansWithOpenSeats: false, maxPlayers, expressions.ConvertAll(ForService));

    public ClanDictionary GetPublicDictionary() => publicDictionary;

    public ClanDictionary GetClanDictionary() => clanDictionary;

    public void UpdateClanDictionaries(ClanResult result)
    {
        publicDictionary.UpdateDictionary(result.clan?.PublicDictionary);
        clanDictionary.UpdateDictionary(result.clan?.ClanDictionary);
    }

    private static IEnumerable<long> MembersOf(Clan clan) => (clan.Members ?? []).Select(member => member.UserId);

    private static void RemoveFirst<T>(List<T> list, Predicate<T> isIt)
    {
        // FindIndex gives -1 when nothing matches, and then the list stays as it is.
        if (list.FindIndex(isIt) is >= 0 and var place)
        {
            list.RemoveAt(place);
        }
    }

    /// <summary>
    /// The clan made here has only an id; it serves to work out the identifier under which the
    /// cache files the real result.
    /// </summary>
    private ClanResult? CopyOf(ClanId id) => MorlenCache.GetCacheEntry<ClanResult>(new ClanResult(new Clan(id)).CacheIdentifier);

    private ClanResult Apply(ClanResult reply)
    {
        // From here on the result that the cache returns counts, not the raw reply, because the
        // refresh named the copy held here.
        var result = MorlenCache.DoCacheOrFail<ClanResult>(reply);
        TakeOver(result);
        OnClanRefreshedEvent?.Invoke(result);
        return result;
    }

    private void TakeOver(ClanResult result)
    {
        // Has to come before the leader check, which reads the clan field. An answer without a
        // clan throws here, before the event is raised.
        Adopt(result.clan ?? throw new InvalidOperationException("The answer holds no clan."));
        if (IsClanLeader())
        {
            UpdateRequests(result.getNonMemberRequests());
        }
    }

    private void Adopt(Clan own) => (clan, clanId) = (own, new ClanId(own.Id));

    private Promise<ClanResult> Rejoin(Clan own)
    {
        Adopt(own);
        return Promise<ClanResult>.Resolved(new ClanResult(own));
    }

    private void ForgetClan() => (clan, clanId, clanUsers) = (null, null, []);

    private void UpdateRequests(List<NonClanMemberRequest> requests)
    {
        if (!RequestsUnchanged(requests))
        {
            // The requests are replaced at once, their users only when the lookup answers, so the
            // two lists can differ for a while.
            membershipRequests = requests;
            ReadUsers(requests.Select(request => request.Requestee)).Then(read => { requestUsers = read.user ?? []; });
        }
    }

    /// <summary>
    /// Compares only who asks, and in which order: 7, 9 against 9, 7 counts as changed and reads
    /// the users again.
    /// </summary>
    private bool RequestsUnchanged(List<NonClanMemberRequest> requests) =>
        requests.Select(request => request.Requestee).SequenceEqual(membershipRequests.Select(request => request.Requestee));

    private Promise<UserList> ReadUsers(IEnumerable<long> ids) =>
        UserMethods.RequestReadUsers([.. ids.Select(id => id.ToString(CultureInfo.InvariantCulture))]);

    /// <summary>
    /// Translates the game's property name into the service's search parameter. Single throws
    /// unless exactly one definition of the current template has that name.
    /// </summary>
    private ClanRequests.SearchExpression ForService(ClientPropertySearchExpression expression) => new(
        (Template.SearchDefinitions ?? []).Single(known => known.GamePropertyName == expression.NameOfDictionaryProperty).SearchParam!,
        expression.Operator,
        expression.Value);

    /// <param name="NameOfDictionaryProperty">As the current template calls it.</param>
    public sealed record ClientPropertySearchExpression(string NameOfDictionaryProperty, ClanRequests.SearchOperator Operator, object? Value);
}
