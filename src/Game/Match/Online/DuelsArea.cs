using Backend;
using BrastelApi;

namespace Global;

/// <summary>Keeps the player's matches against people fresh while the game runs.</summary>
internal static class DuelsArea
{
    private const float RefreshSeconds = 30;

    public static void Join(GameEvents game)
    {
        if (Brastel.Instance is not { } root)
        {
            return;
        }

        var duels = new QvBackend(
            root.Multiplayer, root.ClientPushHandler, RefreshSeconds, () => UserStateUtil.PublicData.CurrentTileback);
        game.Frame += duels.Update;
        game.LoggedIn += duels.Refresh;
        game.ArrivedHome += duels.UnpauseAutomaticRefresh;
        game.ArrivedHome += () => MatchController.getInstance().SendAllMissingRounds();

        // Only the merged documents tell the player's level.
        game.DocumentsMerged += () => MatchController.getInstance().Initialized = true;
        duels.OnRefresh += () => MatchController.getInstance().BackendRefreshed();
    }
}
