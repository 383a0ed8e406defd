/*
 * Shows the chest's progress during a match, with its clips and music. Wake hides the chest, and
 * TestShowPvPChest reveals it once the match is of a kind that fills it; until then updating,
 * winning and resetting do nothing. The ring's level comes from CheckPayout on the chest
 * controller, asked not to cash out or reset.
 */
namespace MatchMain;

/// <summary>How full the chest is that matches against others fill.</summary>
public sealed class PvPChestMeter : MatchPiece<PvPChestMeter>
{
    private const int HighestMusic = 2;

    public required SceneObject Chest { get; init; }

    public required ChestGauge Gauge { get; init; }

    public required Picture Icon { get; init; }

    public required ClickArea InfoButton { get; init; }

    public required ClipPlayer Clips { get; init; }

    private static PvPChestController Chests => RewardUtil.PvPChestController;

    /// <summary>Only standard matches against somebody fill it.</summary>
    private static bool IsFilling =>
        UserStateUtil.Data is { PvPChestResetDate.Date: not null, CompletedGameTutorial: true } data
        && CurrentMatch.Report is { IsOfflineMatch: false }
        && GameModel.getInstance().CurrentEventConfig is { EventGameType: EventGameType.Standard }
        && (!GameData.Instance.UseProgressionRoad() || data.ClaimedFirstCardPack);

    protected override void Wake()
    {
        base.Wake();
        InfoButton.Clicked += IndicatorTapped;
        Chest.Active = false;
    }

    public void SetupColors(EventDisplaySettings settings)
    {
        Gauge.Inside = settings.PvpChestBackgroundColor;
        // A white fill colour is replaced by amber, while the disc takes its colour as it is.
        Gauge.Colour = settings.PvpChestFillBarColor == SKColors.White ? Colours.Amber : settings.PvpChestFillBarColor;
    }

    public void TestShowPvPChest()
    {
        // May be called repeatedly: a chest already shown does not spawn again, and a refused call
        // can succeed later when the conditions hold.
        if (!Chest.Active && IsFilling)
        {
            Chest.Active = true;
            Spawn();
        }
    }

    public void UpdatePvPChest()
    {
        // Without a current chest the ring keeps its level and no clip plays.
        if (Chest.Active && Chests.CurrentChest != null)
        {
            Clips.Play(ChestClips.PointsAwarded);
            Gauge.GrowTo(Chests.CheckPayout(cashOutAndReset: false));
        }
    }

    public void WinPvPChest()
    {
        if (Chest.Active)
        {
            Clips.Play(ChestClips.Full);
            // The sound's number is held within 0 to 2, so a chest of level 5 plays
            // "PvPChestMusicLvl2".
            AudioManager.instance?.PlaySound($"PvPChestMusicLvl{Math.Clamp(UserStateUtil.Data.PvPChestLevel, 0, HighestMusic)}");
        }
    }

    public void ResetPvPChest()
    {
        if (Chest.Active)
        {
            // Spawning again reads the level anew, so the picture and ring follow the chest that
            // is current now.
            Spawn();
        }
    }

    public void IndicatorTapped() => PopupManager.Instance?.ShowPvPChestExplanationPopup();

    private void Spawn()
    {
        Icon.Name = ChestLook.PictureOf(UserStateUtil.Data.PvPChestLevel);
        // Full grey marks that there is no current chest.
        Icon.Grey = Chests.CurrentChest == null ? 1 : 0;
        Clips.Play(ChestClips.Spawn);
        // Empties the ring first; otherwise it would glide from the previous chest's level instead
        // of growing from 0.
        Gauge.Jump(0);
        Gauge.GrowTo(Chests.CheckPayout(cashOutAndReset: false));
    }
}
