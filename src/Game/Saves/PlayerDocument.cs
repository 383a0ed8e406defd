using System.Text.Json.Nodes;
using BrastelApi;
using BrastelApi.UserState;
using MorlenConnector;

/// <summary>One document of the player, on this machine and at the service.</summary>
public abstract class PlayerDocument<T> : UserStatePersistedData<T> where T : CountedDocument, new()
{
    // Requests go one after the other, so only the first of those that wait can have arrived.
    private const int CopiesKept = 4;

    private readonly string fileName;
    private readonly PersistedData<SharedCopies> shared;
    private T? unsaved;

    protected PlayerDocument(IPersistence files, string fileName, UserStateType type) : base(files, fileName, type)
    {
        this.fileName = fileName;
        shared = new(files, fileName + "_shared");
    }

    /// <summary>From then on the service takes what is written.</summary>
    public bool IsMergedAndValidated { get; private set; }

    /// <summary>The document; a new player's is kept in memory until it is written.</summary>
    public T Data
    {
        get
        {
            if (Get() is { } held)
            {
                unsaved = null;
                return held;
            }

            if (unsaved == null)
            {
                LocalStore.SetAsideUnreadable(fileName);
                unsaved = new T();
            }

            return unsaved;
        }
    }

    /// <summary>Whoever copies the data folder to another machine counts on there under another name.</summary>
    private string Machine
    {
        get
        {
            if (!shared.IsSet())
            {
                shared.Set(new());
            }

            return shared.Get()!.Machine + Encryption.sha1(Environment.MachineName + App.Current.DataFolder)[..4];
        }
    }

    /// <summary>Keeps the document as it is now, and counts that.</summary>
    public void Write(T document)
    {
        CheckCopies(document);
        document.CountWrite(Machine);
        Set(document);
    }

    public override void NoteSent(string dataStr)
    {
        if (shared.GetOrCreateNew() is { Copies.Count: < CopiesKept } known)
        {
            shared.Set(new() { Machine = known.Machine, Copies = [.. known.Copies, dataStr] });
        }
    }

    /// <summary>Whatever was sent before it no longer matters.</summary>
    public override void NoteShared(string dataStr)
    {
        var known = shared.GetOrCreateNew();
        var later = known.Copies.Contains(dataStr) ? known.Copies.Skip(known.Copies.LastIndexOf(dataStr) + 1) : [];
        shared.Set(new() { Machine = known.Machine, Copies = [dataStr, .. later] });
    }

    public override void ClearMemoryAndFile()
    {
        base.ClearMemoryAndFile();
        shared.Set(new());
    }

    /// <summary>Nothing goes to the service until its copy is merged again, which may be the next account's.</summary>
    internal void LogOut(bool isCleared)
    {
        IsMergedAndValidated = false;
        unsaved = isCleared ? null : unsaved;
    }

    /// <summary>Repairs the document and says whether there was anything to repair.</summary>
    protected abstract bool Validate(T document);

    /// <summary>Brings together what two machines have made of the document apart.</summary>
    /// <param name="before">The last copy that both knew.</param>
    protected virtual T Reunite(T before, T ours, T theirs) => Reunion.Of(before, ours, theirs);

    protected override ServerAction UpdateFromServerData(T? serverData)
    {
        var local = Data;
        var merged = serverData == null ? local : Merge(local, serverData);
        var isRepaired = Validate(merged);
        if (merged != local || isRepaired || !IsSet())
        {
            Set(merged);
        }

        var server = serverData == null ? "none" : $"version {serverData.UserstateVersion}";
        var taken = merged == serverData ? "service's" : merged == local ? "local" : "one of both";
        Log.Info($"[{GetType().Name}]: took the {taken} copy. Local: version {local.UserstateVersion}, service: {server}");
        IsMergedAndValidated = true;
        return merged == serverData && !isRepaired ? ServerAction.None : ServerAction.WriteLocalState;
    }

    /// <summary>Where a game of before has gone on with the document, nobody knows what it has shared since.</summary>
    private void CheckCopies(T document)
    {
        if (!document.IsCounted)
        {
            shared.Set(new() { Machine = shared.GetOrCreateNew().Machine });
        }
    }

    /// <summary>
    /// A copy that has gone into the other one makes way for it. Where each holds something of its own, they are reunited, or
    /// without a common past the copy with more writes wins, the service's when both have as many.
    /// </summary>
    private T Merge(T ours, T theirs)
    {
        if (theirs.Holds(ours))
        {
            return theirs;
        }

        if (ours.Holds(theirs))
        {
            return ours;
        }

        CheckCopies(ours);
        var common = shared.GetOrCreateNew().Copies.Select(copy => DocumentJson.Read<T>(WireJson.Read<JsonObject>(copy)!));
        if (common.LastOrDefault(copy => ours.Holds(copy) && theirs.Holds(copy)) is { } before)
        {
            var whole = Reunite(before, ours, theirs);
            whole.HoldBoth(ours, theirs, Machine);
            return whole;
        }

        return theirs.UserstateVersion >= ours.UserstateVersion ? theirs : ours;
    }
}

/// <summary>What the service is known to hold, what it may hold since, and the name by which this machine's writes are counted.</summary>
public sealed class SharedCopies
{
    public string Machine { get; init; } = $"{Guid.NewGuid():N}"[..8];

    /// <summary>The oldest first.</summary>
    public List<string> Copies { get; init; } = [];
}

public sealed class QvPrivateUserStatePersistedData(IPersistence files)
    : PlayerDocument<QvPrivateUserStateData>(files, "userstate_private", UserStateType.PrivateClientReadWrite)
{
    protected override bool Validate(QvPrivateUserStateData document) => QvUserStateValidation.ValidatePrivateData(document);

    protected override QvPrivateUserStateData Reunite(QvPrivateUserStateData before, QvPrivateUserStateData ours, QvPrivateUserStateData theirs)
    {
        var whole = base.Reunite(before, ours, theirs);
        new PlayedApart(before, ours, theirs).AddUpIn(whole);
        return whole;
    }

    protected override ServerAction UpdateFromServerData(QvPrivateUserStateData? serverData)
    {
        if (serverData != null && QvUserStateValidation.IsFromNewerGame(serverData))
        {
            PopupManager.Instance?.ShowForceUpdate("recommended_update_desc", dismissable: true);
        }

        return base.UpdateFromServerData(serverData);
    }
}

public sealed class QvPublicUserStatePersistedData(IPersistence files)
    : PlayerDocument<QvPublicUserStateData>(files, "userstate_public", UserStateType.PublicClientReadWrite)
{
    protected override bool Validate(QvPublicUserStateData document) => QvUserStateValidation.ValidatePublicData(document);
}
