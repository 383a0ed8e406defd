/*
 * Finds the level that opens these matches in two steps, a key from the client properties and that
 * key's level in the game data, and compares the player's level with it. Nothing is kept here, so
 * each call asks again. IsUnlocked doesn't consult IsNewcomer: a caller that needs both answers
 * must ask for both.
 */
namespace Global;

/// <summary>When matches against chosen people open.</summary>
public sealed partial class MatchController
{
    public static string GetUnlockKey() => ClientProperties.Get("ClassicPvPSettings", new ClassicPvPSettings()).ClassicPvPUnlockKey;

    public static int GetUnlockLevel() => GameData.Instance.UnlockLevelOf(GetUnlockKey());

    public static bool IsUnlocked() => UserStateUtil.Data.CurrentLevel >= GetUnlockLevel();

    /// <summary>The first matches are against whom the game picks, whatever the level.</summary>
    public static bool IsNewcomer() =>
        UserStateUtil.Data.TotalInstantGamesPlayed < GameModel.getInstance().OnboardingSettings.InstantFirstGamesScoreTargets.Length;

    public static FeaturePanelPair GetFeatureUnlockInfo() => new()
    {
        UnlockPopupTitleKey = "feature_level_unlocked_title_classic_pvp",
        UnlockPopupDescKey = "feature_level_unlocked_desc_classic_pvp",
        UnlockPopupImageName = "popupUnlock_classic",
        RewardRoadTitleKey = "feature_level_unlocked_title_classic_pvp",
        RewardRoadIconName = "icon_unlock_classic",
    };
}
