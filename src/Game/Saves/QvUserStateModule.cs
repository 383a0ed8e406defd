using BrastelApi;
using BrastelApi.UserState;
using MorlenConnector;

/// <summary>Brings the player's documents together with the service's copies, and writes them there one at a time.</summary>
public sealed class QvUserStateModule : UserStateMethods
{
    private bool isWaiting;

    /// <param name="files">Where the service's client keeps its data.</param>
    public QvUserStateModule(IPersistence files) : this(new PlayerDocuments(files))
    {
    }

    private QvUserStateModule(PlayerDocuments documents) : base(documents.Private, documents.Public)
    {
        World.Current.Set(documents);
        PrivateClientReadWriteTypeData = documents.Private;
        PublicClientReadWriteTypeData = documents.Public;
    }

    /// <summary>Raised once after each login, when both documents can be relied on.</summary>
    public event Action? UserstatesMergedAndValidated;

    public QvPrivateUserStatePersistedData PrivateClientReadWriteTypeData { get; }

    public QvPublicUserStatePersistedData PublicClientReadWriteTypeData { get; }

    public bool IsPrivateUserstateMergedAndValidated => PrivateClientReadWriteTypeData.IsMergedAndValidated;

    public bool IsPublicUserstateMergedAndValidated => PublicClientReadWriteTypeData.IsMergedAndValidated;

    public override void Init(BrastelMethodsParams services)
    {
        base.Init(services);
        services.QueueExecutor.PlayedElsewhere += () => Part(isCleared: false);
    }

    public override void OnLogin(LoginResult loginResult)
    {
        base.OnLogin(loginResult);
        Log.Info($"UserStateModule: PUBLIC is set: {PublicClientReadWriteTypeData.IsSet()},"
            + $" PRIVATE is set: {PrivateClientReadWriteTypeData.IsSet()}");
        isWaiting = true;
    }

    public override void OnLogout(bool clearPersistence)
    {
        base.OnLogout(clearPersistence);
        Part(clearPersistence);
    }

    public override void Update()
    {
        if (isWaiting && IsPrivateUserstateMergedAndValidated && IsPublicUserstateMergedAndValidated)
        {
            isWaiting = false;
            UserstatesMergedAndValidated.Raise("[QvUserStateModule] merged documents");
        }
    }

    /// <summary>Sends the document of that type as it is now.</summary>
    public void RequestWriteUserState(UserStateType type) =>
        RequestWritePlayerUserStatesBatched(
            type == UserStateType.PrivateClientReadWrite ? PrivateClientReadWriteTypeData : PublicClientReadWriteTypeData);

    /// <summary>Nothing goes to the service until its copies are merged again.</summary>
    private void Part(bool isCleared)
    {
        PrivateClientReadWriteTypeData.LogOut(isCleared);
        PublicClientReadWriteTypeData.LogOut(isCleared);
        isWaiting = false;
    }
}
