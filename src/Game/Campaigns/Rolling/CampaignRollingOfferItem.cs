/// <summary>One tier of a chain: locked, open or bought.</summary>
public sealed class CampaignRollingOfferItem : CampaignOfferBase
{
    /// <summary>
    /// Step is larger by 210 - 176 = 34, the room for the dots.
    /// </summary>
    public const float Height = 176;

    /// <summary>With the dots that lead to it.</summary>
    public const float Step = 210;

    public required Panel Ground { get; init; }

    public required SceneObject LockedOverlay { get; init; }

    /// <summary>Says what it will cost.</summary>
    public required IconAmount LockedPrice { get; init; }

    public required SceneObject GotIt { get; init; }

    public required SceneObject TokenSource { get; init; }

    public required CurrencyBurstAnimator CurrencyBurstAnimator { get; init; }

    public required ClipPlayer OfferAnimation { get; init; }

    public required ClipPlayer PadlockAnimation { get; init; }

    public void SetLocked(bool isLocked)
    {
        var button = Parts.Accept!;
        LockedOverlay.Active = isLocked;
        button.Object.Active = !isLocked;
        Ground.Fill = isLocked ? Colours.Locked : Colours.OpenStep;
        // Icon and label are copied from the accept button, so the row must have been initialised
        // first, as MakeRow does; otherwise the button isn't dressed yet.
        LockedPrice.Icon = button.Icon;
        LockedPrice.IconObject.Active = Campaign.Type == CampaignConfig.CampaignPurchaseType.GameCurrency;
        LockedPrice.Text.Content = button.Label;
    }

    public void ShowBought()
    {
        LockedOverlay.Active = Parts.Accept!.Object.Active = false;
        GotIt.Active = true;
        Ground.Fill = Colours.Page;
        Parts.RewardsContainer!.Opacity = 0.6f;
    }

    /// <summary>From 0, no room in the list, to 1.</summary>
    public void Fold(float open)
    {
        // Half open, the row takes 105 of its 210, has an opacity of 0.25, and its first child is
        // scaled to 0.8 by 0.5.
        Box.Height = open * Step;
        Object.Opacity = open * open;
        Object.Children[0].Box.Scale = new(float.Lerp(0.6f, 1, open), open);
    }

    public void StartTokenParticlesFX()
    {
        // The row must lie under a rolling popup, whose bar is the token's target and whose
        // TokenArrived is handed over as the callback.
        var popup = Object.FindAbove<CampaignRollingOfferPopup>()!;
        CurrencyBurstAnimator.AnimateParticles("own/step-token", 1, popup.RewardBar.IconRect, TokenSource, popup.TokenArrived);
        // Hidden once the burst has started, so that the token isn't seen in two places.
        TokenSource.Active = false;
    }

    public void StartPadlockAnimation() => PadlockAnimation.Play("LadderPadlockOpens");

    public void Open()
    {
        // SetLocked activates the button, so it has to come before the button pops in.
        SetLocked(false);
        Parts.Accept!.Object.PopIn(0);
    }
}
