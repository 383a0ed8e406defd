/*
 * Builds the toast of a collection event as a tree of objects around its controller. The
 * controller is created first with its texts, ring and pictures, and the same instances are then
 * placed in the tree, so what the controller changes is what is seen. After Build, the timer, the
 * height and the disc are adjusted to make room for two lines of text under the disc.
 */
using Game.Home;

namespace Game.Events;

internal static class CollectionToastLook
{
    private const float SecondLine = 22;
    private const float LinesTop = 64;
    private const float Line = 25;

    [Template("Collection/HomeToast")]
    public static SceneObject Make()
    {
        var toast = new CollectionToastController
        {
            Parts = new ToastParts(""),
            Counter = new Text { Font = Fonts.Small, ShrinkTo = 0.7f },
            ProgressFill = ToastParts.ProgressRing(),
            NextPrize = new PrizePicture(),
            Place = PlaceTab.Make(),
        };
        var collectable = CollectionArt.Piece(37, 36, 44);
        collectable.Tag = LandingTags.Collectables;
        var prize = new SceneObject("NextPrize", Box.Around(new(63, 40), 32))
        {
            new Ellipse { Shadow = Shadows.Pill, TakesHits = false },
            new SceneObject("Prize", Box.Sized(24, 24)) { toast.NextPrize },
        };
        prize.Tag = CollectionRewardPopup.SourceTag;
        var made = toast.Parts.Build(
            toast,
            ToastParts.Groove(toast.ProgressFill),
            collectable,
            prize,
            new SceneObject("Lines", Box.At(1, LinesTop, 72, 2 * Line))
            {
                new Mask { Radius = 14 },
                new Panel { Fill = Colours.DarkBlue },
                new SceneObject("Count", Box.At(0, 0, 72, Line))
                {
                    new Panel(),
                    new SceneObject("Number", Box.Inset(2, 0, 2, 0)) { toast.Counter },
                },
            },
            toast.Place.Object);
        // The timer takes the second line, whose middle lies at 64 + 1.5 * 25 = 101.5. That is
        // 64.5 past 37, the middle of a height of 74, hence an offset of -64.5.
        var time = toast.Parts.Timer.Box;
        (time.Offset, time.Height) = (new(0, 74 / 2 - LinesTop - 1.5f * Line), Line);
        made.Box.Height += SecondLine;
        // Given a fixed size, so that the disc stays round whatever height the toast has.
        made.Find("Disc")!.Box.CopyFrom(Box.At(0, 0, 74, 74));
        made.Add(toast.Place.Room);
        return made;
    }
}
