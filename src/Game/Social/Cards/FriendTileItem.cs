using Backend;

/// <summary>Somebody with whom no match is running: a friend, a recent opponent, or one who could become a friend.</summary>
public sealed class FriendTileItem : DynamicItem
{
    /// <summary>Dismisses the idea of a rematch.</summary>
    public required Button RejectButton { get; init; }

    public override void UpdateTileItem(bool allowActions, bool awaitingResponseFriend, QvRoom? room)
    {
        base.UpdateTileItem(allowActions, awaitingResponseFriend, room);
        if (!allowActions)
        {
            return;
        }

        SetVersusStats();
        var isRematch = Holder is RematchSuggestionTileHolder;
        Card.Mood = room == null ? MatchMood.Suggestion : MatchMood.TheirMove;
        Card.Action.Object.Active = room == null;
        RejectButton.Object.Active = room == null && isRematch && Versus != null;
        if (room == null)
        {
            TileSortType = isRematch ? SortType.rematch : SortType.start;
            Card.Action.Text.Key = isRematch ? "match_card_rematch" : "start_play";
        }
    }

    public void SetAsFriendSuggestion(SortType sortType)
    {
        TileSortType = sortType;
        (Card.Action.Icon, Card.Action.Text.Key) = ("signs/user-plus-fill", "friends_add");
        SetVersusStats();
    }

    protected override void Added()
    {
        base.Added();
        RejectButton.Clicked += () => FriendsListController.Instance.DismissRematch(UserId);
    }

    protected override void Act()
    {
        if (Holder is FriendsSuggestionTileHolder suggestions)
        {
            suggestions.AddFriendSuggestionClick(Opponent);
        }
        else if (Room == null)
        {
            var state = TileSortType == SortType.rematch ? StartState.Rematch : StartState.Regular;
            Duels.Begin(() => Duels.Challenge(UserId, StartLocation, state), InterstitialGameType.Journey);
        }
    }
}
