namespace MatchMain;

/// <summary>Says that nothing comes or goes while somebody else is in the match, and when that is over.</summary>
public sealed class LineNote : MatchPiece<LineNote>
{
    // A short break isn't worth a word.
    private const float Patience = 3;
    private const float In = 0.2f;
    private const float Farewell = 1.2f;
    private const float Out = 0.18f;
    private const float Rise = 12;

    private float silence;
    private bool isLost;

    /// <summary>For longer than a moment, in a match that somebody else plays too.</summary>
    public static bool IsLost => World.Current.Find<LineNote>() is { isLost: true };

    public required SceneObject Pill { get; init; }

    public required Picture Sign { get; init; }

    public required Text Words { get; init; }

    protected override void Wake()
    {
        base.Wake();
        (Pill.Active, Pill.Opacity) = (false, 0);
    }

    protected override void Frame()
    {
        var isSilent = !ConnectionManager.HasConnection && MatchController.getInstance().GetCurrentRoom()?.IsBetweenPeople() == true;
        silence = isSilent ? silence + Clock.Current.FrameTime : 0;
        if (!isLost && silence > Patience)
        {
            isLost = true;
            Show("signs/plugs-fill", "match_line_lost");
        }
        else if (isLost && !isSilent)
        {
            isLost = false;
            Show("signs/check-bold", "match_line_back");
            Pill.FadeTo(0, Out).Delay(In + Farewell).Then(() => Pill.Active = false);
        }
    }

    private void Show(string sign, string term)
    {
        Stage.Tweens.StopAll(Pill);
        (Sign.Name, Words.Key) = (sign, term);
        Pill.Active = true;
        Pill.Count(Pill.Opacity, 1, In, part => (Pill.Opacity, Pill.Box.Shift) = (part, new Vector2(0, Rise * (part - 1))));
    }
}
