using Engine;
using Global;

/// <summary>A match's rewards with the offer to double its gems.</summary>
public sealed class MatchRewards : SceneComponent
{
    public void Initialize(
        IReadOnlyList<EventReward> rewards,
        bool alwaysShow,
        bool playerResigned,
        OpponentType opponentType,
        MatchType matchType)
    {
    }

    public void SetRewardsInactive(bool playerResigned, OpponentType opponentType, MatchType matchType)
    {
    }

    public void WatchAdButtonPressed()
    {
    }

    /// <summary>Called by the animation.</summary>
    public void ActivateExpParticles()
    {
    }
}
