/// <summary>A card in one of the lists of matches and friends.</summary>
public class SortableItem : SceneComponent
{
    /// <summary>Away from the home screen, lists go by these numbers.</summary>
    public enum SortType
    {
        incompleteDailyChallenge = 0,
        challenge = 1,
        yourMove = 2,
        jfyGame = 3,
        asyncGame = 4,
        viewResult = 5,
        rematch = 6,
        theirMove = 7,
        inviteFriend = 8,
        start = 9,
        instantGame = 10,
        friendSuggestionPvP = 11,
        friendSuggestionLeaderboard = 12,
        completeDailyChallenge = 13,
        unknown = 14,
    }

    public SortType TileSortType { get; protected set; } = SortType.unknown;

    /// <summary>A suggestion's card that has nobody to show stands behind those that have.</summary>
    public virtual bool IsVacant => false;
}

/// <summary>What a list needs to know of a card that is about another player.</summary>
public interface IPlayerTile
{
    long UserId { get; }

    string DisplayName { get; }

    /// <summary>As the list was opened: no card moves under the pointer because somebody comes or goes.</summary>
    bool WasOnline { get; }

    /// <summary>When the match has ended or will time out.</summary>
    DateTime SortingDateTime { get; }

    StartLocation StartLocation { get; }

    /// <summary>Where a hint points that leads to the player's profile.</summary>
    SceneObject AvatarObject { get; }
}
