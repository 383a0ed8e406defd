/*
 * Builds the scene templates of the rolling offer: a plain popup, a winter popup and one step row.
 * Both popups take the same path: make the look, the bar, the container for the rows and a clip
 * player, let OfferLook assemble them, then give the same objects to the popup component. Step
 * does likewise for a row and its CampaignRollingOfferItem. The objects are made anew on each
 * call, so two popups or rows share none of them.
 */
namespace Game.Campaigns;

internal static class RollingOfferLook
{
    private const float ArtHeight = 348;

    [Template(CampaignFolders.Popups + "RollingOffer")]
    public static SceneObject Make()
    {
        var (look, bar, rows, player) = (new OfferLook(), Bar(), Rows(), new ClipPlayer(RollingClips.UnlockNextOffer));
        // The calls run in this order on one look, and look.Parts() is an argument of Build, so it
        // is read only after Begin and Add have done their work.
        var popup = look.Begin(new Picture { Name = "own/head-steps", Fit = PictureFit.Cover }, ArtHeight, bar.Object)
            .Add(rows, gap: 0, below: 22)
            .Build(
                new CampaignRollingOfferPopup { Parts = look.Parts(), RewardBar = bar, SubOffersContainer = rows, Animation = player });
        // The popup object exists only once Build returns, so the player joins the scene here,
        // though the component already holds it.
        popup.Add(player);
        return popup;
    }

    [Template(CampaignFolders.Popups + "RollingOfferWinter")]
    public static SceneObject Winter()
    {
        var (look, bar, rows, player) = (new OfferLook(), Bar(), Rows(), new ClipPlayer(RollingClips.UnlockNextOffer));
        (float X, float Y, float Size)[] flakes =
            [(44, 60, 52), (110, 130, 34), (520, 120, 44), (580, 160, 30), (36, 310, 36), (470, 150, 24)];
        // The six flakes hang under one object, so that the popup can hold them all by its single
        // Snow reference.
        var snow = new SceneObject("Snow")
        {
            flakes.Select(
                flake => House.Picture("objects/snowflake", Box.Around(new(flake.X, flake.Y), flake.Size)).Playing(PrizeClips.Rock)),
        };
        var popup = look.Begin(new Panel { Fill = Colours.Sky }, ArtHeight, OfferLook.Rays(160), snow, bar.Object)
            .Add(rows, gap: 0, below: 22)
            .Build(
                new CampaignRollingOfferPopupWinter
                {
                    Parts = look.Parts(),
                    RewardBar = bar,
                    SubOffersContainer = rows,
                    Animation = player,
                    Snow = snow,
                });
        popup.Add(player);
        return popup;
    }

    [Template(CampaignFolders.Rows + "Step")]
    public static SceneObject Step()
    {
        // This has to stay a constant: the static local function Dot reads it, and such a function
        // can't capture a variable.
        const float width = OfferRowsLook.Width;
        var parts = OfferRowsLook.Parts(rewards => OfferRowsLook.Goods(rewards, 70));
        var ground = new Panel { Radius = Radii.Panel };
        var player = new ClipPlayer(RollingClips.Purchased, RollingClips.Unlocked, RollingClips.Revealed);
        // The padlock has a player of its own, because its clip runs while the row's player is
        // still busy with Unlocked.
        var padlock = new ClipPlayer(RollingClips.Padlock);
        var price = new IconAmount(36) { Along = Place.End, Text = { ShrinkTo = 0.6f } };
        // Locked and GotIt fill the same places, the price where the label goes and the padlock
        // where the token goes, so only one of them should show at a time. GotIt therefore starts
        // hidden.
        var locked = new SceneObject("Locked")
        {
            new SceneObject("Price", Box.At(width - 236, 64, 146, 48)) { price },
            new SceneObject("Padlock", Box.At(width - 84, 56, 62, 62)) { new Picture { Name = "own/padlock" }, padlock },
        };
        var token = House.Picture("own/step-token", Box.At(width - 84, 56, 62, 62));
        var gotIt = new SceneObject("GotIt")
        {
            House.Label("shop_got_it", Box.At(width - 236, 64, 146, 48), Fonts.Subheading, Align.Right),
            House.Tick(Box.At(width - 78, 62, 50, 50)),
            token,
        }.Hidden();
        var burst = new CurrencyBurstAnimator();
        return new SceneObject("Step", Box.Sized(width, CampaignRollingOfferItem.Step))
        {
            new SceneObject("Scaler", Box.Sized(width, CampaignRollingOfferItem.Height, 0, -17))
            {
                ground,
                Dot(-29),
                Dot(-15),
                parts.RewardsContainer!,
                new SceneObject("Accept", Box.At(width - 218, 34, 194, 104)) { parts.Accept! },
                locked,
                gotIt,
            },
            player,
            burst,
            new CampaignRollingOfferItem
            {
                Parts = parts,
                Ground = ground,
                LockedOverlay = locked,
                LockedPrice = price,
                GotIt = gotIt,
                TokenSource = token,
                CurrencyBurstAnimator = burst,
                OfferAnimation = player,
                PadlockAnimation = padlock,
            },
        };

        // The dots span -29 to -19 and -15 to -5, so both lie outside the Scaler's box, in the gap
        // before it. Half the width less 5 centres a dot that is 10 wide.
        static SceneObject Dot(float y) => new("Dot", Box.At(width / 2 - 5, y, 10, 10))
        {
            new Ellipse { Fill = Colours.SwitchOff },
        };
    }

    /// <summary>
    /// The box starts with no height and leaves that to the column, as the number of steps isn't
    /// known here.
    /// </summary>
    private static SceneObject Rows() => new("Steps", Box.Sized(OfferRowsLook.Width, 0)) { new Column { FitsHeight = true } };

    /// <summary>The house's bar, with the count on its token and each milestone's number in a dark pill.</summary>
    private static GenericRewardBar Bar()
    {
        var bar = GenericRewardBar.Make(Box.At(34, 194, 540, 140), "own/step-token", Milestone);
        (bar.Bar.Back, bar.ShowAmountOnRewards) = (SKColors.White, false);
        bar.IconRect.Box.CopyFrom(Box.At(-12, 4, 88, 88));
        // This copies the icon's box as it is now, so it has to come after the icon has been
        // placed.
        bar.CounterText!.Box.CopyFrom(bar.IconRect.Box);
        bar.CounterText.Font = Fonts.Button;
        return bar;
    }

    /// <summary>
    /// The bar gets this as a method and not as a finished item, so that each call can give a
    /// milestone its own parts and number.
    /// </summary>
    private static GenericRewardBarItem Milestone()
    {
        var (parts, number) = (new RewardItemParts(Box.Sized(56, 56), AmountPlace.Below), new Chip());
        return parts.Build(
            new GenericRewardBarItem { Parts = parts, NumberText = number.Text },
            null,
            new SceneObject("Number", Box.Sized(48, 32, 0, -64)) { number });
    }
}
