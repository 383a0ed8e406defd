/*
 * Fills the card of a match from the state of its room. UpdateTileItem runs the base update, sets
 * the time chips and, if actions are allowed, picks the points, note and action that fit the
 * room's status. Show applies the common part of that choice and records the sort type, which Act
 * reads when the card is pressed. A press puts a declined match away, and otherwise rejoins the
 * room through MatchController.
 */
using Backend;
using MorlenMultiplayer.RoundBased;

/// <summary>A match that is running, or whose result the player hasn't seen.</summary>
public sealed class ActiveGameTileItem : DynamicItem
{
    private const int Rounds = 5;

    public required BlossomMeter Petals { get; init; }

    public required Text RoundText { get; init; }

    /// <summary>For the last day.</summary>
    public required Chip HoursLeft { get; init; }

    /// <summary>For the last hour; it flashes.</summary>
    public required Chip MinutesLeft { get; init; }

    public required SceneObject NoOpponentYet { get; init; }

    public override void UpdateTileItem(bool allowActions, bool awaitingResponseFriend, QvRoom? room)
    {
        base.UpdateTileItem(allowActions, awaitingResponseFriend, room);
        ShowTimeLeft();
        NoOpponentYet.Active = IsPvPWithUnknownOpponent;
        // The time left and the mark for a missing opponent are brought up to date even without
        // actions; the rest stays as the base update left it.
        if (!allowActions)
        {
            return;
        }

        // Comes before the switch, because finished and declined matches replace the scores with a
        // note of their own.
        SetVersusStats();
        switch (room?.GetStatus())
        {
            case null:
                break;
            // A predicted room says that it is sending, even if the opponent is unknown too. The
            // round is the one the opponent has yet to play: with 2 of theirs done, it is 3.
            case RoundStatus.WaitingForOpponent:
                Show(
                    SortType.theirMove,
                    room.IsPredicted ? "match_card_sending" : IsPvPWithUnknownOpponent ? "match_card_searching" : "match_card_their_move",
                    room.TheirRounds().Count + 1);
                break;
            case RoundStatus.Finished:
                Show(SortType.viewResult, "match_card_see_result", round: null);
                Card.ShowNote(Texts.Get("match_card_who_won"));
                // Set after Show, which empties the tag; the other cases thereby lose a tag left
                // from an earlier state.
                Card.Action.Object.Tag = TutorialTerms.TAG_AREA_VIEW_RESULTS_BUTTON;
                break;
            // Has to stand before the plain case, which takes every declined room.
            case RoundStatus.Declined when IsPvPWithUnknownOpponent:
                Show(SortType.viewResult, "popup_ok", round: null);
                Card.ShowNote(Texts.Get("match_card_nobody_came"));
                Card.Name.Content = Texts.Get("match_card_any_player");
                break;
            case RoundStatus.Declined:
                Show(SortType.viewResult, "popup_ok", round: null);
                Card.ShowNote(Texts.Get("match_card_declined"));
                break;
            default:
                Show(SortType.yourMove, "start_your_move", room.GetMyRounds().Count + 1);
                break;
        }
    }

    /// <summary>The points of this match, where this machine knows them.</summary>
    public override void SetVersusStats()
    {
        if (Room != null && GameModel.getInstance().activeMatchReports.TryGetValue(Room.Id, out var report))
        {
            Card.ShowScores(report.TotalScore1, report.TotalScore2);
        }
        else
        {
            Card.ShowNote("");
        }
    }

    protected override void Act()
    {
        // Asked before the sort type, since a declined match carries viewResult as well and would
        // otherwise count for the tutorial and be rejoined.
        if (Room!.GetStatus() == RoundStatus.Declined)
        {
            (Holder as MatchesTileHolder)?.PutAway(Room);
            return;
        }

        if (TileSortType == SortType.viewResult)
        {
            TutorialManager.Instance.AddOrModifyCurrentStepConditions(TutorialTerms.TRIGGER_VIEW_RESULT_CLICKED);
        }

        MatchController.getInstance().RejoinRoom(Room, StartLocation, StartState.Continue);
    }

    /// <summary>
    /// A null round means that no move is due, and hides the petals.
    /// </summary>
    private void Show(SortType kind, string action, int? round)
    {
        TileSortType = kind;
        Card.Mood = kind == SortType.theirMove ? MatchMood.TheirMove : MatchMood.YourMove;
        Card.Band = kind == SortType.viewResult ? Colours.OwnRow : null;
        Card.Action.Text.Translate(action, IntroScreen.Shorten(DisplayName));
        Card.Action.Object.Tag = "";
        Petals.Object.Active = round != null;
        Petals.Jump(round ?? 0);
        // Capped, because the callers add 1 to the rounds played: after 5 the sum is 6, and the
        // text stays at 5.
        RoundText.Translate("active_game_match_card_round", Math.Min(round ?? 0, Rounds));
    }

    private void ShowTimeLeft()
    {
        // Time runs only while the next round can be played. The largest span stands for no limit:
        // its days aren't 0, so both chips stay hidden.
        var left = Room?.GetStatus() == RoundStatus.NextRoundPlayable
            ? SortingDateTime - Clock.Current.ToLocal(ServerTimeUtil.GetServerTime())
            : TimeSpan.MaxValue;
        HoursLeft.Object.Active = left is { Days: 0, Hours: > 0 };
        // Zero or fewer hours also covers a deadline just missed: 5 minutes late gives 0 days, 0
        // hours and -5 minutes, and the chip shows 1. With 3 hours 20 left, the hours chip alone
        // shows, with 3.
        MinutesLeft.Object.Active = left is { Days: 0, Hours: <= 0 };
        HoursLeft.Text.Translate("match_time_remaining_hours", left.Hours);
        MinutesLeft.Text.Translate("match_time_remaining_minutes", Math.Max(1, left.Minutes));
    }
}
