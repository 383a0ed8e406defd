/*
 * Opens the settings page and the pages reached from it: blocked players and device linking. The
 * samples prepare user state, game data or other players first and then show a page through Pages,
 * so the page is built from the prepared values. TypeCode and Register go on to type into the
 * page.
 */
using BrastelApi;

namespace Game.SettingsPage;

internal static class SettingsSamples
{
    private static SlidesScript Pages => SlidesScript.getInstance();

    [Sample("Settings", Scene = SceneNames.Home, Level = 12)]
    public static void Settings()
    {
        // 148.5 hours are 6 days and 4.5 hours of remaining time.
        UserStateUtil.Data.AdFreeEndTime = ServerTimeUtil.GetServerTime().AddHours(148.5);
        Pages.ShowSettings();
    }

    [Sample("SettingsChatLocked", Scene = SceneNames.Home, Level = 2)]
    public static void ChatLocked()
    {
        // The shipped road opens the chat with its first level.
        var (road, key) = (GameData.Instance.ProgressionRoadTable, ChatController.GetUnlockKey());
        // Moves the key from level 1 to level 5, so that Robin at level 2 has not reached it. This
        // edits the loaded road table itself, and must happen before the page opens.
        road.GetLevel(1)!.UnlockableFeatures.Remove(key);
        road.GetLevel(5)!.UnlockableFeatures.Add(key);
        UserStateUtil.PublicData.ChatPermissionLevel = 0;
        Pages.ShowSettings();
    }

    [Sample("BlockedNobody", Scene = SceneNames.Home)]
    public static void Nobody() => Pages.ShowUnblockPlayers();

    [Sample("BlockedPlayers", Scene = SceneNames.Home)]
    public static void Blocked(Player robin)
    {
        foreach (var name in new[] { "Max", "Noor" })
        {
            robin.Table.Join(name);
            // Join makes the newcomer's game the current one, so this reads their id. Robin must
            // enter again before the request, or the newcomer would be the one who blocks.
            var id = GameShell.getInstance().PlayerData.GetUserId();
            robin.Enter();
            Brastel.Instance!.Get<UserMethods>()!.BlockUserRequest(id);
        }

        // Gives the block requests time to reach the service before the list is shown.
        robin.Wait(0.5f);
        robin.Enter();
        Pages.ShowUnblockPlayers();
        robin.Tap("Unblock");
    }

    [Sample("LinkMenu", Scene = SceneNames.Home)]
    public static void LinkMenu() => Pages.ShowLinkDeviceMain();

    [Sample("LinkTypeCode", Scene = SceneNames.Home)]
    public static void TypeCode(Player robin)
    {
        Pages.ShowLinkDeviceCodeInput();
        // The input page needs a moment before it takes typing.
        robin.Wait(1);
        robin.Type("km4 7q");
    }

    [Sample("LinkRegisterEmail", Scene = SceneNames.Home)]
    public static void Register(Player robin)
    {
        Pages.ShowLinkDeviceRegisterEmail();
        robin.Wait(1);
        robin.Type("robin@example.org");
    }

    [Sample("LinkRecoverByEmail", Scene = SceneNames.Home)]
    public static void Recover() => Pages.ShowLinkDeviceRecoverFromEmail();
}
