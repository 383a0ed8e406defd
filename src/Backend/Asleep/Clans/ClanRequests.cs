/*
 * Turns clan operations into connector requests and hands them to the inherited Send, which gives
 * back a promise of the reply. Actions and search expressions are first converted to the
 * connector's own types, so a failing conversion throws to the caller before anything is sent. No
 * state is kept here.
 */
using Base;
using MorlenConnector;
using static MorlenConnector.ClanRequests;

namespace BrastelApi.Clans;

public sealed class ClanRequests(QueueExecutor queueExecutor, Utils utils) : BrastelRequests(queueExecutor, utils)
{
    public enum SearchOperator
    {
        EQUALS = 0,
        GREATER_THAN = 1,
        LESS_THAN = 2,
    }

    /// <summary>
    /// The member's own name is the text that goes into the request, so GREATER_THAN is sent as
    /// "GREATER_THAN" and renaming a member changes what is sent. A value without a member, such as
    /// (SearchOperator)7, has no name and throws.
    /// </summary>
    public static string convertToString(SearchOperator searchOperator) =>
        Enum.GetName(searchOperator) ?? throw new ArgumentException($"Operator {searchOperator} not supported");

    public Promise<ClanActions> ListClanActions() => Send(new RequestAllAvailableClanActions());

    public Promise<ClanTemplates> ListClanTemplates() => Send(new RequestAllAvailableClanTemplates());

    public Promise<ClanResult> CreateClan(long templateId, string name, List<IActionInvocationConvertable> actions) =>
        Send(new RequestCreateClan { TemplateId = templateId, clanName = name, actionInvocations = Convert(actions) }.CountOnce());

    public Promise<ClanResult> Execute(ClanId id, List<IActionInvocationConvertable> actions) =>
        Send(new RequestExecuteActions { ClanId = id.clanId, actionInvocations = Convert(actions) }.CountOnce());

    public Promise<ClanResult> Refresh(ClanId id, string? cacheKey, string? cacheTimestamp) =>
        Send(new RefreshClan(id, cacheKey, cacheTimestamp));

    /// <summary>
    /// A null name is passed on as null. Each expression is reduced to its criteria id, operator
    /// name and value, in the order given.
    /// </summary>
    public Promise<ClanSearchResult> Search(string? name, bool onlyClansWithOpenSeats, int maxPlayers, List<SearchExpression> expressions) =>
        Send(new ClanSearchRequest
        {
            clanName = name,
            onlyClansWithOpenSeats = onlyClansWithOpenSeats,
            maxPlayers = maxPlayers,
            searchExpressions = expressions.ConvertAll(expression =>
                new ClanSearchExpression(expression.Param.CriteriaId, convertToString(expression.Operator), expression.Value)),
        });

    /// <summary>
    /// Searches by expressions alone, with no name and with full clans included.
    /// </summary>
    public Promise<ClanSearchResult> Search(int maxPlayers, List<SearchExpression> expressions) =>
        Search(null, onlyClansWithOpenSeats: false, maxPlayers, expressions);

    public Promise<Response> Delete(ClanId id) => Send(new ClanDeleteRequest { clanId = id.clanId });

    /// <summary>
    /// Keeps the order of the actions. An empty list gives an empty list, a null one throws.
    /// </summary>
    private static List<ClanApiInvocation> Convert(List<IActionInvocationConvertable> actions) => actions.ConvertAll(action => action.Convert());

    public sealed record SearchExpression(ClanSearchParam Param, SearchOperator Operator, object? Value);
}
