using BrastelApi;
using BrastelApi.UserState;
using MorlenConnector;

/// <summary>One document of the player, on this machine and at the service.</summary>
public abstract class PlayerDocument<T> : UserStatePersistedData<T> where T : CountedDocument, new()
{
    private readonly string fileName;
    private readonly CopyBook<T> copies;
    private T? unsaved;

    protected PlayerDocument(IPersistence files, string fileName, UserStateType type) : base(files, fileName, type)
    {
        this.fileName = fileName;
        copies = new(files, fileName + "_shared");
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

    /// <summary>Keeps the document as it is now, and counts that.</summary>
    public void Write(T document)
    {
        CheckCopies(document);
        document.CountWrite(copies.Machine);
        Set(document);
    }

    public override void NoteSent(string dataStr) => copies.Sent(dataStr);

    public override void NoteArrived(string dataStr) => copies.Arrived(dataStr);

    public override void ClearMemoryAndFile()
    {
        base.ClearMemoryAndFile();
        copies.Forget();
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
    protected virtual T Reunite(T before, T ours, T theirs)
    {
        var whole = Reunion.Of(before, ours, theirs);
        whole.HoldBoth(ours, theirs, copies.Machine);
        return whole;
    }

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
            copies.Forget();
        }
    }

    /// <summary>
    /// A copy that has gone into the other one makes way for it. Where each holds something of its own, they are reunited, or
    /// without a common past the copy with more writes wins, the service's when both have as many.
    /// </summary>
    private T Merge(T ours, T theirs)
    {
        CheckCopies(ours);
        var before = copies.LastInBoth(ours, theirs);
        copies.Read(theirs, before);
        return theirs.Holds(ours) ? theirs
            : ours.Holds(theirs) ? ours
            : before != null ? Reunite(before, ours, theirs)
            : theirs.UserstateVersion >= ours.UserstateVersion ? theirs : ours;
    }
}
