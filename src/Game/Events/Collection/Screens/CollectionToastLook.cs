using Game.Home;

namespace Game.Events;

internal static class CollectionToastLook
{
    private const float SecondLine = 22;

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
            new SceneObject("Lines", Box.At(1, 64, 72, 50))
            {
                new Mask { Radius = 14 },
                new Panel { Fill = Colours.DarkBlue },
                new SceneObject("Count", Box.At(0, 0, 72, 25))
                {
                    new Panel(),
                    new SceneObject("Number", Box.Inset(2, 0, 2, 0)) { toast.Counter },
                },
            },
            toast.Place.Object);
        toast.Parts.Timer.Box.Offset -= new Vector2(0, SecondLine - 1);
        made.Box.Height += SecondLine;
        made.Find("Disc")!.Box.CopyFrom(Box.At(0, 0, 74, 74));
        made.Add(toast.Place.Room);
        return made;
    }
}
