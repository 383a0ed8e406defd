using Backend;

/// <summary>A challenge that waits for the player's answer. The guide's has no room.</summary>
public sealed class ChallengeTileItem : DynamicItem
{
    public required Button RejectButton { get; init; }

    public override void UpdateTileItem(bool allowActions, bool awaitingResponseFriend, QvRoom? room)
    {
        base.UpdateTileItem(allowActions, awaitingResponseFriend, room);
        TileSortType = SortType.challenge;
        Card.Action.Object.Tag = room == null ? TutorialTerms.TAG_AREA_CHALLENGE_PLAY_BUTTON : "";
        RejectButton.Object.Active = allowActions && room != null;

        // A challenge that is still there after a refusal that failed can be answered again.
        Rest(!allowActions);
        if (allowActions)
        {
            SetVersusStats();
        }
    }

    protected override void Added()
    {
        base.Added();
        RejectButton.Clicked += Reject;
    }

    protected override void Act()
    {
        if (Room is not { } room || !UserStateUtil.Data.CompletedTobiroChallengeTutorial)
        {
            TutorialManager.Instance.AddOrModifyCurrentStepConditions(TutorialTerms.TRIGGER_PLAY_CLICKED);
        }
        else if (room.IsInOwnLanguage())
        {
            Duels.Begin(() => MatchController.getInstance().AcceptRoomInvite(room, StartLocation, StartState.Accept));
        }
        else if (ConnectionManager.HasConnectionElsePopup())
        {
            PopupManager.Instance?.ShowGameInDifferentLanguagePopup(room, StartLocation);
        }
    }

    private void Reject()
    {
        if (ConnectionManager.HasConnectionElsePopup())
        {
            PopupManager.Instance?.ShowDeclineDecisionPopup(Username, UserId, Room!, WhileAlive<bool>(Rest));
        }
    }

    private void Rest(bool rests) => (Card.IsResting, RejectButton.Interactable) = (rests, !rests);
}
