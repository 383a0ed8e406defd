using BrastelApi.Happenings;
using Game.Maps;
using Kov.Core.Tracking;

/// <summary>The goal of a journey is reached. Its prize is given at the click; until then the map shows this again.</summary>
public sealed class JourneysCompletedPopup : ChallengeCompletedPopup
{
    public required ThemedArt Art { get; init; }

    public required MapPrize Prize { get; init; }

    public override void Initialize(HappeningData happening, EventConfigurationBase config)
    {
        base.Initialize(happening, config);
        if (config is MapEventConfiguration map)
        {
            Art.Show(MapTheme.Of(map));
            var rewards = map.GetEventCompletionRewards();
            Prize.Show(MapPrize.Among(rewards) ?? rewards.FirstOrDefault());
        }

        DescriptionText.Translate("you_complete_journey", EventUtil.GetName(config));
        TrackingApi.Trackmagic("JourneyCompleted", null);
        QvTrackingHelpers.TrackHappeningFinished(happening);
    }

    public override void ContinueClick() => Collect(() => JourneysMatchEventMethods.Get().ClaimCompletionRewards(Happening!), HandOut);

    public override void EscapeClicked() => ContinueClick();

    /// <summary>Chests, packs and tile backs come each in their own popup, and all the rest in one chest.</summary>
    private static void HandOut(List<EventReward> rewards)
    {
        const string from = "JourneysComplete";
        var (manager, link) = (RewardManager.Instance, AnalyticsInterface.GetNewLinkID());
        var tiles = rewards.FindAll(reward => reward.Currency == EventCurrencies.TileBack);
        var boxes = rewards.FindAll(RewardUtil.IsRewardLootboxType);
        tiles.ForEach(tile => manager.AwardSingleTileback(tile, from, link, showPopup: true));
        manager.AwardVarious(boxes, from, link, UserStateUtil.Data);
        if (rewards.Except(tiles).Except(boxes).ToList() is [_, ..] rest)
        {
            manager.AwardVarious_Lootbox(rest, from, link, null, autoOpen: true);
        }
    }
}
