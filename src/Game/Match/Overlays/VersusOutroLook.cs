/*
 * Assembles the end screen as one tree of scene objects. Make takes the shared parts from
 * OutroLook and PlayerResultLook and builds the rest with the helpers below it. The same instances
 * go into the tree, where they are drawn, and into NewOutroScreenMultiplayer, which gets them as
 * properties. The animated parts also bring clip players, which Make lists in Steps.
 */
namespace Game.Match.Overlays;

/// <summary>The results of a match between two players.</summary>
internal static class VersusOutroLook
{
    [Template(OverlayNames.Folder + OverlayNames.MultiplayerOutro)]
    public static SceneObject Make()
    {
        // Most helpers give a part in pieces: the object for the tree, the component for the
        // screen's properties and the clip player for Steps. A new animated part has to be wired
        // in all of these places, or it is missing from the tree, unknown to the screen or left
        // out of the steps.
        var (groundPlace, ground, groundClips) = OutroLook.Ground(raysY: 360);
        var (headline, title, headlineClips) = OutroLook.Headline();
        var (player, playerSteps) = PlayerResultLook.Make("Player", Align.Left);
        var (opponent, opponentSteps) = PlayerResultLook.Make("Opponent", Align.Right);
        var (bestWordPlace, bestWord, bestWordClips) = BestWord();
        var (rewardsPlace, rewards, rewardsClips) = OutroLook.Rewards();
        var (reason, reasonClips) = OutroLook.NoRewards();
        var (newGame, home, board) = (
            OutroLook.Large("random_match", "signs/arrows-clockwise-bold"),
            OutroLook.Small("match_home", "signs/house-fill"),
            OutroLook.Board());
        var (buttons, buttonsClips) = OutroLook.Buttons(("OutroNewGame", newGame), ("OutroHome", home), ("OutroBoard", board));
        // This has to follow the call to OutroLook.Buttons, which makes the row that the round
        // buttons join. The row is found by its name, so renaming "Row" there breaks this line.
        var (opponentButtons, rivalry) = (RoundButtons(buttons.Find("Row")!), Rivalry());
        // The two areas mirror each other about x = 375: the left one ends at 108 + 224 = 332,
        // which is 43 before the middle, and the right one starts at 418, 43 after it. Move both
        // together to keep the balance.
        var (playerStats, opponentStats) = (new ButtonArea(), new ButtonArea());
        var (note, noteClips) = (new Text { Font = Fonts.Label }, new ClipPlayer(OutroClips.Panel));
        return new SceneObject("Outro")
        {
            groundPlace,
            headline,
            player.Object,
            opponent.Object,

            // How the match ended. Beside it, on either side, the winner wears the crown.
            new SceneObject("Note", Box.At(216, 163, 318, 36)) { note, noteClips },
            new SceneObject("PlayerStats", Box.At(108, 240, 224, 250)) { playerStats },
            new SceneObject("OpponentStats", Box.At(418, 240, 224, 250)) { opponentStats },
            rivalry.Object,
            bestWordPlace,
            rewardsPlace,
            reason.Object,
            buttons,
            opponentButtons,
            new NewOutroScreenMultiplayer
            {
                Title = title,
                Ground = ground,
                Note = note,
                Player = player,
                Opponent = opponent,
                BestWord = bestWord,
                RewardStrip = rewards,
                NoRewards = reason,
                NewGameButton = newGame,
                OpponentButtons = opponentButtons,
                RivalryPill = rivalry,
                PlayerStatsButton = playerStats,
                OpponentStatsButton = opponentStats,
                HomeButton = home,
                ReviewGameButton = board,
                Steps =
                [
                    new(groundClips, OutroClips.Ground),
                    new(headlineClips, OutroClips.Headline, 0.45f),
                    .. playerSteps,
                    .. opponentSteps,
                    new(bestWordClips, OutroClips.Word, 1.05f),
                    new(rewardsClips, OutroClips.Rewards, 1.3f),
                    new(reasonClips, OutroClips.Panel, 1.3f),
                    new(buttonsClips, OutroClips.Buttons, 1.9f),
                    new(noteClips, OutroClips.Panel, 2.1f),
                ],
            },
        };
    }

    /// <summary>
    /// Adds the chat and friend buttons to the given row and returns only the component that holds
    /// them. The caller still has to put that component into the tree, as Make does.
    /// </summary>
    private static OpponentButtons RoundButtons(SceneObject row)
    {
        var buttons = new OpponentButtons
        {
            ChatButton = Round("chat-circle-dots-fill"),
            Unread = new Badge { TakesHits = false },
            AddFavouriteButton = Round("user-plus-fill"),
        };
        buttons.AddFavouriteButton.Sound = "";
        // The badge reaches past the 84 wide button, to 56 + 32 = 88 on the right and 8 above the
        // top. It takes no hits, so a tap on the overlap is left to the chat button.
        row.Add(new SceneObject("OutroChat", Box.Sized(84, 84))
        {
            buttons.ChatButton,
            new SceneObject("Unread", Box.At(56, -8, 32, 32)) { buttons.Unread },
        });
        row.Add(new SceneObject("OutroAddFriend", Box.Sized(84, 84)) { buttons.AddFavouriteButton });
        return buttons;

        static Button Round(string sign) => new() { Kind = ButtonKind.OnBlue, Icon = "signs/" + sign };
    }

    private static RivalryPill Rivalry()
    {
        var pill = new RivalryPill { Wins = new Text { Font = Fonts.Heading, ShrinkTo = 0.6f }, Clips = new ClipPlayer(OutroClips.Pop) };
        // The new object needs no variable: the pill is added to it as a component, so the caller
        // reaches it through the pill's Object.
        _ = new SceneObject("Rivalry", Box.At(319, 478, 112, 82))
        {
            new Panel { Radius = Radii.MatchCard, TakesHits = false },
            new SceneObject("Wins", Box.At(6, 6, 100, 40)) { pill.Wins },
            House.Label("intro_wins", Box.At(6, 42, 100, 30), Fonts.Label),
            pill.Clips,
            pill,
        };
        return pill;
    }

    /// <summary>
    /// The object goes into the tree, the panel to the screen and the clip player into Steps.
    /// </summary>
    private static (SceneObject Object, BestWordPanel Panel, ClipPlayer Clips) BestWord()
    {
        var points = new Text { Font = Fonts.Heading, Align = Align.Right };
        var owner = new Portrait { TakesHits = false };
        var title = new SceneObject("Title", Box.At(26, 14, 300, 44))
        {
            new Text { Key = "outro_best_word", Font = Fonts.Heading, Align = Align.Left },
        };
        // Made into an array at once, because the panel and the tree must share the same seven
        // tiles; a lazy query would create new ones each time it is read. They stand 93 apart, 84
        // wide with a gap of 9: the first starts at 30, the last at 30 + 93 * 6 = 588 and ends at
        // 672, leaving 30 free in the 702 wide box.
        LetterTile[] tiles = [.. Enumerable.Range(0, 7).Select(_ => new LetterTile { TakesHits = false })];
        var panel = new BestWordPanel { Title = title, Points = points, Owner = owner, Tiles = tiles };
        var clips = new ClipPlayer(OutroClips.Word);
        var made = new SceneObject("BestWord", Box.At(24, 598, 702, 188))
        {
            new Panel { Radius = Radii.Panel },
            new SceneObject("Owner", Box.At(26, 16, 44, 44)) { owner },
            title,
            new SceneObject("Points", Box.At(376, 14, 300, 44)) { points },
            tiles.Select((tile, i) => new SceneObject("Tile", Box.At(30 + 93 * i, 72, 84, 84)) { tile }),
            panel,
            clips,
        };
        return (made, panel, clips);
    }
}
