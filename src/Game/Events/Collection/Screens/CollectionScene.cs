/*
 * Builds the picture and title that stand on top of a popup and fills them for one collection
 * event. Make only lays out the objects. Show then chooses the art and the group of guests, and it
 * needs the scene to lie beneath a PopUp already, because it searches upwards for one. Lower works
 * with the art that Show has stored, so it comes after Show.
 */
namespace Game.Events;

/// <summary>The picture on top of a collection's popups, with the event's name and the guests that its chests have brought.</summary>
public sealed class CollectionScene : SceneComponent
{
    private const float PictureHeight = 520;
    private const float LowHeight = 216;
    private const int FirstGuests = 2;

    private readonly Picture head = new();
    private readonly ChildSelector guests = new();
    private readonly Text title = new() { Font = Fonts.ArtTitle, ShrinkTo = 0.6f };
    private CollectionArt art = CollectionArt.Of(null);

    /// <param name="height">Less than 520 shows the picture's lower part.</param>
    public static CollectionScene Make(float height)
    {
        var scene = new CollectionScene();
        // The head keeps its full height and is moved up by what is missing: a height of 216 puts
        // it at y = 216 - 520 = -304, which leaves the lower 216 in view.
        _ = new SceneObject("Scene")
        {
            new SceneObject("Head", Box.At(0, height - PictureHeight, PopupBuilder.ArtWidth, PictureHeight))
            {
                scene.head,
                new SceneObject("Guests") { scene.guests },
            },
            new SceneObject("Title", Box.At(88, 12, 440, 72)) { scene.title },
            scene,
        };
        return scene;
    }

    /// <summary>Also gives the popup's collectables their picture.</summary>
    public void Show(CollectionEventContent content, int chestsWon)
    {
        art = CollectionArt.Of(content);
        (head.Name, title.Content) = (art.Head, CollectionEventMethods.GetTranslatedNameForTheme(content.Theme));
        // Each group size becomes one child, so that a single choice shows a whole group. Five
        // guests give the children "2" to "5" at the indexes 0 to 3, and the child at index i
        // holds the first i + 2 guests.
        for (var count = FirstGuests; count <= art.Guests.Length; count++)
        {
            guests.Object.Add(new SceneObject($"{count}")
            {
                art.Guests[..count].Select(guest =>
                    RankingArt.Thing("objects/" + guest.Picture, guest.X, guest.Y - guest.Size / 2, guest.Size)),
            });
        }

        // No chests gives index 0, the group of two. With five guests, seven chests are held to
        // index 3, the full group.
        guests.SelectChild(Math.Min(chestsWon, art.Guests.Length - FirstGuests));
        art.ShowCollectables(Object.FindAbove<PopUp>()!.Object);
    }

    /// <summary>Makes room for a ranking.</summary>
    public void Lower()
    {
        (head.Name, guests.Object.Active, Object.Parent!.Box.Height) = (art.Head + "-low", false, LowHeight);
        head.Box.CopyFrom(Box.Fill);
        // The groups were switched off above, so the first guest is added anew here, beside the
        // collectable.
        head.Object.Add(
            [RankingArt.Thing(art.Collectable, 92, 168, 56), RankingArt.Thing("objects/" + art.Guests[0].Picture, 528, 152, 96)]);
    }
}
