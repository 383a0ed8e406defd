/*
 * Builds the rung of a level: a track with its badge beside a card with features and prizes. Make
 * shares the parts among RungTrack, RungCard and LadderLevelItem, which fill and change them
 * later. RoadMap stacks the rungs by HeightOf, which must therefore agree with the sizes laid out
 * here. FeaturesOf depends on the player's data, so a rung's height can change with it.
 */
namespace Game.Progress;

internal static class RungLook
{
    public const string Template = "Road/Rung";

    /// <summary>
    /// The card's height of 132 and its insets of 13 above and below. A level with two features is
    /// 158 + 2 * 58 = 274 high.
    /// </summary>
    private const float Step = 158;
    private const float CardHeight = 132;
    /// <summary>
    /// A feature line of 52 and the column's spacing of 6. Change them together.
    /// </summary>
    private const float FeatureStep = 58;

    /// <summary>
    /// The padlock shakes until 0.46, then moves away and fades. Tracks find it by the names given
    /// in Make, so renaming an object there means changing the paths here. The routine is called at
    /// 0.78, just before the end.
    /// </summary>
    private static readonly Clip Unlock = new("RungUnlock", 0.8f)
    {
        ClipTrack.Angle("Card/Prizes/Padlock", (0, 0), (0.08f, 16), (0.18f, -16), (0.28f, 14), (0.38f, -10), (0.46f, 0), (0.8f, -40)),
        ClipTrack.Scale("Card/Prizes/Padlock", (0, 1), (0.3f, 1.4f, Ease.OutQuad)),
        ClipTrack.ShiftY("Card/Prizes/Padlock", (0.46f, 0), (0.8f, -110, Ease.InCubic)),
        ClipTrack.Opacity("Card/Prizes/Padlock", (0.6f, 1), (0.8f, 0)),
        { 0.78f, nameof(LadderLevelItem.StartRewardUnlockAnimationsRoutine) },
    };

    /// <summary>Each feature has a line of its own above the prizes, so that its name can be read.</summary>
    public static float HeightOf(ProgressionRoadLevel level) => Step + FeatureStep * FeaturesOf(level).Count();

    /// <summary>Whoever skips the lessons may have chosen a name before its level, and is promised no other.</summary>
    public static IEnumerable<FeaturePanelPair> FeaturesOf(ProgressionRoadLevel level) => level.UnlockableFeatures
        .Where(key => UserStateUtil.Data is not { ChangedNameFromGuest: true } data
            || data.CurrentLevel >= level.LevelNum
            || key != LocalProfileManager.GetUnlockKey())
        .Select(ProgressionManager.Instance.GetFeatureUnlockInfo).OfType<FeaturePanelPair>();

    [Template(Template)]
    public static SceneObject Make()
    {
        var track = new RungTrack
        {
            Badge = new Blossom { Border = SKColors.White, BorderWidth = 6 },
            Number = new Text { Font = Fonts.Button },
        };
        var frame = Frame();
        var rewards = new CurrencyRewardItem
        {
            Name = new Text { Font = Fonts.Subheading, Align = Align.Left, Wraps = true, ShrinkTo = 0.7f, LineHeight = 1.1f },
        };
        var features = new SceneObject("Features", Box.Inset(20, 16, 20, 0)) { new Column { Spacing = 6, Beside = Place.Start } };
        var card = Card(new SceneObject("Things")
        {
            new Row { Spacing = 22, Beside = Place.Start, Padding = new Edges(0, 18, 0, 0) },
            frame.Object,
            new SceneObject("Name", Box.Sized(0, 96)) { rewards.Name, new LayoutPart { Grows = 1 } },
            rewards,
        });
        var animation = new ClipPlayer(Unlock);
        // Ties the prizes to the card's lower edge, with their middle half a card height from it.
        // What features add to the height is thus left free above them.
        var lowest = new Box
        {
            AnchorMin = new(0, 0),
            AnchorMax = new(1, 0),
            Offset = new(0, CardHeight / 2),
            ExtraSize = new(0, CardHeight),
        };
        return new SceneObject("Rung")
        {
            new SceneObject("Track", Box.Inset(76, 0, 634, 0))
            {
                // Comes before the badge, which covers the bar's middle. RungTrack's Hidden of 50
                // depends on the badge's size, so a larger badge needs a larger value there.
                track,
                new SceneObject("Badge", Box.Sized(88, 88))
                {
                    track.Badge,
                    new SceneObject("Number", Box.Inset(14, 2, 14, 0)) { track.Number },
                },
            },
            new SceneObject("Card", Box.Inset(172, 13, 24, 13))
            {
                card.Face,
                card.Highlight,
                features,
                new SceneObject("Prizes", lowest)
                {
                    card.Things,
                    card.ClaimButton.Object,
                    card.Padlock,
                    card.Tick,
                    card.Cheer.Object,
                },
                card,
            },
            animation,
            new LadderLevelItem
            {
                Track = track,
                Card = card,
                FrameItem = frame,
                CurrencyItem = rewards,
                Features = features,
                Animation = animation,
            },
        };
    }

    /// <summary>
    /// RoadAhead also builds these lines, just to find their pictures. The picture ends at 60, so
    /// the label starts clear of it at 74.
    /// </summary>
    public static SceneObject FeatureLine(FeaturePanelPair feature) => new("Feature", Box.Sized(514, 52))
    {
        new Panel { Fill = Colours.Cream, Radius = Radii.Pill },
        House.Picture(FeaturePictures.Of(feature.RewardRoadIconName), Box.At(12, 2, 48, 48)),
        House.Label(feature.RewardRoadTitleKey, Box.Inset(74, 0, 16, 0), Fonts.Subheading, Align.Left),
    };

    public static GenericRewardItem Reward(bool isLarge) => GenericRewardItem.Make(isLarge ? Box.Sized(94, 94) : Box.Sized(68, 68));

    private static RungCard Card(SceneObject things)
    {
        var (claim, cheer) = (Buttons.Claim(), Confetti.Shower());
        cheer.Direction = new(40, 160);
        // The numbers go with the insets in RungCard.Show. Where the prizes are 554 wide, an inset
        // of 170 ends the things at 384, just before this button at 386; an inset of 100 ends them
        // at 454, before the padlock and the tick.
        ClaimLook.Button(claim, Box.At(386, 30, 144, 66));
        // The new object isn't kept here, because Make reaches it through the Cheer component's
        // Object.
        _ = new SceneObject("Cheer", Box.Inset(60, 40, 60, 40)) { cheer };
        return new RungCard
        {
            Face = new Panel { Radius = Radii.Panel },
            Highlight = ClaimLook.Highlight(),
            ClaimButton = claim,
            Padlock = new SceneObject("Padlock", Box.At(472, 38, 56, 56)) { new Picture { Name = "own/padlock" } },
            Tick = ClaimLook.Tick(Box.At(468, 37, 58, 58)),
            Cheer = cheer,
            Things = things,
        };
    }

    private static FrameRewardItem Frame()
    {
        var frame = new FrameRewardItem
        {
            FrameImage = new Picture(),
            AvatarCover = new SceneObject("Cover", Box.Sized(72, 72)) { new Ellipse { Fill = SKColors.White.WithAlpha(90) } },
        };
        var image = new SceneObject("Image", Box.Sized(114, 114)) { frame.FrameImage };
        image.Tag = TutorialTerms.TAG_AREA_PROGRESSION_ROAD_FRAME;
        // The order puts the cover over the portrait and the frame's image over both. The image,
        // at 114, reaches 9 beyond this box of 96 on each side. Make places the whole through the
        // returned component's Object.
        _ = new SceneObject("Frame", Box.Sized(96, 96))
        {
            new SceneObject("Portrait", Box.Sized(72, 72)) { new Avatar { IsMine = true, ForceBasic = true, Ring = 0 } },
            frame.AvatarCover,
            image,
            frame,
        };
        return frame;
    }
}
