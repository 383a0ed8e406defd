/*
 * Builds the scene objects of the level's popups and ties their buttons and texts to the popup
 * components. Make collects them by kind, gives each a layer, hides it, and hands the components
 * to one RuruVezePopupController, which opens them by the same kinds. The shop kinds have no look
 * of their own, only a component.
 */
using BoardEngine;

namespace RuruVeze;

/// <summary>The popups of a level, all hidden.</summary>
internal static class TrioPopupsLook
{
    public static SceneObject Make()
    {
        var popups = new Dictionary<RuruVezePopupType, SceneObject>
        {
            [RuruVezePopupType.Options] = Options(),
            [RuruVezePopupType.Confirmation] = Confirmation(),
            [RuruVezePopupType.GameOver] = GameOver(),
            [RuruVezePopupType.LevelFinished] = LevelFinished(),
            [RuruVezePopupType.MiniShopLevelRetry] = new("MiniShopLevelRetry") { new MiniShopLevelRetryPopup() },
            [RuruVezePopupType.MiniShopBoosters] = new("MiniShopBoosters") { new MiniShopPause() },
            [RuruVezePopupType.MiniShopGemButton] = new("MiniShopGemButton") { new MiniShopPause() },
        };
        foreach (var popup in popups.Values)
        {
            // RuruVezePopup needs this layer on each popup, the shop ones included: Hide switches
            // its input off, and Show switches it on once the paper has appeared.
            popup.Add(new Layer { Level = Constants.PopupLayerId, TakesInput = false });
            popup.Active = false;
        }

        // The components are looked up on each popup's root object, so a new popup must carry its
        // RuruVezePopup there.
        return new SceneObject("LevelPopups")
        {
            popups.Values,
            new RuruVezePopupController { Popups = popups.ToDictionary(popup => popup.Key, popup => popup.Value.Get<RuruVezePopup>()!) },
        };
    }

    private static SceneObject Options()
    {
        var (keep, resign) = (Buttons.Primary("match_keep_playing"), Buttons.Quiet("match_give_up"));
        // Built for everyone; OptionsPopup.Init hides it from players who aren't super users.
        var force = Buttons.Quiet("trio_all_clear");
        return new PopupBuilder().Close()
            .Art(TrioArt.Meadow, 340, TrioArt.Welcome())
            .Button(keep, "KeepPlaying", 420)
            .SmallButton(resign, "Resign")
            .SmallButton(force, "ForceComplete")
            .Build(new OptionsPopup { KeepPlayingButton = keep, ResignButton = resign, ForceCompleteButton = force });
    }

    private static SceneObject Confirmation()
    {
        var leave = Buttons.Quiet("trio_leave");
        return new PopupBuilder().Close()
            .Art("own/message-sad", 260)
            .Title("trio_leave_title")
            .Body("trio_leave_body")
            .Button(leave, "Leave")
            .Build(new ConfirmationPopup { OkButton = leave });
    }

    /// <summary>
    /// Has no Close(), unlike the menu and the confirmation, so the player goes on by one of the
    /// two buttons.
    /// </summary>
    private static SceneObject GameOver()
    {
        var (playOn, giveUp) = (new Button { Kind = ButtonKind.Price }, Buttons.Quiet("match_give_up"));
        var offer = new Text { Key = "trio_full_body" };
        // GameOverPopup.Show gives these the motifs of the first tiles in the rack, in this order.
        // If the rack holds fewer, the rest keep what they have.
        SceneObject[] tiles = [MotifTile.Make(1, 302, 164, 90, 9), MotifTile.Make(5, 401, 136, 90), MotifTile.Make(9, 500, 164, 90, -9)];
        // Starts empty. The same object goes to the popup, which writes the price into it, and
        // into the button's face below.
        var cost = new Text { Font = Fonts.ButtonLarge, Colour = SKColors.White };
        var made = new PopupBuilder(up: 84)
            .Art(
                TrioArt.Meadow,
                340,
                [House.Picture("own/guide-sad", Box.At(10, 72, 262, 262)), .. tiles, Up(304, 255), Up(401, 229), Up(498, 255)])
            .Title("trio_full_title")
            .Body(offer)
            .Button(playOn, "PlayOn", 460)
            .SmallButton(giveUp, "GiveUp", 240)
            .Build(new GameOverPopup
            {
                PlayOnButton = playOn,
                GiveUpButton = giveUp,
                RetryCostText = cost,
                Offer = offer,
                FirstTiles = [.. tiles.Select(tile => tile.Get<MotifTile>()!)],
            });
        // The button was made without a text, so its face is put together here: label, gap, gem
        // and price in a row.
        playOn.Object.Add(new SceneObject("Words", Box.Inset(16, 0, 16, 3))
        {
            new Row { Along = Place.Middle, Spacing = 6 },
            new SceneObject("Label")
            {
                new Text { Key = "trio_play_on", Font = Fonts.ButtonLarge, Colour = SKColors.White, ShrinkTo = 0.6f },
            },
            new SceneObject("Gap", Box.Sized(8, 0)),
            House.Picture("own/gem", Box.Sized(50, 50)),
            new SceneObject("Cost") { cost },
        });
        return made;

        // The carets are placed by hand to match the tiles: their y values of 255, 229 and 255 lie
        // 91, 93 and 91 from the tiles' 164, 136 and 164. Moving a tile means moving its caret
        // too.
        static SceneObject Up(float x, float y) => new SceneObject("Up", Box.Around(new(x, y), 46))
        {
            new Picture { Name = "signs/caret-up-bold", Tint = SKColor.Parse("#2E9455") },
        }.Playing(PrizeClips.Hop);
    }

    /// <summary>
    /// Needs no button, because the controller leaves 2.5 s after showing it.
    /// </summary>
    private static SceneObject LevelFinished()
    {
        // One object in two roles: it is placed in the scene behind the popup, and
        // LevelFinishedPopup.Show sets off its burst.
        var shower = Confetti.Shower();
        shower.Life = 2.4f;
        shower.Gravity = 160;
        shower.Speed = new Span(100, 600);
        return TrioArt.Celebration("trio_all_clear", shower)
            .Art(TrioArt.Sunshine, 400,
                MotifTile.Make(2, 133, 115, 88, 10),
                MotifTile.Make(1, 91, 250, 88, 17),
                MotifTile.Make(5, 486, 115, 88, -10),
                MotifTile.Make(6, 528, 250, 88, -17),
                House.Picture("own/guide-cheer", Box.At(136, 56, 344, 344)).Playing(PrizeClips.Hop))
            .Title("trio_well_done")
            .Build(new LevelFinishedPopup { Shower = shower });
    }
}
