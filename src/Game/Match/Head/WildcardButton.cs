/*
 * Provides the wildcard button's component, refreshed by its owner through UpdateButton.
 */
using Engine;

namespace MatchMain;

public sealed class WildcardButton : SceneComponent
{
    public void UpdateButton()
    {
    }
}
