using BrastelApi;
using MorlenConnector;

namespace Game.Devices;

/// <summary>Makes this device another account's.</summary>
internal static class AccountTakeover
{
    // Lower than any version that the service can hold, so that its documents win.
    private const int Outdated = -100;

    /// <summary>Nothing of the present account is given up before the service has let the other one in.</summary>
    public static Promise<CorePlayerData> To(SessionUser account)
    {
        var root = Brastel.Instance!;
        var user = root.Get<UserMethods>()!;
        var done = new Promise<CorePlayerData>();
        user.TryLogin(account).Then(_ => root.Logout(true, true, true, true, LoginNewUser), done.Reject);
        return done;

        void LoginNewUser()
        {
            ForgetOldUser();

            // Should this login fail after all, the next start makes it.
            user.RequestLogin(account).Catch(error => Log.Warning($"[{nameof(AccountTakeover)}] {error.Message}"));
            done.Resolve(user.CorePlayerData.GetOrCreateNew());
        }
    }

    private static void ForgetOldUser()
    {
        SaveDataManager.Instance.WipeAllData();
        Model.getInstance().currentMatchReport = null;
        UserStateUtil.Data.UserstateVersion = UserStateUtil.PublicData.UserstateVersion = Outdated;
    }
}
