/// <summary>The one button that leads back from whichever page is open.</summary>
public sealed class BackButton : SceneComponent
{
    public required Button Button { get; init; }

    public void SetStandardColor() => Button.Kind = ButtonKind.Secondary;

    public void SetEventColor() => Button.Kind = ButtonKind.OnBlue;

    public void HideBackButton() => Object.Active = false;

    public void ShowBackButton() => Object.Active = true;

    public void BackClicked() => SlidesScript.getInstance().GoBack();

    /// <summary>Suits a page that has come back. The pages of events bring a button of their own.</summary>
    public void ShowFor(SlideType page)
    {
        Object.Active = page is not (SlideType.None or SlideType.GlobalLeaderboardRanking) && EventKinds.Of(page) == null;
        if (page is SlideType.Showdown or SlideType.Blitz)
        {
            SetEventColor();
        }
        else
        {
            SetStandardColor();
        }
    }

    protected override void Wake() => Button.Clicked += BackClicked;

    protected override void Enable()
    {
        Box.Scale = new(0.6f);
        Object.ScaleTo(1, Motion.Release).With(Ease.OutBack);
    }
}
