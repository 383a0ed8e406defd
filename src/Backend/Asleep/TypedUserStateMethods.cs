/*
 * Keeps up to four user documents in step between local stores and the service. On login each
 * document that has a store is read, merged with the local copy by a subclass's method and stored;
 * all but PublicClientRead are then sent back. RequestWriteUserState sends what the store holds,
 * after BeforeRequestWriteUserState has had its say. The two smaller classes at the end only
 * narrow the eight type parameters to two or four.
 */
using Base;
using BrastelApi.UserState;
using MorlenConnector;

namespace BrastelApi;

/// <summary>The older way to keep the player's documents: one of each type at most, each with requests of its own.</summary>
[Obsolete("Prefer to use brastel-user-state package instead")]
public abstract class UserStateMethods<
    TPrivateClientReadWritePersistedData, TPrivateClientReadWriteData,
    TPrivateClientOnlyReadWritePersistedData, TPrivateClientOnlyReadWriteData,
    TPublicClientReadPersistedData, TPublicClientReadData,
    TPublicClientReadWritePersistedData, TPublicClientReadWriteData> : BrastelMethods<UserRequests>
    where TPrivateClientReadWritePersistedData : PersistedData<TPrivateClientReadWriteData>
    where TPrivateClientReadWriteData : new()
    where TPrivateClientOnlyReadWritePersistedData : PersistedData<TPrivateClientOnlyReadWriteData>
    where TPrivateClientOnlyReadWriteData : new()
    where TPublicClientReadPersistedData : PersistedData<TPublicClientReadData>
    where TPublicClientReadData : new()
    where TPublicClientReadWritePersistedData : PersistedData<TPublicClientReadWriteData>
    where TPublicClientReadWriteData : new()
{
    private const string StoreFirst = "Use overload without data parameter instead. This enforces data is saved locally before writing to server";

    /// <summary>
    /// Raised with the reply as it came, before it is merged, so the store still holds the earlier
    /// local data at that moment.
    /// </summary>
    public event Action<UserStateType, UserStateResponse>? UserStateResponseReceived;

    /// <summary>Raised for each document that was read, merged and stored.</summary>
    public event Action? HasReadData;

    /// <summary>
    /// Raised after each successful write, without telling which document it was.
    /// </summary>
    public event Action? HasWrittenData;

    public enum BeforeRequestWriteUserStateResult
    {
        Continue = 0,
        /// <summary>
        /// The write isn't sent, and its promise is rejected with an OperationCanceledException.
        /// </summary>
        Abort = 1,
    }

    /// <summary>A document without a store is neither read nor written.</summary>
    public TPrivateClientReadWritePersistedData? PrivateClientReadWriteTypeData { get; init; }

    public TPrivateClientOnlyReadWritePersistedData? PrivateClientOnlyReadWriteTypeData { get; init; }

    public TPublicClientReadPersistedData? PublicClientReadTypeData { get; init; }

    public TPublicClientReadWritePersistedData? PublicClientReadWriteTypeData { get; init; }

    /// <summary>
    /// Writing back lets the service receive what the merge took from local data, such as changes
    /// made while offline.
    /// </summary>
    public override void OnLogin(LoginResult loginResult) => RequestReadUserStates(writeBackToServer: true);

    public override void OnLogout(bool clearPersistence)
    {
        if (clearPersistence)
        {
            PrivateClientReadWriteTypeData?.ClearMemoryAndFile();
            PrivateClientOnlyReadWriteTypeData?.ClearMemoryAndFile();
            PublicClientReadTypeData?.ClearMemoryAndFile();
            PublicClientReadWriteTypeData?.ClearMemoryAndFile();
        }
    }

    /// <summary>
    /// Starts a read for each document that has a store and returns without waiting for the
    /// replies. Failures are logged, not reported to the caller.
    /// </summary>
    public void RequestReadUserStates(bool writeBackToServer)
    {
        Read(UserStateType.PrivateClientReadWrite, PrivateClientReadWriteTypeData, MergePrivateClientReadWriteData, writeBackToServer);
        Read(UserStateType.PrivateClientOnlyReadWrite, PrivateClientOnlyReadWriteTypeData, MergePrivateClientOnlyReadWriteData, writeBackToServer);
        // Never written back, whatever the caller asks, since RequestWriteUserState rejects this
        // type.
        Read(UserStateType.PublicClientRead, PublicClientReadTypeData, MergePublicClientReadData, writeBack: false);
        Read(UserStateType.PublicClientReadWrite, PublicClientReadWriteTypeData, MergePublicClientReadWriteData, writeBackToServer);
    }

    /// <summary>Sends the document as it is stored here.</summary>
    public Promise<UserStateResponse> RequestWriteUserState(UserStateType type) => type switch
    {
        UserStateType.PrivateClientReadWrite => WriteStored(type, PrivateClientReadWriteTypeData),
        UserStateType.PrivateClientOnlyReadWrite => WriteStored(type, PrivateClientOnlyReadWriteTypeData),
        UserStateType.PublicClientReadWrite => WriteStored(type, PublicClientReadWriteTypeData),
        _ => Promise<UserStateResponse>.Rejected(new NotSupportedException("UserStateType not supported for writing!")),
    };

    /// <summary>
    /// Sends the given data directly: the store isn't updated and BeforeRequestWriteUserState isn't
    /// asked. The outcome shows only in HasWrittenData or the log.
    /// </summary>
    [Obsolete(StoreFirst)]
    public void RequestWriteUserState<T>(UserStateType type, T data) => Write(type, data);

    /// <summary>Asked with each stored document before it is sent.</summary>
    protected virtual BeforeRequestWriteUserStateResult BeforeRequestWriteUserState(UserStateType type, object data) =>
        BeforeRequestWriteUserStateResult.Continue;

    /// <summary>
    /// The result replaces the local document and may be sent to the service, so it must hold
    /// everything worth keeping from both sides. Either argument can be a freshly made object, when
    /// nothing is stored here or the service has sent nothing.
    /// </summary>
    protected abstract TPrivateClientReadWriteData MergePrivateClientReadWriteData(
        TPrivateClientReadWriteData localData, TPrivateClientReadWriteData serverData);

    protected abstract TPrivateClientOnlyReadWriteData MergePrivateClientOnlyReadWriteData(
        TPrivateClientOnlyReadWriteData localData, TPrivateClientOnlyReadWriteData serverData);

    protected abstract TPublicClientReadWriteData MergePublicClientReadWriteData(
        TPublicClientReadWriteData localData, TPublicClientReadWriteData serverData);

    /// <summary>
    /// The result is stored here only; it isn't sent back.
    /// </summary>
    protected abstract TPublicClientReadData MergePublicClientReadData(TPublicClientReadData localData, TPublicClientReadData serverData);

    /// <summary>
    /// A missing reply or empty state text gives a new T, so that a merge still takes place for a
    /// player without a document on the service.
    /// </summary>
    protected T GetServerData<T>(UserStateResponse? reply) where T : new() =>
        string.IsNullOrEmpty(reply?.userStateData) ? new T() : reply.GetUserState<T>();

    /// <summary>
    /// Carries one document through reading, merging, storing and, if asked, writing back. Without
    /// a store it does nothing, so the merge method for that document isn't called either.
    /// </summary>
    private void Read<T>(UserStateType type, PersistedData<T>? store, Func<T, T, T> merge, bool writeBack) where T : new()
    {
        if (store == null)
        {
            return;
        }

        Requests.ReadUserState(type.ToStringValue()).Then(
            reply =>
            {
                UserStateResponseReceived?.Invoke(type, reply);
                // Storing comes before the event and the write: listeners of HasReadData find the
                // merged document, and RequestWriteUserState takes its data from the store, not
                // from here.
                store.Set(merge(store.GetOrCreateNew(), GetServerData<T>(reply)));
                HasReadData?.Invoke();
                if (writeBack)
                {
                    // The promise is left alone, so an abort by BeforeRequestWriteUserState just
                    // keeps the merged document local.
                    RequestWriteUserState(type);
                }
            },
            error => Log.Error(error.ToString()));
    }

    /// <summary>
    /// Fails in two ways: a missing store throws at once, while an abort comes back as a rejected
    /// promise. Callers that write a type without a store have to expect the exception.
    /// </summary>
    private Promise<UserStateResponse> WriteStored<T>(UserStateType type, PersistedData<T>? store) where T : new()
    {
        var data = (store ?? throw new InvalidOperationException($"There is no store for {type}.")).GetOrCreateNew();
        // The hook gets the same object that is sent afterwards, so changes it makes to a document
        // of a reference type go out with it.
        return BeforeRequestWriteUserState(type, data!) == BeforeRequestWriteUserStateResult.Abort
            ? Promise<UserStateResponse>.Rejected(new OperationCanceledException("Operation aborted."))
            : Write(type, data);
    }

    /// <summary>
    /// Both ways of writing end here, so the event and the error log cover stored documents and
    /// data given directly.
    /// </summary>
    private Promise<UserStateResponse> Write<T>(UserStateType type, T data) => Requests.WriteUserState(type.ToStringValue(), data)
        .Then(_ => HasWrittenData?.Invoke(), error => Log.Exception($"[UserStateMethods] writing {type}", error));
}

/// <summary>All four documents are of one class.</summary>
[Obsolete("Prefer to use brastel-user-state package instead")]
public abstract class UserStateMethods<TPersistedData, TData>
    : UserStateMethods<TPersistedData, TData, TPersistedData, TData, TPersistedData, TData, TPersistedData, TData>
    where TPersistedData : PersistedData<TData>
    where TData : new();

/// <summary>One private and one public document, both of which the game writes. The two other stores must stay empty.</summary>
[Obsolete("Prefer to use brastel-user-state package instead")]
public abstract class UserStateMethods<TPrivatePersistedData, TPrivateData, TPublicPersistedData, TPublicData> : UserStateMethods<
    TPrivatePersistedData, TPrivateData, TPrivatePersistedData, TPrivateData,
    TPublicPersistedData, TPublicData, TPublicPersistedData, TPublicData>
    where TPrivatePersistedData : PersistedData<TPrivateData>
    where TPrivateData : new()
    where TPublicPersistedData : PersistedData<TPublicData>
    where TPublicData : new()
{
    /// <summary>
    /// Reached only when PrivateClientOnlyReadWriteTypeData is set, as Read returns before merging
    /// when there is no store.
    /// </summary>
    protected override TPrivateData MergePrivateClientOnlyReadWriteData(TPrivateData localData, TPrivateData serverData) =>
        throw new NotImplementedException("This module keeps no document that only the client reads.");

    /// <summary>
    /// The same holds for PublicClientReadTypeData: while it is null, Read never gets as far as
    /// this merge.
    /// </summary>
    protected override TPublicData MergePublicClientReadData(TPublicData localData, TPublicData serverData) =>
        throw new NotImplementedException("This module keeps no document that only the service writes.");
}
