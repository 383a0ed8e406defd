/*
 * Runs the match button and the friend button on another player's page. Show stores the user and
 * sets both; ShowMatch picks the match button's text and its action together, and runs again
 * whenever the backend refreshes. The state can change between that choice and the click, so each
 * match action looks the match or invitation up again and tells the player if it no longer fits.
 */
using Backend;
using MorlenMultiplayer.RoundBased;

namespace Game.Statistics;

/// <summary>The two buttons on another player's page: one for the match with them, one for the friendship.</summary>
public sealed class StatsActions : SceneComponent
{
    private const StartLocation Here = StartLocation.StatsScreen;

    private DisplayUser user = new();
    /// <summary>
    /// Goes with the term now on the button; does nothing until ShowMatch has run.
    /// </summary>
    private Action play = () => { };

    public required Button MatchButton { get; init; }

    public required Button FriendButton { get; init; }

    public bool IsFriend { get; private set; }

    private static FriendsListController Friends => FriendsListController.Instance;

    public void Show(DisplayUser shown, bool isOwnPage)
    {
        user = shown;
        Object.Active = !isOwnPage;
        // Only an explicit false hides the button: a user without public data counts as playable.
        FriendButton.Object.Active = MatchController.IsUnlocked() && user.PublicWriteData?.IsPlayable != false;
        ShowFriendship(Friends.FriendUserIds.Contains(user.ID));
        ShowMatch();
    }

    protected override void Wake()
    {
        // Wrapped so that the current action is read at each click; passing play itself would tie
        // the button to the empty first one.
        MatchButton.Clicked += () => play();
        // Which of the two it does is also decided at the click, from the friendship last shown.
        FriendButton.Clicked += () => Connected(IsFriend ? RemoveFriend : AddFriend);
        QvBackend.getInstance()?.OnRefresh += WhileAlive(ShowMatch);
    }

    private static void Connected(Action action)
    {
        if (ConnectionManager.HasConnectionElsePopup())
        {
            action();
        }
    }

    private static void TellOfChange() => PopupManager.Instance?.ShowGenericPopup(Texts.Get("error_message"));

    /// <summary>
    /// An invitation from the other player goes before everything else. Without one, no match means
    /// a challenge, and a match in any state leads to ContinueMatch.
    /// </summary>
    private void ShowMatch()
    {
        var status = Duels.MatchWith(user.ID)?.GetStatus();
        (var term, play) = Duels.ChallengeFrom(user.ID) != null ? ("match_card_accept", () => Connected(AcceptChallenge))
            : status == null ? ("match_card_challenge", () => Connected(ChallengePlayer))
            : (status == RoundStatus.WaitingForOpponent ? "match_card_their_move" : "start_your_move", (Action)ContinueMatch);
        // While the other player is to move the button is only quieter; it still opens the match.
        MatchButton.Kind = term == "match_card_their_move" ? ButtonKind.Quiet : ButtonKind.Primary;
        MatchButton.Text.Translate(term, user.DisplayName);
    }

    private void ShowFriendship(bool isFriend)
    {
        IsFriend = isFriend;
        (FriendButton.Text.Key, FriendButton.Icon) = isFriend
            ? ("friends_remove", "signs/user-minus-fill")
            : ("friends_add", "signs/user-plus-fill");
    }

    private void AddFriend() =>
        Friends.SendFavouriteRequestUsingDisplayUser(user, "StatsPageAdd", Answered(isFriend: true, "AddFriend"));

    /// <summary>
    /// The spinner stays until Answered hides it, so the callback has to be passed along.
    /// </summary>
    private void RemoveFriend()
    {
        SpinnerCanvasScript.Instance?.ShowSpinner();
        Friends.RemoveFriend(user.ID, user.Username, Answered(isFriend: false, "RemoveFriend"));
    }

    /// <summary>
    /// The answer may come after the page is gone. The spinner is hidden in any case, but the
    /// button changes only on success and while this component is alive.
    /// </summary>
    private Action<bool> Answered(bool isFriend, string sound) => success =>
    {
        SpinnerCanvasScript.Instance?.HideSpinner();
        if (success && this.Alive())
        {
            ShowFriendship(isFriend);
            AudioManager.instance?.PlaySound(sound);
        }
    };

    /// <summary>
    /// A match may have begun since the button was written; a second challenge is then not sent.
    /// </summary>
    private void ChallengePlayer()
    {
        if (Duels.MatchWith(user.ID) == null)
        {
            Duels.Challenge(user.ID, Here, StartState.Regular);
        }
        else
        {
            TellOfChange();
        }
    }

    /// <summary>
    /// Needs no connection check, unlike the other two match actions. If the match scene already
    /// shows this very room, closing the slides is enough; otherwise the room is joined again.
    /// </summary>
    private void ContinueMatch()
    {
        if (Duels.MatchWith(user.ID) is not { } room)
        {
            TellOfChange();
        }
        else if (Stage.Scenes.Active == SceneNames.Match && room.Id == MatchController.getInstance().GetCurrentRoom()?.Id)
        {
            // That very match lies below the page.
            SlidesScript.getInstance().CloseAllSlides();
        }
        else
        {
            MatchController.getInstance().RejoinRoom(room, Here, StartState.Continue);
        }
    }

    /// <summary>
    /// An invitation that has gone leads to the message. One in another language is not accepted
    /// here but passed to a popup.
    /// </summary>
    private void AcceptChallenge()
    {
        if (Duels.ChallengeFrom(user.ID) is not { } room)
        {
            TellOfChange();
        }
        else if (room.IsInOwnLanguage())
        {
            MatchController.getInstance().AcceptRoomInvite(room, Here, StartState.Accept);
        }
        else
        {
            PopupManager.Instance?.ShowGameInDifferentLanguagePopup(room, Here);
        }
    }
}
