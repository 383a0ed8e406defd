namespace Global;

public sealed partial class PopupManager
{
    /// <param name="name">With its tag, what was typed for a search that failed: a slip is put right, not typed anew.</param>
    public void ShowAddFriendPopup(string name = "", string tag = "") =>
        Show<AddFriendsPopup>(PopupTypes.AddFriend, popup => (popup.NameField.Value, popup.TagField.Value) = (name, tag));

    public void ShowNewFriendAddedPopup(DisplayUser friend) =>
        Show<NewFriendAddedPopup>(PopupTypes.NewFriendAddedPopup, popup => popup.Initialize(friend));
}
