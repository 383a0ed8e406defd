/*
 * Builds the object trees of four popups: the intro, the explanation of tickets, the one for
 * running out of them, and the end of a chapter. Each method makes the parts that must be reached
 * later, places them with a builder, and gives the same instances to the popup in Build. A part
 * that is replaced must therefore be replaced in both places. Texts and prize holders that are
 * made empty here show nothing until they are filled.
 */
namespace RuruVeze;

/// <summary>The popups around the mini-game's map.</summary>
internal static class MiniGamePopupsLook
{
    private const string Ticket = "own/trio-ticket";

    [Template("Prefabs/Popups/MiniGamesIntroPopup")]
    public static SceneObject Intro()
    {
        var (title, lead, body) = (new Text(), new Text { Font = Fonts.Heading, ShrinkTo = 0.7f }, new Text());
        var go = Buttons.Primary("button_continue");
        // The prize hangs over the right end of the bar by 18, as 362 + 76 = 438 against the bar's
        // width of 420.
        var (bar, prize) = (new Bar { Back = Colours.Track, Shadow = null }, new SceneObject("Prize", Box.At(362, -24, 76, 76)));
        return new PopupBuilder()
            .Art(TrioArt.Meadow, 340, TrioArt.Welcome())
            .Title(title)
            .Add(new SceneObject("Progress", Box.Sized(420, 36)) { bar, prize }, gap: 6)
            .Add(new SceneObject("Lead", Box.Sized(PopupBuilder.TextWidth, 44)) { lead })
            .Body(body)
            .Button(go, width: 380)
            .Build(new MiniGamesIntroPopup
            {
                ContinueButton = go,
                ChapterTitle = title,
                ProgressBar = bar,
                Prize = prize,
                Description = lead,
                SubDescription = body,
            });
    }

    [Template("Prefabs/Popups/MiniGamesExplanationPopup")]
    public static SceneObject Explanation()
    {
        // The headline gets no text here; the popup reaches it as TicketAmount.
        var (amount, go) = (TrioArt.Headline(null, 104), Buttons.Primary("trio_lets_go"));
        // Kept in an array because the two side tickets are used twice: as part of the art, and as
        // OuterTickets of the popup. The large middle ticket is only placed.
        SceneObject[] outer = [TicketAt(160, 180, 190, 12), TicketAt(458, 180, 190, -38)];
        // Three steps of 184 with gaps of 12 fill the width: 2 * 196 + 184 = 576. The carets stand
        // in the middle of the gaps, at 184 + 6 = 190 and 380 + 6 = 386.
        var steps = new SceneObject("Steps", Box.Sized(576, 150))
        {
            Step(
                0, "trio_step_matches", ShownTile.Make('A', Box.At(18, 32, 50, 50), 8),
                ShownTile.Make('C', Box.At(116, 32, 50, 50), -8), ShownTile.Make('B', Box.At(67, 24, 50, 50))),
            Step(1, "trio_step_tickets", TicketAt(92, 58, 96, 0)),
            Step(2, "trio_step_round", MotifTile.Make(1, 43, 57, 50, 8), MotifTile.Make(1, 141, 57, 50, -8), MotifTile.Make(1, 92, 49, 50)),
            Next(190),
            Next(386),
        };
        return new PopupBuilder()
            .Art(
                TrioArt.Meadow, 340,
                [.. outer, TicketAt(308, 146, 250, -8), new SceneObject("Amount", Box.At(158, 210, 300, 130)) { amount }])
            .Title("trio_tickets_title")
            .Add(steps)
            .Button(go, width: 380)
            .Build(new MiniGamesExplanationPopup { ContinueButton = go, TicketAmount = amount, OuterTickets = outer });

        // Steps count from 0 and start 196 apart, which is the panel's 184 and the gap of 12.
        // Another width or distance also moves the places given to Next and the width of the
        // whole.
        static SceneObject Step(int number, string term, params SceneObject[] things) => new("Step", Box.At(196 * number, 0, 184, 150))
        {
            new Panel { Fill = Colours.SurfaceQuiet, Radius = Radii.MatchCard },
            things,
            new SceneObject("Label", Box.At(13, 102, 158, 36)) { new Text { Key = term, Font = Fonts.Label, ShrinkTo = 0.75f } },
        };

        // Here x is the centre, not the left edge. At 36 wide the disc is broader than the gap of
        // 12, so it reaches 12 over the panel on either side.
        static SceneObject Next(float x) => new("Next", Box.Around(new(x, 64), 36))
        {
            new Ellipse(),
            House.Picture("signs/caret-right-bold", Box.Sized(22, 22)),
        };
    }

    [Template("Prefabs/Popups/MiniGamesOutOfTicketsPopup")]
    public static SceneObject OutOfTickets()
    {
        var (start, video) = (Buttons.Primary("trio_start_match"), Buttons.Video("trio_free_ticket"));
        // The meadow starts 40 above the art and is 340 high, so it ends at 300, level with the
        // art's lower edge.
        return new PopupBuilder().Close()
            .Art(new Panel(), 300,
                House.Picture(TrioArt.Meadow, Box.At(0, -40, 616, 340)),
                House.Picture("own/guide-sad", Box.At(106, 40, 260, 260)),
                TicketAt(414, 152, 180, 0),
                new SceneObject("None", Box.At(452, 70, 58, 58))
                {
                    new Chip { Kind = ChipKind.Owned, Font = Fonts.Button, Border = 4, Label = "0" },
                })
            .Title("trio_no_tickets_title")
            .Body("trio_no_tickets_body")
            .Button(start, "StartMatch", 460)
            .Add(new SceneObject("WatchVideo", Box.Sized(460, 84)) { video }, gap: 36, below: 48)
            .Build(new MiniGamesOutOfTicketsPopup { StartMatchButton = start, WatchVideoButton = video });
    }

    [Template("Prefabs/Popups/MiniGameChallengeComplete")]
    public static SceneObject ChapterDone()
    {
        // The body has no key yet; MiniGameCompletedPopup.Initialize sets it through
        // DescriptionText.
        var (body, collect, confetti) = (new Text(), Buttons.Primary("trio_collect"), Confetti.Falling());
        confetti.Emits = true;
        // An empty holder that already has its rocking clip. MiniGameCompletedPopup.Initialize
        // puts the picture of the first reward in it, so the picture moves with the holder.
        var prize = new SceneObject("Prize", Box.At(198, 120, 220, 220)).Playing(PrizeClips.Rock);
        return TrioArt.Celebration("trio_chapter_done", confetti)
            .Art(TrioArt.Sunshine, 400, prize, House.Picture("own/guide-cheer", Box.At(10, 190, 200, 200)))
            .Body(body, gap: 24)
            .Button(collect, width: 380)
            .Build(new MiniGameCompletedPopup { DescriptionText = body, ContinueButton = collect, Prize = prize });
    }

    /// <summary>
    /// Places a ticket by its centre, so tickets of different sizes can share a middle: x 308 with
    /// size 250 reaches from 183 to 433.
    /// </summary>
    private static SceneObject TicketAt(float x, float y, float size, float angle)
    {
        var ticket = House.Picture(Ticket, Box.Around(new(x, y), size));
        ticket.Box.Angle = angle;
        return ticket;
    }
}
