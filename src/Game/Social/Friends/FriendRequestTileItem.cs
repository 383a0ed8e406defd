/// <summary>Somebody's request to be friends. Following needs no answer, so either button only puts the row away.</summary>
public sealed class FriendRequestTileItem : SceneComponent
{
    private DisplayUser user = new();

    public required Portrait Portrait { get; init; }

    public required Text Name { get; init; }

    public required Button AcceptButton { get; init; }

    public required Button RejectButton { get; init; }

    public required Button StatsButton { get; init; }

    public void SetupFriendItem(DisplayUser displayUser)
    {
        user = displayUser;
        Name.Content = user.DisplayName;
        Portrait.Show(user);
    }

    protected override void Added()
    {
        AcceptButton.Clicked += Hide;
        RejectButton.Clicked += Hide;
        StatsButton.Clicked += () => SlidesScript.getInstance().ShowStats(user, "FriendRequest");
    }

    private void Hide() => Object.Active = false;
}
