using BrastelApi;
using MorlenConnector;

namespace Game.Devices;

/// <summary>Makes this device another account's.</summary>
internal static class AccountTakeover
{
    // Lower than any version that the service can hold, so that its documents win.
    private const int Outdated = -100;

    /// <summary>There is no way back: it ends with the request to start the game again.</summary>
    public static void To(SessionUser account)
    {
        var root = Brastel.Instance!;
        SpinnerCanvasScript.Instance?.ShowSpinner();
        root.Logout(true, true, true, true, LoginNewUser);

        void LoginNewUser()
        {
            ForgetOldUser();

            // Should this login fail after all, the next start makes it.
            root.Get<UserMethods>()!.RequestLogin(account).Catch(error => Log.Warning($"[{nameof(AccountTakeover)}] {error.Message}"));
            SpinnerCanvasScript.Instance?.HideSpinner();
            PopupManager.Instance?.ShowQuitRestartPopup();
        }
    }

    private static void ForgetOldUser()
    {
        SaveDataManager.Instance.WipeAllData();
        GameModel.getInstance().InPlay = new();
        UserStateUtil.Data.UserstateVersion = UserStateUtil.PublicData.UserstateVersion = Outdated;
    }
}
