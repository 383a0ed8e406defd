/*
 * Builds the scene tree of the store sheet under the template name that StoreSheet declares. The
 * parts that StoreSheet changes later are made first as locals, then placed in the tree and handed
 * to the component at the end, so that both hold the same objects. The question, the success panel
 * and the failure panel share one area of the sheet, and of these the question alone starts
 * active. Small helpers give the answer buttons and the soft notes their common look.
 */
namespace Game.Shop;

/// <summary>The only green screen of the game, so that nobody takes it for one that costs money.</summary>
internal static class StoreSheetLook
{
    private static readonly SKColor PaleGreen = SKColor.Parse("#DDF7E6");
    private static readonly SKColor Green = SKColor.Parse("#3DB57E");
    private static readonly SKColor DarkGreen = SKColor.Parse("#1E7F56");

    [Template(StoreSheet.Template)]
    public static SceneObject Make()
    {
        var dim = new Dim();
        // Holds just its ground at first. StoreSheet.Open adds the article's pictures behind it in
        // the list, so they are drawn over the pink.
        var heap = new SceneObject("Heap", Box.At(36, 124, 124, 124))
        {
            new Panel { Fill = SKColor.Parse("#FFE3EF"), Radius = Radii.MatchCard },
        };
        var name = new Text { Font = Fonts.Answer, Align = Align.Left, ShrinkTo = 0.6f };
        var price = new Text { Font = Fonts.Answer, Align = Align.Right };
        var cancel = Answer(Buttons.Quiet("store_cancel"));
        var buy = Answer(Buttons.Primary("store_buy"));
        var close = Answer(Buttons.Quiet("store_close"));
        // Sits in the middle of the Buy button: 468 + 32 = 286 + 214 = 500 across, and 496 + 32 =
        // 476 + 52 = 528 down. StoreSheet hides the button's text while this turns.
        var waiting = Spinner.Make(Box.At(468, 496, 64, 64));
        // The two answers and the gap between them are as wide as the promise above: 230 + 20 +
        // 428 = 678.
        var question = new SceneObject("Question")
        {
            Promise(),
            new SceneObject("Cancel", Box.At(36, 476, 230, 104)) { cancel },
            new SceneObject("Buy", Box.At(286, 476, 428, 104)) { buy },
            waiting,
        };
        var tick = new SceneObject("Tick", Box.Sized(136, 136, 0, 62))
        {
            new Blossom { Colour = Green, Side = DarkGreen, SideHeight = 7 },
            new SceneObject("Sign", Box.Sized(76, 76)) { new Picture { Name = "signs/check-bold", Tint = SKColors.White } },
        };
        var charged = new Text { Font = Fonts.Name };
        // Reaches down to 276 + 316 = 592, over the row where the answers stood, since a delivery
        // needs no button.
        var done = new SceneObject("Done", Box.At(36, 276, 678, 316))
        {
            new Panel { Fill = PaleGreen, Radius = Radii.ActionButton },
            tick,
            House.Label("store_done", Box.At(20, 186, 638, 60), Fonts.Points),
            new SceneObject("Charged", Box.At(20, 246, 638, 36)) { charged },
        };
        var reason = new Text { Font = Fonts.Subheading, Wraps = true };
        // Close takes the row of Cancel and Buy, which go away with the question, and is centred
        // in the 750 of the sheet: 225 + 300 + 225.
        var failed = new SceneObject("Failed")
        {
            new SceneObject("Box", Box.At(36, 276, 678, 164))
            {
                new Panel { Fill = SKColor.Parse("#FFE9DF"), Radius = Radii.ActionButton },
                new SceneObject("Reason", Box.Inset(30, 10, 30, 10)) { reason },
            },
            new SceneObject("Close", Box.At(225, 476, 300, 104)) { close },
        };
        // StoreSheet.Confirm shows the spinner, and Show one of the two results. The spinner is
        // part of the question, so hiding the question hides it too.
        waiting.Active = done.Active = failed.Active = false;

        // Its lower corners lie below the screen.
        var sheet = new SceneObject("Sheet", Box.At(0, 702, 750, 700))
        {
            new Mask { Radius = Radii.Popup },
            new Panel(),
            new SceneObject("Head", Box.At(0, 0, 750, 96)) { new Panel { Fill = ButtonKind.Quiet.Face } },
            House.Picture("signs/storefront-fill", Box.At(36, 28, 40, 40)),
            House.Label("store_title", Box.At(90, 24, 600, 48), Fonts.Heading, Align.Left),
            heap,
            new SceneObject("Name", Box.At(182, 142, 350, 52)) { name },
            new SceneObject("Price", Box.At(540, 142, 174, 52)) { price },
            Soft(new Text { Content = "Quintle", Align = Align.Left }, Box.At(182, 192, 250, 36)),
            Soft(new Text { Key = "store_play_money", Align = Align.Right }, Box.At(434, 192, 280, 36)),
            question,
            done,
            failed,
        };
        return new SceneObject("PracticeStore")
        {
            new Layer { Level = Levels.Store },
            new SceneObject("Dim") { dim },
            sheet,
            new StoreSheet
            {
                Dim = dim,
                Sheet = sheet,
                Heap = heap,
                Name = name,
                Price = price,
                Question = question,
                Cancel = cancel,
                Buy = buy,
                Waiting = waiting,
                Done = done,
                Tick = tick,
                Charged = charged,
                Failed = failed,
                Reason = reason,
                Close = close,
            },
        };
    }

    /// <summary>
    /// Has the same place and size as the box of the failure panel, so a failed order swaps the
    /// promise for the reason without a jump.
    /// </summary>
    private static SceneObject Promise() => new("Promise", Box.At(36, 276, 678, 164))
    {
        new Panel { Fill = PaleGreen, Radius = Radii.ActionButton },
        new SceneObject("Shield", Box.At(26, 44, 76, 76)) { new Picture { Name = "signs/shield-check-fill", Tint = DarkGreen } },
        House.Label("store_no_money", Box.At(122, 22, 536, 46), Fonts.Heading, Align.Left),
        new SceneObject("Words", Box.At(122, 64, 540, 80))
        {
            new Text { Key = "store_pretends", Align = Align.Left, Wraps = true, ShrinkTo = 0.8f },
        },
    };

    /// <summary>
    /// Restyles the very button it is given and returns it, so that the call can wrap its creation.
    /// Cancel, Buy and Close thus match in font and side though their kinds differ.
    /// </summary>
    private static Button Answer(Button button)
    {
        (button.Font, button.Side, button.Text.ShrinkTo) = (Fonts.Answer, 12, 0.7f);
        return button;
    }

    /// <summary>
    /// Replaces whatever colour the text came with.
    /// </summary>
    private static SceneObject Soft(Text text, Box box)
    {
        text.Colour = Colours.TextSoft;
        return new SceneObject("Note", box) { text };
    }
}
