/*
 * Serves what players ask about their own data: a copy of it, the removal of the account, a way
 * back from that removal, and the terms they accept. A request for a copy or a removal becomes a
 * row in the Privacy table, found by player and kind, and Status turns both rows into the answer.
 * AskForCopy packs at once through SendCopies, while a removal rests as a row until RemoveDue
 * finds it old enough. RemoveDue, SendCopies and ForgetOldCopies take no caller, so they can run
 * apart from any request.
 */
using Base;
using MorlenConnector;
using Service.Http;
using Service.Rooms;
using Service.Store;

namespace Service.Players;

/// <summary>Players may have a copy of what is known about them, and may end it all after a time to think it over.</summary>
public sealed class Privacy(Database database, RoomKeeper rooms, Outbox outbox, Mails mails, DataCopies copies)
{
    private const string Dump = "dump";
    private const string Removal = "removal";
    private const string Pending = "PENDING";
    private const string Ready = "READY";
    private const string Expired = "EXPIRED";

    private static readonly TimeSpan TimeToThink = TimeSpan.FromDays(14);
    /// <summary>
    /// Used twice, and both uses must agree: Status stops telling the password at this age, and
    /// ForgetOldCopies has the outbox forget archives by the same age.
    /// </summary>
    private static readonly TimeSpan PasswordIsShown = TimeSpan.FromDays(7);

    /// <summary>
    /// One round of packing at a time. Two rounds that read the same pending rows would send the
    /// same copy twice; a round that had to wait reads the rows afterwards and finds them READY.
    /// </summary>
    private readonly SemaphoreSlim packing = new(1);

    public void Map(Routes routes)
    {
        routes.Add<RequestDataDumpRequest, PrivacyResponse>(AskForCopy).Costs(Limits.CostOfAMail);
        routes.Add<RequestDataRemovalRequest, PrivacyResponse>(AskForRemoval);
        routes.Add<CancelDataRemovalRequest, PrivacyResponse>(CancelRemoval);
        routes.Add<GetPrivacyRequestStatusRequest, PrivacyResponse>(TellStatus);
        routes.Add<AcceptTermsRequest, PrivacyResponse>(AcceptTerms);
    }

    public async Task RemoveDue()
    {
        var before = Utils.GetEpochTimestamp() - (long)TimeToThink.TotalMilliseconds;
        foreach (var playerId in database.Read(tables => tables.Privacy.Due(Removal, before)))
        {
            // Read before the removal, because the farewell is written when the player's row is
            // already gone.
            var language = database.Read(tables => tables.Players.Find(playerId)?.Locale);
            var removed = await database.Change(tables =>
            {
                // The player may have thought better of it just now.
                var request = tables.Privacy.Find(playerId, Removal);
                // A missing request compares as false, so a cancelled removal ends here too. With
                // now at day 20, before is day 6: a request of day 5 is carried out, one of
                // exactly day 6 has to wait.
                if (!(request?.Time < before))
                {
                    return null;
                }

                // The rooms are left and the devices remembered while the player's row still
                // exists, all in the same change as the removal itself.
                rooms.QuitAll(tables, playerId);
                tables.Credentials.RememberDevices(playerId);
                tables.Players.Remove(playerId);
                return request;
            });
            if (removed == null)
            {
                continue;
            }

            // What lies outside the tables follows only when the change has really removed the
            // player; a null result has skipped to the next one.
            outbox.Forget(playerId);
            database.ForgetRemoved();
            if (removed.Email is { } email)
            {
                mails.SendFarewell(email, language);
            }
        }
    }

    /// <summary>Nobody learns their passwords any more.</summary>
    public void ForgetOldCopies() => outbox.ForgetArchives(Clock.Current.UtcNow - PasswordIsShown);

    /// <summary>Also those that a service left undone when it was stopped.</summary>
    public async Task SendCopies()
    {
        await packing.WaitAsync();
        try
        {
            foreach (var request in database.Read(tables => tables.Privacy.InState(Dump, Pending)))
            {
                // Sent first and marked READY second. If sending fails, the row stays PENDING, the
                // round ends, and the next call of SendCopies tries it again.
                copies.Send(request);
                // The time of the request is kept, so the wait between copies and the days of the
                // password count from the asking, not from the packing.
                await database.Change(tables => tables.Privacy.Set(request.PlayerId, Dump, request.Email, Ready, request.Time));
            }
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"[Service] A copy of a player's data has to wait: {error.Message}");
        }
        finally
        {
            packing.Release();
        }
    }

    private Task<PrivacyResponse> AcceptTerms(AcceptTermsRequest request, Caller caller) => database.Change(tables =>
    {
        tables.Players.AcceptTerms(caller.Id, Utils.GetEpochTimestamp());
        return Status(tables, caller);
    });

    /// <summary>Who asks again too soon learns where the last copy went.</summary>
    private async Task<PrivacyResponse> AskForCopy(RequestDataDumpRequest request, Caller caller)
    {
        var (email, now) = (Email.Check(request.email), Utils.GetEpochTimestamp());
        await database.Change(tables =>
        {
            // Without an earlier request the comparison with null is false and the negation lets
            // the new one in. Otherwise the old row stays as it is, with its address and time.
            if (!(tables.Privacy.Find(caller.Id, Dump)?.Time > now - Limits.BetweenDataCopies.TotalMilliseconds))
            {
                tables.Privacy.Set(caller.Id, Dump, email, Pending, now);
            }
        });
        // Runs even when no new row was written, which gives a copy that failed earlier another
        // try. The status is read afterwards, so it can already say READY.
        await SendCopies();
        return database.Read(tables => Status(tables, caller));
    }

    private PrivacyResponse TellStatus(GetPrivacyRequestStatusRequest request, Caller caller) => database.Read(tables => Status(tables, caller));

    private Task<PrivacyResponse> AskForRemoval(RequestDataRemovalRequest request, Caller caller)
    {
        // The address is optional here, unlike for a copy. Without one, RemoveDue sends no
        // farewell.
        var email = string.IsNullOrEmpty(request.email) ? null : Email.Check(request.email);
        return database.Change(tables =>
        {
            // Asking again keeps the first row, so the 14 days don't start over and the address
            // doesn't change.
            if (tables.Privacy.Find(caller.Id, Removal) == null)
            {
                tables.Privacy.Set(caller.Id, Removal, email, Pending, Utils.GetEpochTimestamp());
            }

            return Status(tables, caller);
        });
    }

    private Task<PrivacyResponse> CancelRemoval(CancelDataRemovalRequest request, Caller caller) => database.Change(tables =>
    {
        // Removing the row is enough: RemoveDue looks for it again within its own change.
        tables.Privacy.Remove(caller.Id, Removal);
        return Status(tables, caller);
    });

    /// <summary>
    /// Reads through the tables of the running change, so that the answer already contains what the
    /// caller has just written.
    /// </summary>
    private PrivacyResponse Status(Tables tables, Caller caller)
    {
        var dump = tables.Privacy.Find(caller.Id, Dump);
        var removal = tables.Privacy.Find(caller.Id, Removal);
        // EXPIRED is worked out here and not stored: a row marked READY eight days after its
        // request still says READY, but is told as EXPIRED and without a password.
        var isOld = dump?.Time < Utils.GetEpochTimestamp() - PasswordIsShown.TotalMilliseconds;
        return new PrivacyResponse
        {
            status = CachedResponse.Fresh,
            dataRequestStatus = dump == null ? null : new DataDumpRequestStatus
            {
                userId = caller.Id,
                email = dump.Email,
                state = isOld ? Expired : dump.State,
                password = dump.State == Ready && !isOld ? copies.PasswordOf(dump) : null,
                folder = caller.IsOnThisMachine ? outbox.Folder : null,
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
