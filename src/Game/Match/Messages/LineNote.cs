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

    private double silence;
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
        silence = MatchController.getInstance().GetCurrentRoom()?.IsBetweenPeople() != true ? 0
            : ConnectionManager.HasConnection ? Contact.Current.Silence
            : silence + Clock.Current.FrameTime;
        if (!isLost && silence > Patience)
        {
            isLost = true;
            Show("signs/plugs-fill", "match_line_lost");
        }
        else if (isLost && silence == 0)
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
