using BrastelApi.Happenings;

namespace Game.Collections;

/// <summary>The journey in which a set's cards are won.</summary>
public sealed record SetJourney(HappeningData? Happening, MapEventConfiguration Map)
{
    /// <summary>Null without a map; that of the happening serves when none is given.</summary>
    public static SetJourney? Of(HappeningData? happening, MapEventConfiguration? map = null)
    {
        map ??= happening == null ? null : JourneysMatchEventMethods.Get().GetEventContent<MapEventConfiguration>(happening);
        return map == null ? null : new(happening, map);
    }

    public void Open()
    {
        PopupManager.Instance?.DismissAllPopups();
        SlidesScript.getInstance().CloseSlidesAndOpenEvent(Happening, Map, "TilesAlbum");
    }
}
