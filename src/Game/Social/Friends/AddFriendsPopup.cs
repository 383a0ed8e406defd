/*
 * Takes a name and a number, hands them to FriendsListController.SearchFriend, and on a hit shows
 * the player in Result, whose buttons add them or open their stats. A miss doesn't stay in this
 * popup: it asks for another one with the same text and dismisses itself. isSearching, set in
 * Search and cleared in Searched, lets one search run at a time. Result calls back here:
 * OnFriendAdded when a request has ended, ComeBackAfterOffline when there is no connection.
 */
using BrastelApi;

/// <summary>Looks for a player by name and number, and offers to add them.</summary>
public sealed class AddFriendsPopup : PopUp
{
    private bool isSearching;

    public required TextField NameField { get; init; }

    public required TextField TagField { get; init; }

    public required Button SearchButton { get; init; }

    public required FriendRequestAddItem Result { get; init; }

    public void OnFriendAdded(bool success)
    {
        if (success)
        {
            AudioManager.instance?.PlaySound("AddFriend");
        }

        // Closes after a failed request too; telling the player why is left to
        // FriendsListController.
        DismissPopup();
    }

    /// <summary>Says that there is no connection, and comes back after that.</summary>
    public void ComeBackAfterOffline()
    {
        DismissPopup();
        PopupManager.Instance?.ShowOfflineErrorPopup();
        PopupManager.Instance?.ShowAddFriendPopup(NameField.Value, TagField.Value);
    }

    protected override void Wake()
    {
        Result.Object.Active = false;
        // '0' to '9' pass, anything else becomes '\0'. Digits of other scripts are turned down as
        // well, which char.IsDigit would accept.
        TagField.Filter = (_, _, typed) => char.IsAsciiDigit(typed) ? typed : '\0';
        SearchButton.Clicked += Search;
        NameField.Submitted += _ => Search();
        TagField.Submitted += _ => Search();
    }

    protected override void FirstShown()
    {
        NameField.PassesEscape = true;
        NameField.Focus();
    }

    private void Search()
    {
        if (!ConnectionManager.HasConnection)
        {
            ComeBackAfterOffline();
        }
        else if (!isSearching)
        {
            // Set before the call, because SearchFriend can answer at once, without a request: set
            // afterwards, it would stay true and block the next search.
            isSearching = true;
            FriendsListController.Instance.SearchFriend(NameField.Value.Trim(), TagField.Value, WhileAlive<CorePlayerData?>(Searched));
        }
    }

    private void Searched(CorePlayerData? player)
    {
        isSearching = false;
        // A null player makes this false as well, so "nobody found" and "found, but without this
        // game's application id" share the way out below.
        if (player?.ApplicationIds.Contains(Brastel.Instance!.Utils.GetApplicationId()) == true)
        {
            SearchButton.Kind = ButtonKind.Quiet;
            Result.Object.Active = true;
            Result.SetupFriendItem(LocalProfileManager.Instance.GetDisplayUserFromCorePlayerData(player));
            Result.Box.Scale = new(0.9f);
            Result.Object.ScaleTo(1, Motion.PopupIn).With(Ease.OutBack);
            return;
        }

        TutorialManager.Instance.UpdateHandyHint(
            TutorialTerms.HINT_FIND_FRIEND, 1, modifierSetsValueDirectly: false, checkShow: true, UserStateUtil.Data);
        PopupManager.Instance?.ShowAddFriendPopup(NameField.Value, TagField.Value);
        DismissPopup();
    }
}
