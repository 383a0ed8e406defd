/*
 * Decides whether the player may use the testers' panel, and keeps the answer in the current
 * World. SetSuperUserStatus works it out from the environment and the list in the settings, and
 * IS_SUPER_USER only reads the stored result. A change of settings or username therefore has no
 * effect until SetSuperUserStatus runs again.
 */
using BrastelApi;

/// <summary>Whether this player is a tester. The service says so, with each delivery of its settings.</summary>
public static class SuperUser
{
    public static bool IS_SUPER_USER => World.Current.Get<Status>().IsSuperUser;

    public static bool IsSuperUser() => IS_SUPER_USER;

    public static void SetSuperUserStatus() => World.Current.Get<Status>().IsSuperUser =
        BrastelConfig.Instance.GetEnvironment() == BrastelConfig.Environment.Staging || IsListed();

    /// <summary>
    /// Missing services or settings give an empty list. Names are put in lower case here and in
    /// GetMyUsername, so a listed "Tester1" matches a player called "TESTER1".
    /// </summary>
    public static List<string> GetSuperUserNames() =>
    [
        .. (Brastel.Instance?.Get<CommonMethods>()?.SettingsData.GetClientProperty<List<string?>>("SuperUserList") ?? [])
            .Where(name => !string.IsNullOrEmpty(name))
            .Select(name => name!.ToLowerInvariant()),
    ];

    public static string GetMyUsername() => Brastel.Instance?.Get<UserMethods>()?.CorePlayerData is { } player && player.HasUsername()
        ? player.GetUsername()?.ToLowerInvariant() ?? ""
        : "";

    private static bool IsListed()
    {
        var (names, mine) = (GetSuperUserNames(), GetMyUsername());
        var isListed = names.Contains(mine);
        Log.Info($"IsConsoleAllowed() myUsername: {mine} superUserList.Count: {names.Count} allowed?: {isListed}");
        return isListed;
    }

    private sealed class Status
    {
        public bool IsSuperUser { get; set; }
    }
}
