/*
 * Builds the popup in which a tile back rises from a chest, with the clip that brings in prize,
 * name and button. The chest opens by its own clip, and Reveal is timed from
 * OpeningChest.OpensAfter, so the two only fit when they start together.
 */
namespace Game.Rewards;

internal static class UnlockableChestLook
{
    /// <summary>
    /// The steps overlap: the prize rises from 0.5 to 1.1, the name grows from 0.9 and the button
    /// from 1.15.
    /// </summary>
    private static readonly Clip Reveal = new("TileFromChest", 1.5f)
    {
        ClipTrack.Scale("Prize", (OpeningChest.OpensAfter, 0), (1.1f, 1, Ease.OutBack)),
        ClipTrack.ShiftY("Prize", (OpeningChest.OpensAfter, -160), (1.1f, 0, Ease.OutQuart)),
        ClipTrack.Scale("Name", (0.9f, 0), (1.25f, 1, Ease.OutBack)),
        ClipTrack.Scale("Collect", (1.15f, 0), (1.5f, 1, Ease.OutBack)),
    };

    [Template("Prefabs/Popups/UnlockableChest")]
    public static SceneObject Make()
    {
        var popup = new Default.UnlockableChestPopup
        {
            Title = House.Headline(),
            NameText = new Text { Font = Fonts.Title, ShrinkTo = 0.6f },
            Tile = new LetterTile { Letter = "A", Points = 1, TakesHits = false },
            Chest = OpeningChest.Make(),
            Animation = new ClipPlayer(Reveal),
            ClaimButton = Buttons.Primary("chest_collect"),
        };
        // Lowers the chest: its body, from 362 to 794, now spans 492 to 924, between the prize and
        // the name at 970.
        popup.Chest.Box.Y = -130;
        var made = PopupBuilder.Bare(
            popup,
            ChestStage.Ground(),
            popup.Chest.Object,
            new SceneObject("Title", Box.At(55, 36, 640, 150)) { popup.Title },
            new SceneObject("Prize", Box.At(245, 310, 260, 260)) { new SceneObject("Tile") { popup.Tile }.Playing(PrizeClips.Sway) },
            new SceneObject("Name", Box.At(135, 970, 480, 96)) { new Panel { Radius = Radii.Pill }, popup.NameText },
            ChestStage.Button(popup.ClaimButton, "Collect"));
        made.Add(popup.Animation);
        // Keeps prize, name and button at scale 0 until the clip is played.
        popup.Animation.Sample(Reveal, 0);
        return made;
    }
}
