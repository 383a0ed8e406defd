namespace Game.Events;

/// <summary>The gold tab with the player's place on top of a toast.</summary>
public sealed class PlaceTab : SceneComponent
{
    private const float RoomAbove = 18;

    private static readonly Clip RankUp = new("RankUp", 0.64f)
    {
        ClipTrack.ShiftY("", (0, 0), (0.2f, 16, Ease.OutQuad), (0.4f, 0, Ease.InSine), (0.52f, 6, Ease.OutQuad), (0.64f, 0, Ease.InSine)),
    };

    private readonly Chip chip = new()
    {
        Font = Fonts.Small,
        Kind = new ChipKind(Colours.Claimable, Colours.Text),
        Border = 2,
        TakesHits = false,
    };
    private readonly ClipPlayer player = new(RankUp);

    /// <summary>The toast's part in its column.</summary>
    public LayoutPart Room { get; } = new();

    /// <summary>Hidden until it has a place to show.</summary>
    public static PlaceTab Make()
    {
        var tab = new PlaceTab();
        var place = tab.chip.Fitted("Place", Box.Sized(48, 26, 0, 42));
        place.Add(tab.player);
        place.Add(tab);
        place.Active = false;
        return tab;
    }

    public void Show(string place) => (chip.Label, Object.Active, Room.GapBefore) = (place, true, RoomAbove);

    public void Hop() => player.Play(RankUp);
}
