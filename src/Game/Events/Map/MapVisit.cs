using BrastelApi.Happenings;

namespace Game.Maps;

/// <summary>One opening of a map: whose it is, and where the player stood when it was opened.</summary>
public sealed class MapVisit(HappeningData happening, MapEventConfiguration config, MapProgressUserState progress)
{
    public HappeningData Happening => happening;

    public MapEventConfiguration Config => config;

    /// <summary>A login replaces the player's document, also under an open map.</summary>
    public MapProgressUserState Progress => config.GetMapProgressUserState(happening)!;

    public MapPlan Plan { get; } = new(config);

    public Scenery Scenery { get; } = new(MapTheme.Of(config)) { Scrolls = true };

    /// <summary>A map that was shortened under the player's feet leaves them at its goal.</summary>
    public int Current { get; } = Math.Min(progress.RoundsCompleted, config.RoundConfigurations.Count - 1);

    /// <summary>The last match was won, and the player has not yet been seen crossing the bridge.</summary>
    public bool HasWalk { get; } = progress is { WasLastRoundCompleted: true, RoundsCompleted: > 0 }
        && !progress.EventRoundsRewarded.Contains(Math.Min(progress.RoundsCompleted, config.RoundConfigurations.Count - 1) - 1);

    public bool IsMiniGame => config.EventGameType == EventGameType.MiniGames;

    public bool IsAtGoal => Current == Plan.GoalIndex;

    public JourneysConfig CurrentRound => config.RoundConfigurations[Current];

    public bool NeedsConnection => CurrentRound.GamePlayType is GamePlayType.Instant or GamePlayType.Classic;

    /// <summary>The name of a node's prize on all devices. Nodes come again with each lap or chapter.</summary>
    public string PrizeOf(int round)
    {
        var map = IsMiniGame ? MiniGameEventMethods.Get().GetCustomDataProgressId(happening) : happening.Id;
        return $"{map}/{Progress.TotalMapCompletions}/node{round}";
    }

    /// <summary>What still waits in the round; null where nothing is shown, or it was given.</summary>
    public EventReward? PrizeLeftIn(int round) =>
        config.RoundConfigurations[round].DisplayReward && !Progress.EventRoundsRewarded.Contains(round)
            ? MapPrize.Among(config.GetRewardsForRound(round))
            : null;

    /// <summary>Claims a round's prize in the write that marks the round.</summary>
    /// <param name="isLate">The map can't be seen any more, so a chest says where it comes from.</param>
    public Promise GivePrize(int round, EventReward prize, bool isLate = false)
    {
        Promise? claim = null;
        UserStateUtil.InOneWrite(() =>
        {
            Progress.EventRoundsRewarded.Add(round);
            Log.Info($"Save round rewarded: {round}");
            UserStateUtil.WriteDataToDiskAndServer(UserStateUtil.Data);
            claim = PrizeClaims.ClaimOnTheWay(PrizeOf(round), prize, () => Award(prize, isLate));
        });
        return claim!;
    }

    /// <summary>For a map that the player can't walk over any more.</summary>
    public void GivePrizesLeft()
    {
        for (var round = 0; round < Current; round++)
        {
            if (PrizeLeftIn(round) is { } prize)
            {
                GivePrize(round, prize, isLate: true);
            }
        }
    }

    /// <summary>Says that the event is over; its button leads back, to a home that knows it too.</summary>
    public void ShowEventOver() => PopupManager.Instance?.ShowGenericPopup(Texts.Get("event_over_body"), showError: false, () =>
    {
        SlidesScript.getInstance().GoBack();
        QuintleHappeningsMethods.Get()?.GetMethodsOwner(happening)?.RefreshHappeningsCache();
    });

    private void Award(EventReward prize, bool isLate)
    {
        var (from, link) = (IsMiniGame ? "MiniGameNode" : "JourneyNode", AnalyticsInterface.GetNewLinkID());
        if (prize.Currency == EventCurrencies.TileBack)
        {
            RewardManager.Instance.AwardSingleTileback(prize, from, link, showPopup: true);
        }
        else if (isLate && RewardUtil.IsRewardCurrencyChestType(prize) && RewardUtil.GetLootboxAndSetFromEventReward(prize) is { } chest)
        {
            for (var i = 0; i < prize.Amount; i++)
            {
                RewardManager.Instance.AwardVarious_RollLootBox(
                    chest, from, link, autoOpen: true, delayAwardRoll: false, subtitleKey: config.EventName ?? "");
            }
        }
        else
        {
            RewardManager.Instance.AwardVarious([prize], from, link, UserStateUtil.Data);
        }
    }
}
