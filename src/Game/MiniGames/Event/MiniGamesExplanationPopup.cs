using BrastelApi.Happenings;

/// <summary>Says what tickets are for, and leads to the map with the first ones.</summary>
public sealed class MiniGamesExplanationPopup : PopUp
{
    private const float FanSeconds = 0.45f;

    private HappeningData happening = null!;

    public required Clickable ContinueButton { get; init; }

    public required Text TicketAmount { get; init; }

    /// <summary>They fan out from behind the middle one.</summary>
    public required IReadOnlyList<SceneObject> OuterTickets { get; init; }

    public void Initialize(HappeningData activeHappening)
    {
        happening = activeHappening;
        TicketAmount.Content = $"{MiniGameTickets.ForStart.Amount}";
    }

    public override void EscapeClicked() => Continue();

    protected override void Wake() => ContinueButton.Clicked += Continue;

    protected override void FirstShown()
    {
        foreach (var ticket in OuterTickets)
        {
            var (place, angle) = (ticket.Box.Position, ticket.Box.Angle);
            ticket.Count(0, 1, FanSeconds, part => (ticket.Box.X, ticket.Box.Angle) = (place.X * part, angle * part)).With(Ease.OutBack);
        }

        TicketAmount.Object.PopIn(FanSeconds);
    }

    private void Continue()
    {
        if (IsClosing)
        {
            return;
        }

        if (!SlidesScript.getInstance().IsShowing(SlideType.MiniGames))
        {
            MiniGameEventMethods.Get().OpenMap(happening);
        }

        // The intro has put them by; this popup pays them, unless another has meanwhile.
        PopupManager.Instance?.ShowUnclaimedRewardsPopup(
            MiniGameTickets.ForStart, true, true, "minigame_explanation_popup_start_tickets", AnalyticsInterface.GetNewLinkID());
        DismissPopup();
    }
}
