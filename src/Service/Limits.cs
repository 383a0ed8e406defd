using Service.Http;

namespace Service;

/// <summary>All that bounds what one client can make the service spend. An honest game stays far below each.</summary>
public static class Limits
{
    public const int Kilobyte = 1024;
    public const int Megabyte = 1024 * Kilobyte;

    // The unpacked text of a request, in bytes.
    public const int RequestText = 64 * Kilobyte;
    public const int DocumentsText = 2 * Megabyte;
    public const int EventsText = 512 * Kilobyte;
    public const int HeldRoomsText = 512 * Kilobyte;
    public const int PictureForm = 512 * Kilobyte;
    public const int PushHello = 16 * Kilobyte;

    // Work is counted in plain requests. So much else counts as one more.
    public const int TextForOne = 8 * Kilobyte;
    public const int AnswerForOne = 2 * Kilobyte;
    public const int RowsForOne = 10;

    // What counts as more than one from the start.
    public const int CostOfASearch = 10;
    public const int CostOfAnAccount = 20;
    public const int CostOfAMail = 20;

    // Of one player, or of one address on one route that needs no login.
    public const int WaitingRequests = 32;

    // What the writer does at once it also finishes at once, and the others wait for all of it.
    public const int AtOnceFromAnAddress = 4;

    // Lines that are open at once, whoever they are for. A game has seven as it starts and three later, and a whole school may
    // share an address.
    public const int Lines = 4000;
    public const int LinesOfAnAddress = 1000;

    // What strangers can fill the log with, in characters.
    public const int LoggedFailure = 2000;

    // Accounts.
    public const int Sessions = 20;
    public const int PushLines = 10;
    public const int PasswordsOfADevice = 5;
    public const int PasswordsOfAllDevices = 100;
    public const int NameLength = 30;
    public const int ProfileText = 500;
    public const int Images = 20;
    public const int PresenceBuckets = 10;
    public const int PresenceBucketName = 100;

    // Documents, in characters. A public one comes along wherever its player is named.
    public const int Documents = 16;
    public const int PrivateDocument = 512 * Kilobyte;
    public const int PublicDocument = 8 * Kilobyte;

    // The log of events.
    public const int EventsAtOnce = 1000;
    public const int EventsKept = 500;
    public const int EventName = 200;
    public const int EventText = 8 * Kilobyte;

    // Money.
    public const int ProductsAtOnce = 100;
    public const int BundlesAtOnce = 100;

    // Other players.
    public const int UsersAtOnce = 100;
    public const int StatisticsOfOthers = 10;
    public const int Follows = 500;
    public const int Blocks = 2000;
    public const int ShortLinks = 20;
    public const int LinkLength = 500;
    public const int PrizeName = 100;
    public const int ChatMembers = 50;
    public const int ChatsStarted = 1000;
    public const int ChatsListed = 100; // With people whom the player knows, and as many with strangers.
    public const int MessageLength = 2000;
    public const int MessagesKept = 500;
    public const int ChatText = 45_000; // All that a game shows of a chat. Each new message brings it all again.

    // Support. The automatic replies are among those kept.
    public const int SupportMessagesADay = 30;
    public const int SupportMessagesKept = 100;
    public const int SupportFields = 20;

    // Clans and questions.
    public const int ClanMembers = 30;
    public const int ClanActions = 10;
    public const int ClansSearched = 100;
    public const int QuestionsAtOnce = 20;
    public const int AnswersAtOnce = 500;

    // Rooms.
    public const int RoomsListed = 300;
    public const int RunningRooms = 100; // That the player asked for.
    public const int WaitingRooms = 5;
    public const int Challenges = 100; // Open or accepted, from friends; and as many from strangers.
    public const int InvitationsFromOne = 10;
    public const int MovesAtOnce = 10;
    public const int MoveText = 1500;
    public const int Recordings = 50;
    public const int EndStates = 20;

    // Statistics, in one request.
    public const int StatisticQueries = 20;
    public const int StatisticNames = 100;
    public const int StatisticNameLength = 100;
    public const int StatisticValues = 5000;
    public const int StatisticMetadata = Kilobyte;
    public const int Rivals = 10;
    public const int Leaderboards = 10;

    /// <summary>A client that would have to wait longer is told to come again.</summary>
    public static readonly TimeSpan LongestWait = TimeSpan.FromSeconds(10);

    public static readonly TimeSpan BetweenDataCopies = TimeSpan.FromDays(1);

    /// <summary>Of one client, in plain requests.</summary>
    public static readonly Allowance Work = new(AtOnce: 2000, PerSecond: 50);

    /// <summary>Of one client, in bytes by which the store grows.</summary>
    public static readonly Allowance Disk = new(AtOnce: 16 * Megabyte, PerSecond: 500);

    /// <summary>More than a game ever spends: a first start takes some 350 requests, an afternoon of matches a megabyte.</summary>
    public static readonly Allowance WorkOfAGame = new(AtOnce: 500, PerSecond: 10);
    public static readonly Allowance DiskOfAGame = new(AtOnce: 2 * Megabyte, PerSecond: 50);

    /// <summary>Of all who share an address, for those who spend more than a game does.</summary>
    public static readonly Allowance WorkOfAnAddress = new(AtOnce: 10_000, PerSecond: 250);
    public static readonly Allowance DiskOfAnAddress = new(AtOnce: 64 * Megabyte, PerSecond: 2000);

    /// <summary>Codes tried from one address.</summary>
    public static readonly Allowance CodeGuesses = new(AtOnce: 100, PerSecond: 1);

    /// <summary>From one address. A password that a person chose is slow to check, on purpose.</summary>
    public static readonly Allowance ChosenPasswords = new(AtOnce: 20, PerSecond: 0.2);

    /// <summary>More points than any match can give. Rankings take no larger change, and none downwards.</summary>
    public const int MatchScore = 10_000;

    /// <summary>What an event's score may rise by at once: a game that was away brings several matches together.</summary>
    public const int EventScoreStep = 5 * MatchScore;
}
