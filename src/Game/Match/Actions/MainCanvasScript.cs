namespace MatchMain;

/// <summary>The players' names and scores, and the action buttons that fit the moment.</summary>
public sealed class MainCanvasScript : MatchPiece<MainCanvasScript>
{
    private const float PlayerInTheMiddle = 159;
    private const float BesideTheTab = 215;
    private const float PointsFly = 0.4f;

    private Tween? bubbleEnd;
    private int shownRound;
    private bool isCutOff;

    public required ActionButtons Actions { get; init; }

    public required PlayerHeader Player { get; init; }

    public required PlayerHeader Opponent { get; init; }

    /// <summary>In place of both players where a score must be reached.</summary>
    public required SoloHeader Solo { get; init; }

    public required StreakHeader Streak { get; init; }

    /// <summary>Beside the lines of a daily challenge.</summary>
    public required SceneObject DailyTip { get; init; }

    public required ThinkingBubble OpponentThinkBubble { get; init; }

    public required Button MenuButton { get; init; }

    /// <summary>The round's multiplier, in the blossom between the players.</summary>
    public required Text Multiplier { get; init; }

    public required SceneObject MultiplierBlossom { get; init; }

    /// <summary>Carries a word's points to the score.</summary>
    public required BlossomTrail PointsTrail { get; init; }

    public Portrait PlayerAvatar => HeaderOf(1).Portrait;

    public Portrait OpponentAvatar => Opponent.Portrait;

    private static MatchModel Match => MatchModel.getInstance();

    private static MatchReport? Report => CurrentMatch.Report;

    protected override void Wake()
    {
        base.Wake();
        MenuButton.Clicked += () => MatchScreen.getInstance().MenuClick();
        MenuButton.Interactable = false;
        FriendsListController.Instance.onlineStatusesRefreshed += WhileAlive(UpdateOpponentOnlineStatusDescription);
    }

    /// <summary>Rounds go by in many ways, so the header looks for itself.</summary>
    protected override void Frame()
    {
        var (round, played) = (Math.Max(1, Match.currentRound), Report?.RoundData1.Count ?? 0);
        Player.Rounds.Filled = Streak.Rounds.Filled = played;
        Opponent.Rounds.Filled = Match.roundsPresented2;
        if (round != shownRound)
        {
            shownRound = round;
            Multiplier.Content = $"×{Match.GetRoundMultiplier(round)}";
        }

        if (isCutOff != LineNote.IsLost)
        {
            ShowCutOff(!isCutOff);
        }
    }

    public void BeginNewMatch(bool isMenuAvailable)
    {
        MenuButton.Interactable = isMenuAvailable;
        Player.Rounds.Count = Opponent.Rounds.Count = Streak.Rounds.Count = Match.scoreLines1.Count;
        ShowHeaders();
        UpdateScore(1, includeBonus: true, tickUp: false);
        UpdateScore(2, includeBonus: true, tickUp: false);
        UpdateButtons();
    }

    /// <summary>To be called after every change of the match.</summary>
    public void UpdateButtons() => Actions.UpdateButtons();

    /// <summary>Shows a player's score, on request counting up to it.</summary>
    public void UpdateScore(int playerNum, bool includeBonus, bool tickUp)
    {
        var points = Match.GetDisplayScore(playerNum, includeBonus);
        var header = HeaderOf(playerNum);
        PointsTrail.Stop();

        // A daily challenge shows no points.
        if (!tickUp || !header.Object.Active)
        {
            header.ShowPoints(points);
        }
        else if (!includeBonus && EndOfLastLine(playerNum) is { } start)
        {
            PointsTrail.Fly(start, header.ScorePlace, PointsFly, () => header.CountTo(points));
        }
        else
        {
            header.CountTo(points);
        }
    }

    /// <summary>The points of played words as the header has them; what the rack would bring is not among them.</summary>
    public int ShownScore(int playerNum) => HeaderOf(playerNum).Shown;

    public void SetOpponentName()
    {
        UpdateOpponentOnlineStatusDescription();
        Opponent.Name.Content = LocalProfileManager.Instance.GetDisplayUserForCurrentMatch().DisplayName;
        if (MatchScreen.getInstance().IsIntroFinished)
        {
            SetOpponentAvatar();
        }
    }

    /// <summary>Bots and recorded games always seem to think. Only a person can be away.</summary>
    public void UpdateOpponentOnlineStatusDescription() => OpponentThinkBubble.SetStatus(
        MatchController.getInstance().GetCurrentRoom() is not { } room
        || !room.IsBetweenPeople()
        || (room.OtherPlayer() is { } person && FriendsListController.Instance.GetOnlineStatus(person.UserId, requestIfMissing: true)));

    /// <summary>Shows the thinking bubble, for the seconds returned or until it is stopped.</summary>
    public float ShowOpponentThinking(bool isIndefinite)
    {
        var seconds = 1 + Luck.Current.Random.NextSingle() / 2;
        bubbleEnd?.Stop();
        if (!isCutOff)
        {
            OpponentThinkBubble.Appear();
        }

        if (!isIndefinite)
        {
            bubbleEnd = After(seconds, OpponentThinkBubble.Vanish);
        }

        return seconds;
    }

    public void StopThinking()
    {
        bubbleEnd?.Stop();
        OpponentThinkBubble.Vanish();
    }

    public void GameOver()
    {
        StopThinking();
        UpdateButtons();
    }

    /// <summary>Both faces come with the match's opening.</summary>
    public void HideAvatars() => PlayerAvatar.Object.Active = OpponentAvatar.Object.Active = Streak.Sun.Active = false;

    public void OnAvatarsPlaced()
    {
        SetOpponentAvatar();
        SetPlayerAvatar();
        Streak.Sun.Active = true;
    }

    public void SetOpponentAvatar()
    {
        OpponentAvatar.Show(LocalProfileManager.Instance.GetDisplayUserForCurrentMatch());
        OpponentAvatar.Object.Active = true;
    }

    public void SetPlayerAvatar() => PlayerAvatar.Object.Active = true;

    /// <summary>What the opponent does now, nobody knows here.</summary>
    private void ShowCutOff(bool cutOff)
    {
        isCutOff = cutOff;
        OpponentAvatar.Object.Opacity = cutOff ? 0.5f : 1;
        if (cutOff)
        {
            StopThinking();
        }
        else if (Match.amWaitingForOpponent)
        {
            ShowOpponentThinking(isIndefinite: true);
        }
    }

    private ScoreHeader HeaderOf(int playerNum) => playerNum == 2 ? Opponent : Solo.Object.Active ? Solo : Player;

    /// <summary>Where the player's last word has its points, on the canvas.</summary>
    private static Vector2? EndOfLastLine(int playerNum)
    {
        var last = (playerNum == 1 ? Match.scoreLines1 : Match.scoreLines2)
            .Where(line => line.IsUsed)
            .MaxBy(line => line.roundNum);
        return ScoreCardCanvasScript.getInstance().LineOf(last)?.PointsBlock.Box.CanvasPosition;
    }

    private void ShowHeaders()
    {
        var player = LocalProfileManager.Instance.GetLocalDisplayUser();
        Player.Show(player);
        Solo.Show(player);
        Solo.SetTarget(Match.scoreTarget);
        var isMultiplayer = Report is { IsMultiPlayerMatch: true };
        var isSolo = Match.HasGoal;
        var isDaily = CurrentMatch.IsDailyChallenge;
        Solo.Object.Active = !isMultiplayer && isSolo;
        Streak.Object.Active = DailyTip.Active = !isMultiplayer && !isSolo && isDaily;
        Opponent.Object.Active = isMultiplayer;
        Player.Object.Active = isMultiplayer || !(isSolo || isDaily);
        Player.Box.X = isMultiplayer ? 0 : PlayerInTheMiddle;
        MultiplierBlossom.Active = !isDaily;
        MultiplierBlossom.Box.Shift = new Vector2(isMultiplayer ? 0 : BesideTheTab, 0);
        if (isMultiplayer)
        {
            SetOpponentName();
        }
        else if (Streak.Object.Active)
        {
            Streak.Show();
        }
    }
}
