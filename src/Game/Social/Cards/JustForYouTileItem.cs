using Backend;
using static JustForYouItem;

/// <summary>A suggested opponent; while there is none, a match against anybody.</summary>
public sealed class JustForYouTileItem : DynamicItem
{
    private JustForYouItem? suggestion;

    /// <summary>In the place of portrait and name.</summary>
    public required SceneObject Loading { get; init; }

    /// <summary>Lies over the chip of a match against anybody while the player may not start one.</summary>
    public required SceneObject Suspension { get; init; }

    public override bool IsVacant => suggestion?.LoadState != LoadStatus.Valid;

    protected override bool IsNobody => IsVacant;

    public override void UpdateTileItem(bool allowActions, bool awaitingResponseFriend, QvRoom? room)
    {
        base.UpdateTileItem(allowActions, awaitingResponseFriend, room);
        TileSortType = SortType.jfyGame;
    }

    public void SetLoadStatus(LoadStatus loadStatus)
    {
        var isLoading = Loading.Active = Card.IsResting = loadStatus == LoadStatus.Placeholder;
        Card.Mood = isLoading ? MatchMood.TheirMove : MatchMood.Suggestion;
        Card.Portrait.Object.Active = Card.Name.Object.Active = !isLoading;
        Suspension.Active = loadStatus == LoadStatus.Empty;
    }

    public void SetupJFYInfo(JustForYouItem justForYouItem)
    {
        suggestion = justForYouItem;
        UpdateTileItem(allowActions: true, awaitingResponseFriend: false, room: null);
        SetLoadStatus(suggestion.LoadState);
        if (suggestion.LoadState == LoadStatus.Empty)
        {
            RandomOpponentItem.Dress(Card);
            Card.Band = PeopleColours.Bands[^1];
        }
        else if (suggestion.LoadState == LoadStatus.Valid)
        {
            Card.Band = PeopleColours.Bands[suggestion.BackgroundIndex - 1];
            Card.ShowNote($"{suggestion.Label} <b>{suggestion.Figure}</b>", suggestion.Sign, suggestion.SignColour);
        }
    }

    protected override void Act() => Duels.Begin(() =>
    {
        if (IsVacant)
        {
            MatchController.getInstance().StartRandomAsyncMatch(StartLocation.HomeScreen, StartState.JustForYou);
        }
        else
        {
            Duels.Challenge(UserId, StartLocation, StartState.JustForYou, suggestion);
        }
    });
}
