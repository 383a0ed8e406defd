/// <summary>
/// A prize joins the unclaimed rewards in the very write that marks it as claimed. If no screen hands it out then, the
/// home screen does.
/// </summary>
internal static class EventPrizes
{
    /// <summary>Seconds for which a popup waits for a prize that will come anyway.</summary>
    private const float Patience = 4;

    /// <summary>Writes the player's document with the rewards in it.</summary>
    public static void Keep(List<EventReward> rewards)
    {
        UserStateUtil.Data.UnclaimedMatchRewards.AddRange(rewards.Select(reward => reward.Clone()));
        UserStateUtil.WriteDataToDiskAndServer(UserStateUtil.Data);
    }

    /// <summary>Takes what was kept off the unclaimed rewards, in the write in which it is given.</summary>
    public static void Take(List<EventReward> rewards, Action give) => UserStateUtil.InOneWrite(() =>
    {
        var kept = UserStateUtil.Data.UnclaimedMatchRewards;
        rewards.ForEach(reward => kept.RemoveAt(kept.FindLastIndex(reward.ContentEquals)));
        UserStateUtil.WriteDataToDiskAndServer(UserStateUtil.Data);
        give();
    });

    /// <summary>A popup asks the service for its prize, and then closes. Without a connection it is offered again another time.</summary>
    public static void Claim(PopUp popup, Func<Promise<List<EventReward>>> claim, Action<List<EventReward>> claimed)
    {
        if (ConnectionManager.HasConnectionElsePopup())
        {
            Await(popup, claim(), claimed);
        }
        else
        {
            popup.DismissPopup();
        }
    }

    /// <summary>A popup waits a moment for the service's answer, and then closes. A late prize comes at home.</summary>
    public static void Await(PopUp popup, Promise<List<EventReward>> claim, Action<List<EventReward>> claimed)
    {
        popup.After(ConnectionManager.HasConnection ? Patience : 0, Postpone);
        claim.Then(
            rewards =>
            {
                (popup.IsClosing ? OfferAtHome : claimed)(rewards);
                popup.DismissPopup();
            },
            _ => Postpone());

        void Postpone()
        {
            if (!popup.IsClosing)
            {
                popup.DismissPopup();
                PopupManager.Instance?.ShowGenericPopup(Texts.Get("event_prize_delayed"));
            }
        }
    }

    /// <summary>
    /// Shows a prize that was kept with no screen waiting for it, and not those that fly already. Elsewhere it waits for
    /// the way home.
    /// </summary>
    public static void OfferAtHome(List<EventReward> rewards)
    {
        var kept = rewards.FindAll(RewardManager.Instance.IsUnclaimed);
        if (kept.Count > 0 && Stage.Current.Scenes.Active == SceneNames.Home)
        {
            Take(kept, () => RewardManager.Instance.AwardCurrencyBarRewards(UserStateUtil.Data, kept));
        }
    }

    /// <summary>Gives a prize that was kept, in the popup of its kind. What flies to a balance stays among the unclaimed rewards.</summary>
    public static void HandOut(EventReward reward, string source, string linkID, string titleKey = "", string subtitle = "")
    {
        var (data, rewards) = (UserStateUtil.Data, RewardManager.Instance);
        if (RewardUtil.IsRewardTopBarCurrency(reward.Currency) || data.UnclaimedMatchRewards.Find(reward.ContentEquals) is not { } kept)
        {
            return;
        }

        UserStateUtil.InOneWrite(() =>
        {
            data.UnclaimedMatchRewards.Remove(kept);
            UserStateUtil.WriteDataToDiskAndServer(data);
            if (reward.Currency == EventCurrencies.Lootbox && titleKey != "" && RewardUtil.GetLootboxAndSetFromID(reward.ItemId) is { } box)
            {
                rewards.AwardVarious_RollLootBox(box, source, linkID, autoOpen: false, delayAwardRoll: false, true, titleKey, subtitle);
            }
            else
            {
                Award(reward, source, linkID);
            }
        });
    }

    /// <summary>A tile back in its popup; a chest or pack closed, over the screen that is open.</summary>
    public static void Award(EventReward reward, string source, string linkID)
    {
        if (reward.Currency == EventCurrencies.TileBack)
        {
            RewardManager.Instance.AwardSingleTileback(reward, source, linkID, showPopup: true);
        }
        else
        {
            RewardManager.Instance.AwardVarious(
                [reward], source, linkID, UserStateUtil.Data, triggerUiUpdate: false,
                transparentBackgrounds: true, autoOpenLootboxes: false);
        }
    }

    /// <summary>The first three places win a medal that everybody sees.</summary>
    public static void AwardMedal(int place)
    {
        if (place is >= 1 and <= 3)
        {
            UserStateUtil.PublicData.CollectionEventMedals[place - 1]++;
            UserStateUtil.WriteDataToDiskAndServer(UserStateUtil.PublicData);
        }
    }
}
