using Base;
using Engine;

namespace MatchMain;

/// <summary>How far the player is on the way to a full card.</summary>
public sealed class QuintleMeterScript : SceneComponent
{
    public bool IsMeterActive => false;

    public static QuintleMeterScript getInstance() => World.Current.Find<QuintleMeterScript>()!;

    protected override void Wake() => World.Current.Set(this);

    public void ShowQuintleMeter()
    {
    }

    /// <summary>The player has filled a line.</summary>
    public void QuintleMeterUpdate(ScoreLineData scoreLine, int row)
    {
    }

    /// <summary>The full card is out of reach.</summary>
    public void AbandonQuintleMeter()
    {
    }

    public void FillMeter(int sectionNum, bool skipAnimations)
    {
    }

    /// <summary>Follows the score card to its other side.</summary>
    public void TogglePosition(bool isLeft, float duration, Ease ease)
    {
    }

    public void AbortAnimations()
    {
    }

    public void ShowDarkener()
    {
    }

    public void HideDarkener()
    {
    }

    public void StartTrailAnim()
    {
    }

    public void GlowAnimCallback() => StartTrailAnim();

    public void MeterDeactivateAnimCallback()
    {
    }

    public void DarkenFadeOutAnimCallback()
    {
    }
}
