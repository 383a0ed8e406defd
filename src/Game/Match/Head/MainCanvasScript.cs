using Base;
using Engine;

namespace MatchMain;

/// <summary>The players' names and scores, and the action buttons that fit the moment.</summary>
public sealed class MainCanvasScript : SceneComponent
{
    public static MainCanvasScript getInstance() => World.Current.Find<MainCanvasScript>()!;

    protected override void Wake() => World.Current.Set(this);

    public void BeginNewMatch(bool isMenuAvailable)
    {
    }

    /// <summary>To be called after every change of the match.</summary>
    public void UpdateButtons()
    {
    }

    /// <summary>Shows a player's score, on request counting up to it.</summary>
    public void UpdateScore(int playerNum, bool includeBonus, bool tickUp)
    {
    }

    public void SetOpponentName()
    {
    }

    public void UpdateOpponentOnlineStatusDescription()
    {
    }

    /// <summary>Shows the thinking bubble, for the seconds returned or until it is stopped.</summary>
    public float ShowOpponentThinking(bool isIndefinite) => 1;

    public void StopThinking()
    {
    }

    public void GameOver()
    {
    }

    public void HideAvatars()
    {
    }

    public void OnAvatarsPlaced()
    {
    }

    public void SetOpponentAvatar()
    {
    }

    public void SetPlayerAvatar()
    {
    }
}
