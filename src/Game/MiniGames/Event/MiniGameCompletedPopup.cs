/*
 * Shows the prize of a finished event, and claims and awards its rewards when the player leaves.
 * Initialize fills the text and the picture; ContinueClick gives Collect the claim to make and the
 * method that hands out a list of rewards.
 */
using BrastelApi.Happenings;

/// <summary>Pays for a chapter, and turns to the next.</summary>
public sealed class MiniGameCompletedPopup : ChallengeCompletedPopup
{
    /// <summary>Holds the picture of the prize.</summary>
    public required SceneObject Prize { get; init; }

    private static MiniGameEventMethods Methods => MiniGameEventMethods.Get();

    public override void Initialize(HappeningData happening, EventConfigurationBase config)
    {
        base.Initialize(happening, config);
        DescriptionText.Key = "ruruveze_event_complete_text";
        // A config that is null or of another type gives an empty list, and the prize then stays
        // without a picture.
        var rewards = (config as MapEventConfiguration)?.GetEventCompletionRewards() ?? [];
        Prize.Add(rewards.Take(1).Select(reward => PrizePicture.Make(Box.Fill, reward)));
        QvTrackingHelpers.TrackHappeningFinished(happening);
    }

    /// <summary>
    /// Leaving by escape collects as the button does, so the rewards aren't passed over.
    /// </summary>
    public override void EscapeClicked() => ContinueClick();

    public override void ContinueClick() => Collect(TurnToNextChapter, Award);

    private Promise<List<EventReward>> TurnToNextChapter()
    {
        // The claim is begun before the toast goes and the home popups refresh, but its promise is
        // returned without waiting for it here.
        var claim = Methods.ClaimChapterRewards(Happening!);
        ToastsContainer.Instance?.GetManager<MiniGameToastsManager>()?.RemoveToastForHappening(Happening!);
        Methods.TriggerHomeScenePopups(refreshBefore: true);
        return claim;
    }

    /// <summary>The first chest, pack or tile back stands for the whole prize.</summary>
    private static void Award(List<EventReward> rewards)
    {
        var (manager, link) = (RewardManager.Instance, AnalyticsInterface.GetNewLinkID());
        // For gems followed by a chest this finds the chest, whatever its place in the list.
        var first = rewards.Find(reward => reward.Currency == EventCurrencies.TileBack || RewardUtil.IsRewardLootboxType(reward));
        if (first is { Currency: EventCurrencies.TileBack })
        {
            manager.AwardSingleTileback(first, "", link, showPopup: true);
        }
        else if (first != null && RewardUtil.GetLootboxAndSetFromEventReward(first) is { } box)
        {
            manager.AwardVarious_RollLootBox(box, "", link, autoOpen: true, delayAwardRoll: true);
        }
        else if (rewards.Count > 0)
        {
            // Reached when there is no tile back or loot box, or when no box could be made from
            // the one found. It passes the whole list on; an empty list awards nothing.
            manager.AwardVarious_Lootbox(rewards, "", link, null, autoOpen: true);
        }
    }
}
