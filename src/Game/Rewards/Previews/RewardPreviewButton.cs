/// <summary>Something that shows a reward.</summary>
public interface IRewardPreviewData
{
    EventReward? GetReward();
}

/// <summary>Asks for the preview of the reward that it lies on.</summary>
public sealed class RewardPreviewButton : SceneComponent
{
    public required Clickable Button { get; init; }

    public required IRewardPreviewData RewardItem { get; init; }

    public void ShowPreview() => RewardPreviewManager.Instance?.PreviewButtonClick(RewardItem.GetReward(), Box.CanvasMiddle, Box);

    protected override void Start() => Button.Clicked += ShowPreview;
}
