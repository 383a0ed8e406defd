using System.Globalization;

namespace MatchMain;

/// <summary>Counts the match's time down and shows what is left.</summary>
public sealed partial class ScoreCardCanvasScript
{
    private TimeLimitTypes limit;

    public required Bar Timer { get; init; }

    public required ClipPlayer TimerFlash { get; init; }

    protected override void Frame()
    {
        if (limit != TimeLimitTypes.None
            && Model.IsRoundOpen
            && !PopupManager.IsPopupOpen
            && !Controller.getInstance().WatchingVideo)
        {
            UpdateTimer();
        }
    }

    private void PrepareTimer()
    {
        limit = CurrentMatch.Report?.TimeLimitType ?? TimeLimitTypes.None;
        Timer.Object.Active = limit != TimeLimitTypes.None;
        ShowTime();
    }

    private void UpdateTimer()
    {
        Model.timeLeft -= Clock.Current.FrameTime;
        ShowTime();
        if (Model.timeLeft >= 0)
        {
            return;
        }

        if (limit == TimeLimitTypes.Game)
        {
            limit = TimeLimitTypes.None;
            Controller.getInstance().GameOver();
        }
        else
        {
            Controller.getInstance().SkipThisRound();
        }
    }

    private void ShowTime()
    {
        var seconds = (int)Math.Max(0, Model.timeLeft);
        Timer.Jump(Model.totalTime > 0 ? Model.timeLeft / Model.totalTime : 0);
        Timer.Label = string.Create(CultureInfo.InvariantCulture, $"{seconds / 60}:{seconds % 60:D2}");
        var isShort = Model.timeLeft <= Model.totalTime / 5;
        Timer.Fill = isShort ? Colours.Hurry : Colours.Gold;
        if (isShort && !TimerFlash.IsPlaying)
        {
            TimerFlash.Play();
        }
    }
}
