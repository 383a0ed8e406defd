/*
 * Answers which timed events a game should know of, and decides which claim to a prize holds. List
 * turns the game's local search time into UTC, asks each HappeningPlan for its instances and
 * delays their reward claims. Claim relies on the PrizeClaims table to settle which claim id
 * counts for a player's prize.
 */
using Base;
using MorlenConnector;
using Service.Files;
using Service.Http;
using Service.Rooms;
using Service.Store;

namespace Service.Documents;

/// <summary>Lists the timed events that a player may notice within the time asked for, and grants each of their prizes once.</summary>
public sealed class Happenings(Database database, ContentFile<List<HappeningPlan>> plans, RoomKeeper rooms)
{
    private static readonly TimeSpan LongestSpan = TimeSpan.FromDays(60);
    private static readonly TimeSpan Furthest = TimeSpan.FromDays(366);
    /// <summary>
    /// The last second that a DateTime can hold; clamping to it keeps AddSeconds from overflowing.
    /// </summary>
    private static readonly long LastSecond = DateTimeOffset.MaxValue.ToUnixTimeSeconds();

    public void Map(Routes routes)
    {
        routes.Add<HappeningsRequests.ListHappeningsRequest, HappeningsResponses>(List);
        routes.Add<HappeningsRequests.ClaimPrizeRequest, ClaimPrizeResponse>(Claim);
    }

    private Task<ClaimPrizeResponse> Claim(HappeningsRequests.ClaimPrizeRequest request, Caller caller)
    {
        if (request is not { prize: { Length: > 0 and <= Limits.PrizeName } prize, claimId: { Length: > 0 and <= Limits.PrizeName } claimId })
        {
            throw Refused.Bad("A claim needs a prize and an id.");
        }

        // Keep answers with the claim id that holds for this prize. A game that repeats its own
        // claim is therefore still told it is first, while a different id is not.
        return database.Change(tables => new ClaimPrizeResponse
        {
            status = CachedResponse.Fresh,
            isFirst = tables.PrizeClaims.Keep(caller.Id, prize, claimId, Utils.GetEpochTimestamp()) == claimId,
        });
    }

    private HappeningsResponses List(HappeningsRequests.ListHappeningsRequest request, Caller caller)
    {
        var now = Clock.Current.UtcNow;
        var asked = DateTime.UnixEpoch.AddSeconds(Math.Clamp(request.searchStartEpochSecondsClientTimeZone, 0, LastSecond));
        // A missing or unknown zone id falls back to the caller's zone.
        var zone = request.clientTimeZoneId is { } id && TimeZoneInfo.TryFindSystemTimeZoneById(id, out var named) ? named : caller.Zone;
        var wallClock = (asked - now).Duration() > Furthest ? now : asked;
        // The search start is wall clock time written as epoch seconds, so the zone's offset is
        // taken off: 12:00 at UTC+2 becomes 10:00 UTC. The kind must be unspecified, or
        // GetUtcOffset would take the value for UTC and convert it first.
        var from = wallClock - zone.GetUtcOffset(DateTime.SpecifyKind(wallClock, DateTimeKind.Unspecified));
        var span = Math.Clamp(request.searchDurationSeconds, 0, (long)LongestSpan.TotalSeconds);

        // A machine's clock may be off, also by years, and a game forgets the progress in whatever is missing here.
        var instances = plans.Current.SelectMany(plan =>
            plan.Between(now, now.AddDays(1), now).UnionBy(plan.Between(from, from.AddSeconds(span), now), instance => instance.Id));
        return new HappeningsResponses
        {
            status = CachedResponse.Fresh,
            Instances = [.. instances.Select(OpenClaimsWhenPlacesStand)],
        };
    }

    /// <summary>
    /// Moves the start of the claim time back and shortens it equally, so its end stays put. With
    /// 10 minutes for late scores, a claim time of 60 minutes opens 10 minutes later and lasts 50;
    /// one of 5 minutes shrinks to 0, never below.
    /// </summary>
    private ScheduledHappeningInstance OpenClaimsWhenPlacesStand(ScheduledHappeningInstance instance)
    {
        var late = Math.Min((long)rooms.Settings.LateScores.TotalMilliseconds, instance.MsRewardClaimDuration);
        instance.MsUntilRewardClaimStart += late;
        instance.MsRewardClaimDuration -= late;
        return instance;
    }
}
