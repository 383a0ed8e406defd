/// <summary>
/// A prize joins the unclaimed rewards in the very write that marks it as claimed. If no screen hands it out then, the
/// home screen does.
/// </summary>
internal static class EventPrizes
{
    /// <summary>Writes the player's document with the rewards in it.</summary>
    public static void Keep(List<EventReward> rewards)
    {
        UserStateUtil.Data.UnclaimedMatchRewards.AddRange(rewards.Select(reward => reward.Clone()));
        UserStateUtil.WriteDataToDiskAndServer(UserStateUtil.Data);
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
