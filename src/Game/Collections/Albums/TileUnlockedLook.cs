/*
 * Builds the two popups that celebrate a new tile back, one for collected cards and one for a
 * daily streak, and the timeline that both play. FromCards and FromStreak each create a controller
 * and what lies on the tray, and Build arranges them on a common stage. Sequence finds the objects
 * by name and calls controller methods by name, so names here and there have to agree.
 */
using KOV.Quintle.Popups;

namespace Game.Collections;

internal static class TileUnlockedLook
{
    /// <summary>
    /// Seconds into the clip when the flash peaks. The prize starts to grow and Cheer is called at
    /// this same moment, so moving it moves them together.
    /// </summary>
    private const float Flash = 1.15f;

    /// <summary>
    /// Lasts 2.3 seconds, as the buttons take 0.3 to fade in; the tutorial clip, with buttons at 3,
    /// lasts 3.3.
    /// </summary>
    private static readonly Clip Regular = Sequence("TileUnlock_Regular", buttonsAt: 2);

    // The guide speaks first.
    private static readonly Clip Tutorial = Sequence("TileUnlock_Tutorial", buttonsAt: 3);

    [Template("Prefabs/Popups/TileUnlockedPopup")]
    public static SceneObject FromCards()
    {
        var cards = TileCardLook.Row(Box.At(24, 48, 702, 160), 120, 164, SKColors.White);
        foreach (var (i, card) in cards.Cards.Index())
        {
            // Sequence looks the cards up as Card0, Card1 and so on; under another name they would
            // not hop.
            card.Object.Name = $"Card{i}";
        }
        var popup = new TileUnlockedPopupController
        {
            TileName = new(),
            Rarity = Rarity(),
            TileItem = Tile(),
            Cards = cards,
            EquipButton = Buttons.Primary("tile_unlocked_equip"),
            ContinueButton = Buttons.Primary("button_continue"),
            Animation = new ClipPlayer(Regular, Tutorial),
            Burst = Confetti.Shower(),
        };
        return Build(popup, cards.Object);
    }

    [Template("Prefabs/Popups/DailyChallengeTileUnlockedPopup")]
    public static SceneObject FromStreak()
    {
        // Cards and ContinueButton stay null here, so Build adds no Continue button, and the equip
        // and close buttons show even during a match.
        var popup = new DailyChallengeTileUnlockedPopupController
        {
            TileName = new(),
            Rarity = Rarity(),
            TileItem = Tile(),
            DaysCount = new Text { Font = Fonts.BigNumber, Colour = SKColors.White, Align = Align.Left },
            EquipButton = Buttons.Primary("tile_unlocked_equip"),
            Animation = new ClipPlayer(Regular, Tutorial),
            Burst = Confetti.Shower(),
        };
        // The streak lies on the tray where the other popup has its cards. The clips are the same,
        // so the four chimes sound here too.
        return Build(popup, new SceneObject("Streak", Box.At(24, 30, 702, 234))
        {
            House.Picture("objects/sun-with-face", Box.At(152, 32, 170, 170)).Playing(PrizeClips.Sway),
            new SceneObject("Days", Box.At(352, 24, 340, 130)) { popup.DaysCount },
            new SceneObject("Words", Box.At(352, 134, 340, 46))
            {
                new Text { Key = "tile_unlocked_days", Font = Fonts.Heading, Colour = SKColors.White, Align = Align.Left },
            },
        });
    }

    private static RarityMark Rarity() => new(32, onPill: true) { Font = Fonts.Subheading };

    private static RewardTileItem Tile() => TileLook.Spinnable(Box.Sized(320, 320, 0, 10), 6);

    private static SceneObject Build(TileUnlockedPopupController popup, SceneObject onTray)
    {
        // The close button has to be handed to the popup as well as placed on the stage, because
        // PopupActivated uses it without a null check.
        var (headline, close) = (House.Headline("tile_unlocked"), Buttons.Sign("x-bold"));
        headline.Font = Fonts.Headline with { Size = 100 };
        (popup.TileName.Font, popup.CloseButton) = (Fonts.Title, close);
        (popup.Burst.Direction, popup.Burst.Speed, popup.Burst.Drag) = (new(0, 360), new(500, 1100), 0.85f);
        // The sway plays on the tile's own object and the entrance on this one around it, so
        // neither overwrites the other's angle.
        var prize = new SceneObject("Prize", Box.Around(new(375, 445), 390)) { popup.TileItem.Object.Playing(PrizeClips.Sway) };
        var buttons = new SceneObject("Buttons")
        {
            new SceneObject("Close", Box.Around(new(690, 54), 64)) { close },
            ChestStage.Button(popup.EquipButton, "UseTiles"),
        };
        if (popup.ContinueButton != null)
        {
            buttons.Add(ChestStage.Button(popup.ContinueButton, "Continue"));
        }
        popup.EquipButton.Box.Width = 470;
        popup.EquipButton.Object.Tag = TutorialTerms.TAG_AREA_TILE_UNLOCK_EQUIP_BUTTON;
        prize.Tag = TutorialTerms.TAG_AREA_UNLOCKED_TILE_MESH;
        // Halo, Prize, Headline, Name, Buttons and Flash are the names that the tracks of Sequence
        // use, so a rename has to be made in both places. The flash panel takes no hits, as it
        // stays over the popup after it has faded and would otherwise be in the way of the
        // buttons.
        var made = PopupBuilder.Bare(
            popup,
            ChestStage.Ground(),
            new SceneObject("Halo", Box.Around(new(375, 445), 500))
            {
                Blossom.Cloud((250, 250, 250), 100),
                TileLook.Stars((52, 72, 60), (460, 92, 46), (36, 392, 34), (464, 412, 54)),
            },
            Confetti.Make(),
            new SceneObject("Burst", Box.Around(new(375, 435), 120)) { popup.Burst },
            prize,
            new SceneObject("Headline", Box.At(55, 74, 640, 150)) { headline },
            new SceneObject("Name", Box.At(40, 672, 670, 136))
            {
                new SceneObject("Words", Box.At(0, 0, 670, 78)) { popup.TileName },
                new SceneObject("Rarity", Box.At(0, 82, 670, 54)) { popup.Rarity },
            },
            ChestStage.Mat(onTray),
            buttons,
            new SceneObject("Flash") { new Panel { TakesHits = false } });
        made.Add(popup.Animation);
        // Puts everything in its starting pose, so that the finished popup isn't seen before
        // FirstShown plays a clip. Regular serves for both, as the two differ only in when the
        // buttons come.
        popup.Animation.Sample(Regular, 0);
        return made;
    }

    private static Clip Sequence(string name, float buttonsAt)
    {
        // Times are seconds from the start. The prize grows from 1.15 to 1.75, then headline and
        // name follow, overlapping. The buttons are inactive until buttonsAt and so can't be
        // pressed while the prize arrives. ReadyForHints comes at 1.98 in both clips: just before
        // the buttons in the regular one, about a second before them in the tutorial.
        var clip = new Clip(name, buttonsAt + 0.3f)
        {
            ClipTrack.Opacity("Ground", (0, 0), (Motion.Dim, 1)),
            ClipTrack.ShiftY("Mat", (0, -ChestStage.MatHeight), (0.35f, 0, Ease.OutQuart)),
            ClipTrack.Scale("Halo", (0.2f, 0), (Flash, 0.5f), (Flash + 0.45f, 1, Ease.OutBack)),
            ClipTrack.Opacity("Flash", (Flash - 0.08f, 0), (Flash, 0.85f), (Flash + 0.4f, 0, Ease.OutQuad)),
            ClipTrack.Scale("Prize", (Flash, 0), (Flash + 0.6f, 1, Ease.OutBack)),
            ClipTrack.Angle("Prize", (Flash, 300), (Flash + 0.6f, 0, Ease.OutBack)),
            ClipTrack.Scale("Headline", (1.6f, 0), (1.95f, 1, Ease.OutBack)),
            ClipTrack.Scale("Name", (1.8f, 0), (2.15f, 1, Ease.OutBack)),
            ClipTrack.Active("Buttons", (buttonsAt - 0.01f, 0), (buttonsAt, 1)),
            ClipTrack.Opacity("Buttons", (buttonsAt, 0), (buttonsAt + 0.3f, 1)),
            { Flash, nameof(TileUnlockedPopupController.Cheer) },
            { 1.98f, nameof(TileUnlockedPopupController.ReadyForHints) },
        };
        // Expects four cards, numbered from 0.
        for (var card = 0; card < 4; card++)
        {
            // The cards start at 0.35, 0.52, 0.69 and 0.86, the first just as the mat has come to
            // rest. The last is back in place at 1.18, right after the flash peaks.
            var at = 0.35f + card * 0.17f;
            clip.Add(ClipTrack.ShiftY($"Mat/Cards/Card{card}/Card", (at, 0), (at + 0.15f, 56, Ease.OutQuad), (at + 0.32f, 0, Ease.InSine)));
            // Chime takes its note as text and parses it; the four cards give 0, 2, 4 and 6.
            clip.Add(at, nameof(TileUnlockedPopupController.Chime), $"{card * 2}");
        }
        return clip;
    }
}
