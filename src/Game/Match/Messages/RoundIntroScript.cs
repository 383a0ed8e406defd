namespace MatchMain;

/// <summary>The message that opens a round. A tap skips it.</summary>
public sealed class RoundIntroScript : PassingMessage
{
    private int roundNum;
    private bool hasCompleted;

    public required Text Title { get; init; }

    /// <summary>The round's own multiplier, in the middle.</summary>
    public required Text Multiplier { get; init; }

    /// <summary>One for each petal, the first round's on top.</summary>
    public required IReadOnlyList<RoundPetal> Petals { get; init; }

    public required ClipPlayer PetalClips { get; init; }

    public required ClickArea Area { get; init; }

    private static MatchModel Match => MatchModel.getInstance();

    public void ShowIntro(int roundNum)
    {
        this.roundNum = roundNum;
        Multiplier.Content = $"×{Match.GetRoundMultiplier(roundNum)}";
        for (var i = 0; i < Petals.Count; i++)
        {
            Petals[i].Object.Active = i < Match.RoundMultipliers.Count;
            Petals[i].Show($"×{Match.GetRoundMultiplier(i + 1)}");
        }

        var rounds = Match.scoreLines1.Count;
        if (roundNum < rounds)
        {
            Title.Translate("round_of_text", roundNum, rounds);
        }
        else
        {
            Title.Translate("final_round_text");
        }

        Headlines.Fit(Title, widest: 610);
        ShowHeader(false);
        AudioManager.instance?.PlaySound("RoundSwooshIn");
        Clips.Play(roundNum == 1 ? RoundIntroClips.RoundOne : RoundIntroClips.RoundTwoPlus);
    }

    /// <summary>Called by the animation.</summary>
    public void AnimSecondSequenceReady()
    {
        PetalClips.Object.Active = true;
        AudioManager.instance?.PlaySound("RoundStart");
        if (PetalClips.Find($"TileValues{roundNum}") is { } clip)
        {
            PetalClips.Play(clip);
        }
    }

    /// <summary>Called by the animation; counts once.</summary>
    public void AnimationComplete()
    {
        if (!hasCompleted)
        {
            hasCompleted = true;
            Area.TakesHits = false;
            MatchScreen.getInstance().RoundIntroAnimComplete();
        }
    }

    public void OnTap()
    {
        AnimationComplete();
        Object.Destroy();
    }

    protected override void Wake()
    {
        Area.Clicked += OnTap;
        PetalClips.Object.Active = false;
    }

    protected override void Destroyed() => ShowHeader(true);

    /// <summary>The message grows out of the header's blossom and label, and goes back into them.</summary>
    private static void ShowHeader(bool visible)
    {
        MainCanvasScript.getInstance()?.MultiplierBlossom.Opacity = visible ? 1 : 0;
        ScoreCardCanvasScript.getInstance()?.RoundLabel.Object.Opacity = visible ? 1 : 0;
    }
}
