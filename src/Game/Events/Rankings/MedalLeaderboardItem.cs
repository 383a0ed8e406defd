using Game.Events;

/// <summary>A place of a ranking with the medals that its holder has won so far.</summary>
public sealed class MedalLeaderboardItem : GenericLeaderboardItem
{
    private const float IncrementMedalTextDelay = 0.1f;

    public void Initialise(
        int position, int points, bool isMine, bool isFilled, DisplayUser? displayUser, EventReward? reward, bool showEmptyMedals)
    {
        Initialise(position, points, isMine, isFilled, displayUser, reward);
        if (isFilled && displayUser != null)
        {
            SetupCollectionMedals(isMine ? UserStateUtil.PublicData : displayUser.PublicWriteData, showEmptyMedals);
        }
    }

    /// <summary>Shows the medal of that place as won, before it is booked.</summary>
    public void PlayMedalPopAnimation(int position)
    {
        if (position is >= 1 and <= 3)
        {
            var count = CountOf(UserStateUtil.PublicData, position - 1) + 1;
            Parts.Medals[position - 1].Object.Get<ClipPlayer>()!.Play(RankingRowParts.MedalPop);
            After(IncrementMedalTextDelay, () => Parts.CountMedals(position - 1, count));
        }
    }

    // Another player's document is as long as that player's game made it.
    private static int CountOf(QvPublicUserStateData? data, int metal) => data?.CollectionEventMedals?.ElementAtOrDefault(metal) ?? 0;

    private void SetupCollectionMedals(QvPublicUserStateData? data, bool showEmptyMedals)
    {
        foreach (var (metal, medal) in Parts.Medals.Index())
        {
            Parts.CountMedals(metal, CountOf(data, metal));
            medal.Object.Active = medal.Amount > 0 || showEmptyMedals;
        }

        Parts.PlaceName();
    }
}
