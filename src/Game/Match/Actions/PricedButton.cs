namespace MatchMain;

/// <summary>A button of the match that may cost gems. A second click right after the first counts for nothing.</summary>
public abstract class PricedButton : SceneComponent
{
    protected const int TooDear = -1;
    protected const float SecondsBetweenClicks = 0.5f;

    public required Button Button { get; init; }

    /// <summary>Gems that the next click takes, or <see cref="TooDear"/>.</summary>
    protected int Price { get; private set; } = TooDear;

    /// <summary>A click was taken up and is still at work.</summary>
    protected bool IsBusy { get; set; }

    protected static MatchModel Match => MatchModel.getInstance();

    protected static MatchScreen Screen => MatchScreen.getInstance();

    protected static bool HasLetters => Match.roundStage == MatchModel.RoundStage.dealing || Match.GetTrayTiles().Count > 0;

    protected override void Wake() => Button.Clicked += Click;

    protected abstract void Click();

    protected void SetPrice(long cost, long gems) => Price = gems < cost ? TooDear : (int)cost;

    protected void RestForAMoment()
    {
        IsBusy = true;
        After(SecondsBetweenClicks, () => IsBusy = false);
    }
}
