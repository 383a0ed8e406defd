/*
 * Draws suggested opponents from JustForYouController up to a limit, which comes from the home
 * layout on the home screen and from MaxJFYTileCount elsewhere. It listens to that controller's
 * refresh in place of the rooms and friends.
 */
using static JustForYouItem;

namespace Global;

/// <summary>The first few of the suggested opponents.</summary>
public sealed class JustForYouTileHolder : BaseTileHolder
{
    /// <summary>
    /// Never reset, so keys don't repeat: after JFY_0 and JFY_1 the next drawing uses JFY_2 and
    /// JFY_3. Each drawing thus makes new cards, and Finish removes the old ones.
    /// </summary>
    private int made;

    /// <summary>At home the settings say how many.</summary>
    public int MaxJFYTileCount { get; init; } = 1;

    /// <summary>A place for which nobody was found offers a match against anybody.</summary>
    public bool CreateEmptyPlaceholders { get; init; }

    private static JustForYouController Suggestions => JustForYouController.GetInstance();

    protected override void Listen(Action redraw) => Suggestions.OnJustForYouRefresh += redraw;

    protected override void Draw() => DrawFromJFYList();

    private void DrawFromJFYList()
    {
        var layout = GameModel.getInstance().HomeViewLayout;
        var isHome = StartLocation == StartLocation.HomeScreen;
        if (!Suggestions.IsJFYEnabled() || (isHome && !layout.JustForYouInMatchList))
        {
            return;
        }

        var (most, empty) = (isHome ? layout.JustForYouMatchCardsLimit : MaxJFYTileCount, 0);
        List<string> keys = [];
        foreach (var item in Suggestions.JustForYouItems.Where(item => CreateEmptyPlaceholders || item.LoadState != LoadStatus.Empty))
        {
            // Either limit ends the drawing. With a limit of 1 for empty cards, nothing follows
            // the first one.
            if (keys.Count >= most || empty >= layout.JustForYouRandomCardsLimit)
            {
                break;
            }

            keys.Add($"JFY_{made++}");
            KeepJustForYouTile(keys[^1], item.Opponent).SetupJFYInfo(item);
            empty += item.LoadState == LoadStatus.Empty ? 1 : 0;
        }

        Finish(keys);
    }
}
