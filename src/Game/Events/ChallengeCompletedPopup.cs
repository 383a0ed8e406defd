using BrastelApi.Happenings;

/// <summary>A map has been played to its end. The map's page closes with this popup.</summary>
public class ChallengeCompletedPopup : PopUp
{
    private bool isClaiming;

    public required Text DescriptionText { get; init; }

    public required Clickable ContinueButton { get; init; }

    protected HappeningData? Happening { get; private set; }

    protected EventConfigurationBase? EventConfig { get; private set; }

    public virtual void Initialize(HappeningData happening, EventConfigurationBase config) =>
        (Happening, EventConfig) = (happening, config);

    public virtual void ContinueClick() => DismissPopup();

    public override void EscapeClicked() => DismissPopup();

    public override void DismissPopup()
    {
        if (!IsClosing)
        {
            SlidesScript.getInstance().GoBack();
            base.DismissPopup();
        }
    }

    /// <summary>Waits for a <see cref="PrizeClaim"/>, takes what it brought off the unclaimed rewards, and closes.</summary>
    protected void Collect(Func<Promise<List<EventReward>>> claim, Action<List<EventReward>> handOut)
    {
        if (isClaiming)
        {
            return;
        }

        (isClaiming, ContinueButton.Interactable) = (true, false);
        EventPrizes.Await(this, claim(), rewards => EventPrizes.Take(rewards, () => handOut(rewards)));
    }

    protected override void Wake() => ContinueButton.Clicked += ContinueClick;

    protected override void FirstShown()
    {
        AudioManager.instance?.PlaySound("ChallengeComplete", index: 0);
        AudioManager.instance?.PlaySound("ChallengeComplete", index: 1);
    }
}
