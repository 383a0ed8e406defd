using System.Text.Json;
using MorlenConnector;
using Service.Http;
using Service.Store;

namespace Service.Players;

/// <summary>Players may have a copy of what is known about them, and may end it all after a time to think it over.</summary>
public sealed class Privacy(Database database, Outbox outbox)
{
    private const string Dump = "dump";
    private const string Removal = "removal";
    private const string Pending = "PENDING";
    private const string Ready = "READY";

    private static readonly TimeSpan TimeToThink = TimeSpan.FromDays(14);

    public void Map(Routes routes)
    {
        routes.Add<RequestDataDumpRequest, PrivacyResponse>(SendCopy).Costs(Limits.CostOfAMail);
        routes.Add<RequestDataRemovalRequest, PrivacyResponse>(AskForRemoval);
        routes.Add<CancelDataRemovalRequest, PrivacyResponse>(CancelRemoval);
        routes.Add<GetPrivacyRequestStatusRequest, PrivacyResponse>((_, caller) => database.Read(tables => Status(tables, caller)));
        routes.Add<AcceptTermsRequest, PrivacyResponse>(AcceptTerms);
    }

    public async Task RemoveDue()
    {
        var before = Utils.GetEpochTimestamp() - (long)TimeToThink.TotalMilliseconds;
        foreach (var playerId in database.Read(tables => tables.Privacy.Due(Removal, before)))
        {
            await database.Change(tables =>
            {
                // The player may have thought better of it just now.
                if (tables.Privacy.Find(playerId, Removal)?.Time < before)
                {
                    tables.Players.Remove(playerId);
                }
            });
        }
    }

    private Task<PrivacyResponse> AcceptTerms(AcceptTermsRequest request, Caller caller) => database.Change(tables =>
    {
        tables.Players.AcceptTerms(caller.Id, Utils.GetEpochTimestamp());
        return Status(tables, caller);
    });

    /// <summary>Who asks again too soon learns where the last copy went.</summary>
    private Task<PrivacyResponse> SendCopy(RequestDataDumpRequest request, Caller caller)
    {
        var email = Email.Check(request.email);
        var lately = Utils.GetEpochTimestamp() - (long)Limits.BetweenDataCopies.TotalMilliseconds;
        if (database.Read(tables => tables.Privacy.Find(caller.Id, Dump))?.Time > lately)
        {
            return Task.FromResult(database.Read(tables => Status(tables, caller)));
        }

        var copy = database.Read(tables => tables.PersonalData.Of(caller.Id));
        outbox.Send(email, "What Quintle knows about you", JsonSerializer.Serialize(copy, JsonSerializerOptions.Web));
        return database.Change(tables =>
        {
            tables.Privacy.Set(caller.Id, Dump, email, Ready, Utils.GetEpochTimestamp());
            return Status(tables, caller);
        });
    }

    private Task<PrivacyResponse> AskForRemoval(RequestDataRemovalRequest request, Caller caller)
    {
        var email = Email.Check(request.email);
        return database.Change(tables =>
        {
            if (tables.Privacy.Find(caller.Id, Removal) == null)
            {
                tables.Privacy.Set(caller.Id, Removal, email, Pending, Utils.GetEpochTimestamp());
            }

            return Status(tables, caller);
        });
    }

    private Task<PrivacyResponse> CancelRemoval(CancelDataRemovalRequest request, Caller caller) => database.Change(tables =>
    {
        tables.Privacy.Remove(caller.Id, Removal);
        return Status(tables, caller);
    });

    private static PrivacyResponse Status(Tables tables, Caller caller)
    {
        var dump = tables.Privacy.Find(caller.Id, Dump);
        var removal = tables.Privacy.Find(caller.Id, Removal);
        return new PrivacyResponse
        {
            status = CachedResponse.Fresh,
            dataRequestStatus = dump == null ? null : new DataDumpRequestStatus
            {
                userId = caller.Id,
                email = dump.Email,
                state = dump.State,
            },
            dataRemovalStatus = removal == null ? null : new DataRemovalRequestStatus
            {
                userId = caller.Id,
                email = removal.Email,
                state = removal.State,
                timeCreated = removal.Time,
            },
        };
    }
}
