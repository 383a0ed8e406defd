using Engine;

namespace MatchMain;

/// <summary>Suggests another match while the opponent is awaited.</summary>
public sealed class MoreGamesScript : SceneComponent
{
    public void HideAndActivate()
    {
    }

    public void ShowButtonClick()
    {
    }

    public void HideButtonClick()
    {
    }

    public void HideAndDeactivate()
    {
    }

    public void StartRandomAsyncMatchClick()
    {
    }
}
