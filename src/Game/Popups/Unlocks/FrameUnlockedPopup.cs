/// <summary>Shows the player in the frame of their tier.</summary>
public sealed class FrameUnlockedPopup : PopUp
{
    public required Panel ProgressionBackground { get; init; }

    public required Text FrameName { get; init; }

    public required Button ContinueButton { get; init; }

    public void Initialize(ProgressionFrame? frame)
    {
        // The tier is the current one in GameData. Without its settings, the name stays as the
        // template made it and the background keeps Colours.Sky.
        if (GameData.Instance.ProgressionTierVisualsConfig.GetCurrentProgressionTierVisualsSettings() is { } tier)
        {
            FrameName.Key = tier.FrameTitleKey;
            ProgressionBackground.Fill = Fill.Down(tier.GradientColorTop, tier.GradientColorBottom);
        }
    }

    public override void EscapeClicked() => DismissPopup();

    /// <summary>
    /// Hooked up apart from Initialize, so the button doesn't depend on tier settings.
    /// </summary>
    protected override void Start() => ContinueButton.Clicked += DismissPopup;
}
