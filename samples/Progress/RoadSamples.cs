/*
 * Shows the progression road at several levels, the level-up popup, and the home screen at levels
 * with different backdrops. The road samples share Open, which writes experience that fits the
 * level into the user state and then taps the level bar. The home samples change nothing
 * themselves: the level in their attribute decides what appears, and they merely wait a second.
 */
using static Global.EventCurrencies;

namespace Game.Progress;

internal static class RoadSamples
{
    [Sample("LevelUp", Scene = SceneNames.Home, Level = 13, Ready = 2.5f)]
    public static void LevelUp() => PopupManager.Instance!.ShowLevelUpPopup(13, [new(CraftingDust, 200), new(Gem, 10), new(CardPackRare, 1)]);

    [Sample("Road", Scene = SceneNames.Home, Level = 9, Ready = 2)]
    public static void Road(Player robin) => Open(robin, 9);

    [Sample("RoadStart", Scene = SceneNames.Home, Level = 2, Ready = 2)]
    public static void Start(Player robin) => Open(robin, 2);

    [Sample("RoadLake", Scene = SceneNames.Home, Level = 28, Ready = 2)]
    public static void Lake(Player robin) => Open(robin, 28);

    /// <summary>
    /// Asks the game data for the highest level, so the road ends in the right place even if that
    /// differs from the 80 in the attribute.
    /// </summary>
    [Sample("RoadEnd", Scene = SceneNames.Home, Level = 80, Ready = 2)]
    public static void End(Player robin) => Open(robin, GameData.Instance.GetMaxLevel());

    [Sample("RoadMoon", Scene = SceneNames.Home, Level = 65, Ready = 2)]
    public static void Moon(Player robin) => Open(robin, 65);

    [Sample("RoadTourToast", Scene = SceneNames.Home, Level = 5)]
    public static void Tour() => HomeScreen.getInstance()!.ActivateProgressionMigration();

    [Sample("HomeInTheWoods", Scene = SceneNames.Home, Level = 12)]
    public static void Woods(Player robin) => robin.Wait(1);

    [Sample("HomeAmongTheStars", Scene = SceneNames.Home, Level = 55)]
    public static void Stars(Player robin) => robin.Wait(1);

    [Sample("HomeOnTheMoon", Scene = SceneNames.Home, Level = 68)]
    public static void OnTheMoon(Player robin) => robin.Wait(1);

    [Sample("HomeCloseToTheSun", Scene = SceneNames.Home, Level = 80)]
    public static void CloseToTheSun(Player robin) => robin.Wait(1);

    private static void Open(Player robin, int level)
    {
        var data = UserStateUtil.Data;
        // Takes the level off the cashed-out list, so that its reward is not counted as collected.
        data.CashedOutLevels.Remove(level);
        // Sixty points past the level's requirement: if it needs 1000, the total becomes 1060.
        // GetLevel must know the level, or this line throws.
        data.TotalExp = GameData.Instance.ProgressionRoadTable.GetLevel(level)!.TotalExpRequired + 60;
        robin.Tap("LevelBar");
    }
}
