using BrastelApi.Singleton;

namespace Global;

/// <summary>Owns the one box that says what a chest holds. Any press closes it.</summary>
public sealed class RewardPreviewManager : Singleton<RewardPreviewManager>
{
    private const float RisesBy = 0.4f;
    private const float Slack = 24;

    private RewardPreviewBox? currentPreview;
    private EventReward? currentReward;
    private EventReward? justClosed;
    private (Box Box, Vector2 Place) chest;

    /// <summary>It was scrolled away, or its screen has closed.</summary>
    private bool HasChestLeft => chest.Box.Owner?.ActiveInScene != true || Vector2.Distance(chest.Box.CanvasMiddle, chest.Place) > Slack;

    public static bool ShouldShowPreview(EventCurrencies currency) =>
        currency == EventCurrencies.Lootbox || RewardUtil.IsRewardCurrencyChestType(new EventReward(currency, 1));

    /// <summary>The click that closed a reward's preview doesn't open it again.</summary>
    /// <param name="position">On the canvas.</param>
    public void PreviewButtonClick(EventReward? reward, Vector2 position, Box button)
    {
        if (reward != null && !ReferenceEquals(reward, justClosed) && ShouldShowPreview(reward.Currency))
        {
            DestroyCurrentPreview();
            (currentReward, chest) = (reward, (button, button.CanvasMiddle));
            currentPreview = Templates.Make(RewardPreviewLook.Template, Object)?.Get<RewardPreviewBox>();
            currentPreview?.Initialize(reward);
            currentPreview?.PointAt(position + new Vector2(0, RisesBy * button.Height));
        }
        justClosed = null;
    }

    public void DestroyCurrentPreview()
    {
        currentPreview?.Object.Destroy();
        (currentPreview, currentReward) = (null, null);
    }

    protected override void Frame()
    {
        if (Stage.Input.PressedNow)
        {
            justClosed = currentReward;
            DestroyCurrentPreview();
        }
        else if (currentPreview != null && HasChestLeft)
        {
            DestroyCurrentPreview();
        }
    }
}
