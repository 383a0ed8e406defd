namespace Global;

public sealed partial class PopupManager
{
    public void ShowAddFriendPopup() => Show<AddFriendsPopup>(PopupTypes.AddFriend);

    public void ShowNewFriendAddedPopup(DisplayUser friend) =>
        Show<NewFriendAddedPopup>(PopupTypes.NewFriendAddedPopup, popup => popup.Initialize(friend));
}
