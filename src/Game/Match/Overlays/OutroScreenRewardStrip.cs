using Engine;
using Global;

/// <summary>The row of rewards on an outro.</summary>
public sealed class OutroScreenRewardStrip : SceneComponent
{
    public void Initialize(MatchReport matchReport, IReadOnlyList<EventReward> matchRewards, bool playerWon)
    {
    }

    public void SetupGlobalLeaderboardPointRewards(int playerScore)
    {
    }

    public void PlayIndividualRewardAnimations()
    {
    }
}
