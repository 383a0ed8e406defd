/*
 * Runs the match clock and draws it as a bar with a label. PrepareTimer takes the kind of limit
 * from the report; from then on Frame lets UpdateTimer count down while the round is open, and
 * pauses for popups and videos. When time runs out, the limit decides between ending the game and
 * skipping the round.
 */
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
            && Match.IsRoundOpen
            && !PopupManager.IsPopupOpen
            && !MatchScreen.getInstance().WatchingVideo)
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
        Match.timeLeft -= Clock.Current.FrameTime;
        ShowTime();
        // Exactly 0 still counts as time left; only a value below it ends the round or game.
        if (Match.timeLeft >= 0)
        {
            return;
        }

        if (limit == TimeLimitTypes.Game)
        {
            // Cleared first so that Frame stops counting and GameOver isn't called again on the
            // next frame.
            limit = TimeLimitTypes.None;
            MatchScreen.getInstance().GameOver();
        }
        else
        {
            MatchScreen.getInstance().SkipThisRound();
        }
    }

    private void ShowTime()
    {
        // Fractions are cut off and negative time reads as zero: 75.9 seconds show as 1:15.
        var seconds = (int)Math.Max(0, Match.timeLeft);
        Timer.Jump(Match.totalTime > 0 ? Match.timeLeft / Match.totalTime : 0);
        Timer.Label = string.Create(CultureInfo.InvariantCulture, $"{seconds / 60}:{seconds % 60:D2}");
        // The last fifth is short: with 60 seconds in total, from 12 on.
        var isShort = Match.timeLeft <= Match.totalTime / 5;
        Timer.Fill = isShort ? Colours.Hurry : Colours.Gold;
        if (isShort && !TimerFlash.IsPlaying)
        {
            TimerFlash.Play();
        }
    }
}
