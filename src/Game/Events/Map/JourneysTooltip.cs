/// <summary>Says above a node how its round is won.</summary>
public sealed class JourneysTooltip : ToolTip
{
    public required Text DescriptionText { get; init; }

    public void ShowToolTip(string description)
    {
        DescriptionText.Content = description;
        ShowToolTip();
        Tooltip.PopIn();
    }
}
