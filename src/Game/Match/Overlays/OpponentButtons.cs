namespace Game.Match.Overlays;

/// <summary>What the results offer to do with the opponent: chat with them, and keep them as a friend.</summary>
public sealed class OpponentButtons : SceneComponent
{
    private DisplayUser? potentialFriend;

    public required Button ChatButton { get; init; }

    /// <summary>On the chat's button: what pops up over the match lies below the results.</summary>
    public required Badge Unread { get; init; }

    public required Button AddFavouriteButton { get; init; }

    private static FriendsListController Friends => FriendsListController.Instance;

    /// <param name="person">Null where the opponent is the bot.</param>
    public void Show(DisplayUser? person)
    {
        potentialFriend = person;
        ChatButton.Object.Active = ChatController.Instance?.ChatInitialized == true;
        AddFavouriteButton.Object.Active = ShouldShowAddFavoriteButton();
    }

    public void AddToFavourites()
    {
        if (potentialFriend != null && ConnectionManager.HasConnectionElsePopup())
        {
            AudioManager.instance?.PlaySound("AddFriend");
            Friends.SendFavouriteRequestUsingDisplayUser(potentialFriend, "OutroScreenAdd");
        }
    }

    protected override void Wake()
    {
        ChatButton.Clicked += () => ChatController.Instance?.OpenChat();
        AddFavouriteButton.Clicked += AddToFavourites;
        Friends.favouriteAdded += WhileAlive<string>(OnFavouriteAdded);
    }

    protected override void Frame() => Unread.Number = ChatController.Instance?.NewMessageAlert.Count.Number ?? 0;

    private bool ShouldShowAddFavoriteButton() =>
        potentialFriend is { PublicWriteData: not { IsPlayable: false }, ID: var id }
        && id != MatchController.getInstance().MyUserId
        && !Friends.FriendUserIds.Contains(id)
        && !Complaints.HasBlocked(id)
        && MatchController.IsUnlocked();

    private void OnFavouriteAdded(string username) => AddFavouriteButton.Object.Active &= username != potentialFriend?.Username;
}
