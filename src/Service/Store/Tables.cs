/*
 * Gathers the table classes around a single connection, so that what one of them does is seen by
 * the others and falls into the same transaction. They are made once, together with this object,
 * and hold nothing open themselves. AtOneMoment puts several reads into one transaction.
 */
using Microsoft.Data.Sqlite;

namespace Service.Store;

/// <summary>The tables as one connection sees them. All SQL of the service lies in this folder.</summary>
public sealed class Tables(SqliteConnection connection)
{
    public SqliteConnection Connection { get; } = connection;

    public PlayerTable Players { get; } = new(connection);

    public CredentialTable Credentials { get; } = new(connection);

    public SessionTable Sessions { get; } = new(connection);

    public UserStateTable UserStates { get; } = new(connection);

    public WalletTable Wallets { get; } = new(connection);

    public ItemTable Items { get; } = new(connection);

    public AttemptTable Attempts { get; } = new(connection);

    public PurchaseTable Purchases { get; } = new(connection);

    public StatisticTable Statistics { get; } = new(connection);

    public RankingTable Rankings { get; } = new(connection);

    public RatingTable Ratings { get; } = new(connection);

    public FollowTable Follows { get; } = new(connection);

    public BlockTable Blocks { get; } = new(connection);

    public ReportTable Reports { get; } = new(connection);

    public ChatTable Chats { get; } = new(connection);

    public RoomTable Rooms { get; } = new(connection);

    public RecordingTable Recordings { get; } = new(connection);

    public ClanTable Clans { get; } = new(connection);

    public InviteTable Invites { get; } = new(connection);

    public ShortLinkTable ShortLinks { get; } = new(connection);

    public PrizeClaimTable PrizeClaims { get; } = new(connection);

    public AnswerTable Answers { get; } = new(connection);

    public PushTable Pushes { get; } = new(connection);

    public PictureTable Pictures { get; } = new(connection);

    public PrivacyTable Privacy { get; } = new(connection);

    public SupportTable Support { get; } = new(connection);

    public EventTable Events { get; } = new(connection);

    public PersonalData PersonalData { get; } = new(connection);

    /// <summary>All parts of the answer see the same store, whatever is changed meanwhile.</summary>
    internal T AtOneMoment<T>(Func<Tables, T> question)
    {
        // A plain begin is deferred in SQLite: the first read fixes what the later ones see. Going
        // past SqliteConnection leaves it without a transaction object, so the tables' commands
        // needn't be given one. Don't call this inside an open transaction, as SQLite doesn't nest
        // them.
        SQLitePCL.raw.sqlite3_exec(Connection.Handle, "begin");
        try
        {
            // The answer must be complete when it returns, since anything read lazily afterwards
            // would fall outside the transaction.
            return question(this);
        }
        finally
        {
            // Runs also when the question throws, so the connection doesn't stay in the
            // transaction. Whatever the question wrote is undone: it may only read.
            SQLitePCL.raw.sqlite3_exec(Connection.Handle, "rollback");
        }
    }
}
