/*
 * Describes an event played over a map by means of delegates, so that kinds of this sort differ
 * only in the values they are given. HasRules decides whether rules belong to the kind. PictureOf
 * and SkyOf then cast those rules to MapEventConfiguration, so they may only be called with rules
 * that HasRules accepts. Open fetches the player's progress first and hands it to the page.
 */
using BrastelApi.Happenings;
using Game.Maps;

/// <summary>Rounds one after the other over a map.</summary>
public sealed record MapKind : EventKind
{
    public delegate void ShowPage(HappeningData happening, MapProgressUserState progress, string location, bool snap);

    public required EventGameType GameType { get; init; }

    public required Func<MatchEventMethods> Keeper { get; init; }

    /// <summary>The player's way over the map, made when it is missing.</summary>
    public required Func<HappeningData, MapProgressUserState?> ProgressIn { get; init; }

    public required Func<MapEventConfiguration, MapTheme> Theme { get; init; }

    public required Func<SlidesScript, ShowPage> Show { get; init; }

    public override MatchEventMethods Events => Keeper();

    public override (string Term, string Sign) WayBack => ("event_back_to_journey", "signs/map-trifold-fill");

    /// <summary>
    /// The class check alone would accept the rules of any map event.
    /// </summary>
    public override bool HasRules(EventConfigurationBase rules) => rules is MapEventConfiguration && rules.EventGameType == GameType;

    public override string PictureOf(EventConfigurationBase rules) => "objects/" + Theme((MapEventConfiguration)rules).Landmark;

    public override Fill SkyOf(EventConfigurationBase rules) => Theme((MapEventConfiguration)rules).Sky;

    public override void Open(
        HappeningData happening, EventConfigurationBase rules, string fromLocation, bool fromHomeScreen, bool isOver)
    {
        // Without progress there is nothing to show, and no page opens.
        if (ProgressIn(happening) is { } progress)
        {
            // Only a page opened from the home screen comes without the snap.
            Show(SlidesScript.getInstance())(happening, progress, fromLocation, snap: !fromHomeScreen);
        }
    }
}
