/*
 * Builds the objects of the currency chest popup and the two clips that move them. The clips reach
 * their objects by name, so "Ground", "Title", "Chest" and "Below" have to match the names given
 * here, in ChestStage.Ground and in OpeningChest.Make. The popup in turn starts the clips by their
 * own names.
 */
namespace Game.Rewards;

internal static class CurrencyChestLook
{
    private static readonly Clip Appear = new("RewardBoxPopup_Appear", 0.4f)
    {
        ClipTrack.Opacity("Ground", (0, 0), (Motion.Dim, 1)),
        ClipTrack.Scale("Title", (0.05f, 0), (0.4f, 1, Ease.OutBack)),
        ClipTrack.Scale("Chest", (0, 0.5f), (0.4f, 1, Ease.OutBack)),
        ClipTrack.ShiftY("Below", (0, -ChestStage.MatHeight)),
    };

    /// <summary>
    /// Ground, title and chest are held at their full values, so the look does not depend on how
    /// far the first clip got. The mat starts to slide at 0.5, the moment the lid flies open.
    /// </summary>
    private static readonly Clip Open = new("RewardBoxPopup_ControlOpen", 0.9f)
    {
        ClipTrack.Opacity("Ground", (0, 1)),
        ClipTrack.Scale("Title", (0, 1)),
        ClipTrack.Scale("Chest", (0, 1)),
        ClipTrack.ShiftY("Below", (0.5f, -ChestStage.MatHeight), (0.9f, 0, Ease.OutQuart)),
    };

    [Template("Prefabs/Popups/CurrencyChestPopup")]
    public static SceneObject Make()
    {
        var popup = new Default.CurrencyChestPopup
        {
            Title = House.Headline(font: Fonts.BigNumber),
            Subtitle = new Chip { Kind = ChipKind.White, Font = Fonts.Subheading },
            Ground = ChestStage.Ground(),
            Chest = OpeningChest.Make(),
            Tray = new PrizeTray(),
            PopupAnimation = new ClipPlayer(Appear, Open),
            OpenButton = Buttons.Primary("chest_open"),
            ClaimButton = Buttons.Primary("chest_collect"),
        };
        // The prizes stay outside "Below": their places are reckoned on the whole canvas, and the
        // mat's slide must not carry them along.
        var made = PopupBuilder.Bare(
            popup,
            popup.Ground,
            popup.Chest.Object,
            new SceneObject("Title", Box.At(55, 36, 640, 150)) { popup.Title },
            popup.Subtitle.Fitted("Subtitle", Box.Around(new(375, 216), 400, 52)),
            ChestStage.Button(popup.OpenButton, "Open"),
            new SceneObject("Below") { ChestStage.Mat(), ChestStage.Button(popup.ClaimButton, "Collect") },
            new SceneObject("Prizes") { popup.Tray });
        made.Add(popup.PopupAnimation);
        return made;
    }
}
