/// <summary>Whom a search has found.</summary>
public sealed class FriendRequestAddItem : SceneComponent
{
    /// <summary>
    /// An empty user until SetupFriendItem replaces it, so it is never null; both buttons act on
    /// whoever is here when they are clicked.
    /// </summary>
    private DisplayUser user = new();

    public required Portrait Portrait { get; init; }

    /// <summary>Obeys marks.</summary>
    public required Text Name { get; init; }

    public required Button StatsButton { get; init; }

    public required Button AddButton { get; init; }

    /// <summary>
    /// Looked up in the tree at each use, so the item has to sit somewhere below an
    /// AddFriendsPopup.
    /// </summary>
    private AddFriendsPopup Popup => Object.FindAbove<AddFriendsPopup>()!;

    public void SetupFriendItem(DisplayUser displayUser)
    {
        user = displayUser;
        Portrait.Show(user);
        // The name obeys marks, so what players chose goes through Text.AsTyped and only the
        // colour put around the tag is meant as a mark. "Anna" with "0042" shows "Anna #0042", the
        // number softer; without a tag it is "Anna" alone.
        Name.Content = Text.AsTyped(user.DisplayName)
            + (string.IsNullOrEmpty(user.Tag) ? "" : $" <color={Colours.TextSoft}>#{Text.AsTyped(user.Tag)}</color>");
    }

    protected override void Added()
    {
        AddButton.Clicked += Add;
        StatsButton.Clicked += ShowStats;
    }

    private void Add()
    {
        if (ConnectionManager.HasConnection)
        {
            FriendsListController.Instance.SendFavouriteRequestUsingDisplayUser(user, "Search", WhileAlive<bool>(Popup.OnFriendAdded));
        }
        else
        {
            Popup.ComeBackAfterOffline();
        }
    }

    private void ShowStats()
    {
        if (ConnectionManager.HasConnectionElsePopup())
        {
            SlidesScript.getInstance().ShowStats(user, "FindFriendPopup");
            Popup.DismissPopup();
        }
    }
}
