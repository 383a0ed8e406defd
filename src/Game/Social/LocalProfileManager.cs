using System.Globalization;
using System.Text.Json;
using Backend;
using BrastelApi;
using MorlenConnector;

namespace Global;

/// <summary>Says how players, bots and guests are shown.</summary>
public sealed partial class LocalProfileManager
{
    private readonly OpponentBook book = OpponentBook.Read();
    private readonly DisplayUser anonymous = new() { PublicWriteData = new QvPublicUserStateData() };
    private readonly Dictionary<long, QvPublicUserStateData> publicStates = [];

    public static LocalProfileManager Instance => World.Current.Get<LocalProfileManager>();

    public int BotPlayersCount => book.Bots.Count;

    /// <summary>Of the level at which a guest is asked to choose a name.</summary>
    public static string GetUnlockKey() => GameModel.getInstance().OnboardingSettings.NameChangeUnlockKey;

    public static int GetUnlockLevel() =>
        GameData.Instance.UnlockLevelOf(GetUnlockKey(), GameModel.getInstance().OnboardingSettings.NameChangeRecommendationLevel);

    /// <summary>Whoever skips the lessons is asked for a name before that level.</summary>
    public static bool IsUnlocked() =>
        UserStateUtil.Data.CompletedProgressionRoadTutorial || UserStateUtil.Data.CurrentLevel >= GetUnlockLevel();

    public static FeaturePanelPair GetFeatureUnlockInfo() => new()
    {
        RewardRoadTitleKey = "reward_road_name_change_unlocked_title",
        RewardRoadIconName = "icon_unlock_name_change",
    };

    public DisplayUser GetLocalDisplayUser()
    {
        var stored = Brastel.Instance?.Get<UserMethods>()?.CorePlayerData;
        var user = stored?.Get() is { } player
            ? GetDisplayUserFromCorePlayerData(player)
            : new DisplayUser { PublicWriteData = UserStateUtil.PublicData };

        // A guest is stored under the word of the language in which the game first ran.
        if (stored?.HasUsername() != true || UsernameUtil.IsGuestUsername(user.DisplayName))
        {
            user.DisplayName = Texts.Get("guest_name");
        }

        return user;
    }

    public DisplayUser GetDisplayUserFromOpponentInRoom(QvRoom room) =>
        room.IsClientBotRoom() ? GetDisplayUserForConcealedBot(room.Id)
        : room.OtherPlayer() is { } opponent ? GetDisplayUserFromRoomParticipant(opponent)
        : GetDisplayUserForAnonymous();

    /// <summary>The newest public document that was seen of somebody. One that can't be read counts as none.</summary>
    public QvPublicUserStateData GetUserPublicData(long userId, string? rawData)
    {
        if (userId == MatchController.getInstance().MyUserId)
        {
            return UserStateUtil.PublicData;
        }

        var known = publicStates.GetValueOrDefault(userId);
        if (ReadPublicData(rawData) is { } seen && !(seen.UserstateVersion <= known?.UserstateVersion))
        {
            known = publicStates[userId] = seen;
        }

        return known ?? new QvPublicUserStateData();
    }

    /// <summary>The opponent of the match that is played now; an empty one when there is none.</summary>
    public DisplayUser GetDisplayUserForCurrentMatch() =>
        GameModel.getInstance().currentMatchReport is { } report ? GetDisplayUserForMatch(report) : new DisplayUser();

    /// <summary>The opponent of a match that goes on or can go on.</summary>
    public DisplayUser GetDisplayUserForMatch(MatchReport report)
    {
        if (!report.IsOfflineMatch)
        {
            return QvBackend.getInstance()?.GetRoom(report.RoomId) is { } room
                ? GetDisplayUserFromOpponentInRoom(room)
                : GetDisplayUserForAnonymous();
        }

        if (report.MatchType == MatchType.standAloneOffline)
        {
            return GetDisplayUserForConcealedBot(report.MasterSeed.ToString(CultureInfo.InvariantCulture));
        }

        return report.EventGameType == EventGameType.Journey && GameModel.getInstance().CurrentEventConfig is MapEventConfiguration journey
            ? GetDisplayUserForJourney(journey, report)
            : GetDisplayUserForRevealedBot(report.MasterSeed);
    }

    /// <summary>The bot that waits in the match's round, with the tiles that it has there.</summary>
    private DisplayUser GetDisplayUserForJourney(MapEventConfiguration journey, MatchReport report)
    {
        if (report.Opponent != OpponentType.Bot)
        {
            return new DisplayUser();
        }

        var (happening, round) = (GameModel.getInstance().CurrentHappeningData, report.JourneyRound ?? 0);
        var bot = GetDisplayUserForRevealedBot(journey.GetOpponentAvatarIndex(happening, round));
        bot.PublicWriteData!.CurrentTileback = journey.GetOpponentTileBack(happening, round).UnlockableID;
        return bot;
    }

    /// <summary>A bot that says so; the guide until the player has beaten the first one.</summary>
    public DisplayUser GetDisplayUserForRevealedBot(int index) =>
        UserStateUtil.Data.CompletedTobiroChallengeTutorial
            ? book.Bots[(int)((uint)index % book.Bots.Count)]
            : book.Guide;

    /// <summary>A bot that passes for a person, always the same one for an id.</summary>
    public DisplayUser GetDisplayUserForConcealedBot(string consistentId)
    {
        var hash = Hash(consistentId);
        return book.People[(int)(Math.Abs((long)hash) % book.People.Count)];
    }

    public DisplayUser GetDisplayUserForRevealedBot() => book.Bots[Random.Shared.Next(book.Bots.Count)];

    public DisplayUser GetDisplayUserForFakePlayer() => new()
    {
        DisplayName = "Guest",
        Username = "Guest#1424",
        Tag = "1424",
        ID = 938328004,
        PublicWriteData = new QvPublicUserStateData(),
    };

    public DisplayUser? GetDisplayUserForConcealedBotFromName(string botName) => book.People.Find(bot => bot.DisplayName == botName);

    /// <summary>The ground of the letter that stands for a missing picture: the same for a name wherever it is shown.</summary>
    public SKColor GetAvatarColorFromUserName(string userName) => Colours.Pastels[userName[0] % Colours.Pastels.Count];

    public DisplayUser GetDisplayUserForAnonymous()
    {
        anonymous.DisplayName = Texts.Get("unknown_opponent_name");
        return anonymous;
    }

    internal static QvPublicUserStateData? ReadPublicData(string? json)
    {
        try
        {
            var data = string.IsNullOrEmpty(json) ? null : WireJson.Read<QvPublicUserStateData>(json);
            return data is { CurrentTileback: not null, CollectionEventMedals.Length: >= 3 } ? data : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>The same on every machine and in every version, unlike the language's own.</summary>
    internal static int Hash(string text)
    {
        unchecked
        {
            var (even, odd) = (5381, 5381);
            for (var i = 0; i < text.Length && text[i] != 0; i++)
            {
                if (i % 2 == 0)
                {
                    even = (even * 33) ^ text[i];
                }
                else
                {
                    odd = (odd * 33) ^ text[i];
                }
            }

            return even + odd * 1566083941;
        }
    }
}
