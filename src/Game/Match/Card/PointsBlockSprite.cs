namespace MatchMain;

/// <summary>The end of a score line: the button that plays the word there, later the line's score.</summary>
public sealed class PointsBlockSprite : SceneComponent
{
    private const string Tick = "signs/check-fat-fill";

    private ScoreLineData? scoreLine;

    public required Button Button { get; init; }

    /// <summary>Says that the word fills its line.</summary>
    public required SceneObject Blossom { get; init; }

    public required SceneObject Used { get; init; }

    public required Text Score { get; init; }

    public required Picture UsedTick { get; init; }

    /// <summary>On a word that can't reach the opponent yet.</summary>
    public required SceneObject Hourglass { get; init; }

    public required ClipPlayer Clips { get; init; }

    private static MatchModel Match => MatchModel.getInstance();

    protected override void Wake()
    {
        Button.Clicked += Play;
        Button.Object.Active = Blossom.Active = Used.Active = Hourglass.Active = false;
    }

    public void SetData(ScoreLineData line) => scoreLine = line;

    public void ShowScore(bool isDailyChallenge)
    {
        if (scoreLine == null)
        {
            return;
        }

        var isPlayable = scoreLine.lineState == ScoreLineData.LineState.preview;
        if (isPlayable)
        {
            Button.Label = isDailyChallenge ? "" : $"{scoreLine.score}";
            Button.Icon = isDailyChallenge ? Tick : "";
            Appear(Blossom, !isDailyChallenge && scoreLine.word?.Length >= scoreLine.maxLetterCount);
        }

        Appear(Button.Object, isPlayable);
        if (scoreLine.IsUsed)
        {
            Score.Content = isDailyChallenge ? "" : $"{scoreLine.score}";
            UsedTick.Object.Active = isDailyChallenge;
        }
        else
        {
            Used.Active = false;
        }
    }

    public void PlayScoreAnim(bool isLocalPlayer)
    {
        Button.Object.Active = false;
        Clips.Play(PointsClips.Scored);
        if (isLocalPlayer)
        {
            AudioManager.instance?.PlaySound("SubmitWordMusic");
        }
    }

    public void PlayScoreAnimFast()
    {
        Button.Object.Active = false;
        Clips.Play(PointsClips.Static);
    }

    /// <summary>Called by the score animation: the match's total may count up.</summary>
    public void BlockLanded() => MatchScreen.getInstance().PointBlockLandCallback();

    /// <summary>While input is locked the button can't even be pressed.</summary>
    protected override void Frame()
    {
        Button.TakesHits = Match.lockState == MatchModel.LockState.unlocked;
        Hourglass.Active = Match.amWaitingForOpponent
            && LineNote.IsLost
            && scoreLine is { IsUsed: true } line
            && line.roundNum == Match.currentRound;
    }

    /// <summary>What was hidden pops up; what can be seen already stays still.</summary>
    private static void Appear(SceneObject scene, bool visible)
    {
        if (visible && !scene.Active)
        {
            scene.Active = true;
            scene.Box.Scale = new(0.7f);
            scene.ScaleTo(1, 0.2f).With(Ease.OutBack);
        }

        scene.Active = visible;
    }

    private void Play()
    {
        if (Match.lockState == MatchModel.LockState.unlocked
            && scoreLine is { lineState: ScoreLineData.LineState.preview }
            && !ScoreCardCanvasScript.getInstance().dragging)
        {
            MatchScreen.getInstance().ScoreLineClick(scoreLine);
        }
    }
}
