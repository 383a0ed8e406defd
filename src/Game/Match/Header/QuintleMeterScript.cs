using Game.Match.Messages;

namespace MatchMain;

/// <summary>How far the player is on the way to a full card.</summary>
public sealed class QuintleMeterScript : MatchPiece<QuintleMeterScript>
{
    /// <summary>How long a filled line is shown. A cheer dims the card again at once, so it must not brighten earlier.</summary>
    public const float Seconds = 1.7f;

    private const float TrailSpeed = 620;
    private const float ShortestTrail = 0.5f;
    private const float LongestTrail = 0.85f;

    private ScoreLineGlow? currentGlow;
    private Tween? slide;

    public required Meter Meter { get; init; }

    public required Darkener Darkener { get; init; }

    public required BlossomTrail Trail { get; init; }

    /// <summary>Leaves the card's sheet together with the player's lines.</summary>
    public required SceneObject Sliding { get; init; }

    public required SceneObject BonusObject { get; init; }

    public required Text Bonus { get; init; }

    /// <summary>Explains what a full card brings.</summary>
    public required ClickArea Info { get; init; }

    public bool IsMeterActive => Meter.Object.ActiveInScene;

    private static MatchModel Match => MatchModel.getInstance();

    protected override void Wake()
    {
        base.Wake();
        Meter.Object.Active = Darkener.Object.Active = false;
        BonusObject.Active = false;
        Info.Clicked += () => ScoreCardCanvasScript.getInstance().ShowRoldoPopup();
    }

    /// <summary>What a full card brings, and the way to what it is: for the whole match.</summary>
    public void ShowBonus()
    {
        Bonus.Content = $"+{Match.roldeeBonus}";
        BonusObject.Active = Match.roldeeBonus > 0;
    }

    public void ShowQuintleMeter()
    {
        Meter.Object.Active = true;
        Meter.Object.Opacity = 1;
        if (Match.currentRound > 0)
        {
            FillMeter(Match.currentRound, skipAnimations: true);
        }
        else
        {
            Meter.SetActivationAnimAndPlay(isComingIn: true);
        }
    }

    /// <summary>The player has filled a line.</summary>
    public void QuintleMeterUpdate(ScoreLineData scoreLine, int row)
    {
        if (ScoreCardCanvasScript.getInstance().LineOf(scoreLine) is not { } line)
        {
            return;
        }

        currentGlow = Templates.Make("Match/ScoreLineGlow", Object)!.Get<ScoreLineGlow>()!;
        currentGlow.Object.Get<LineFrame>()!.Cover(line.Object);
        Darkener.Spare(currentGlow.Object);
        ShowDarkener();
        After(Seconds, HideDarkener);
        AudioManager.instance?.PlaySound("QuintleMeterLineGlow");
    }

    /// <summary>The full card is out of reach.</summary>
    public void AbandonQuintleMeter()
    {
        if (IsMeterActive)
        {
            Meter.SetActivationAnimAndPlay(isComingIn: false);
            AudioManager.instance?.PlaySound("QuintleMeterDisappear");
        }
    }

    public void FillMeter(int sectionNum, bool skipAnimations)
    {
        Meter.SetSectionFillAnimAndPlay(sectionNum, skipAnimations);
        if (!skipAnimations && sectionNum <= MeterClips.Sections)
        {
            AudioManager.instance?.PlaySound("QuintleMeterFill", sectionNum - 1);
        }
    }

    /// <summary>The petal of this round turns gold.</summary>
    public void FillPetal()
    {
        FillMeter(Match.currentRound, skipAnimations: false);
        TutorialManager.Instance.UpdateHandyHint(TutorialTerms.HINT_QUINTLE_METER, 1, false, false, UserStateUtil.Data);
    }

    /// <summary>Follows the score card to its other side.</summary>
    public void TogglePosition(bool isLeft, float duration, Ease ease)
    {
        slide?.Stop();
        slide = Sliding.MoveTo(new Vector2(isLeft ? -ScoreCardCanvasScript.CardStep : 0, 0), duration).With(ease);
        if (duration <= 0)
        {
            slide.Finish();
        }
    }

    public void AbortAnimations()
    {
        Darkener.Object.Active = Meter.Object.Active = false;
        if (currentGlow.Alive())
        {
            currentGlow.Object.Destroy();
        }

        Trail.Stop();
    }

    public void ShowDarkener()
    {
        Darkener.Object.Active = true;
        Darkener.SetAnimAndPlay(isFadeIn: true);
    }

    public void HideDarkener() => Darkener.SetAnimAndPlay(isFadeIn: false);

    public void StartTrailAnim()
    {
        if (!currentGlow.Alive())
        {
            return;
        }

        var (start, end) = (currentGlow.TrailStartLocator.Box.CanvasPosition, Meter.PlaceOf(Match.currentRound));
        var seconds = Math.Clamp(LayoutUtil.GetDuration(start, end, TrailSpeed), ShortestTrail, LongestTrail);
        Trail.Fly(start, end, seconds, FillPetal);
    }

    public void GlowAnimCallback() => StartTrailAnim();

    public void MeterDeactivateAnimCallback() => Meter.Object.Active = false;

    public void DarkenFadeOutAnimCallback() => Darkener.Object.Active = false;
}
