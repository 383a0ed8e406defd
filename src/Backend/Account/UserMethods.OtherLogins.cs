using Base;
using MorlenConnector;

namespace BrastelApi;

/// <summary>How the service finds the account of a machine that remembers none.</summary>
public enum IdentificationMethod
{
    /// <summary>By the device alone.</summary>
    Legacy = 0,

    /// <summary>By all that the machine knows about its player.</summary>
    Multi = 1,
}

/// <summary>Logins that a game may choose instead of the usual one.</summary>
public sealed partial class UserMethods
{
    public IdentificationMethod IdentificationMethod { get; init; } = IdentificationMethod.Multi;

    public void IdentifyUser()
    {
        if (IdentificationMethod == IdentificationMethod.Legacy)
        {
            RequestDeviceLogin();
        }
        else
        {
            RequestIdentifyUser();
        }
    }

    public void RequestDeviceLogin()
    {
        Utils.Log(Tag, "Attempting to login using device credentials");
        Utils.GetAdvertisingId().Then(id => Requests.DeviceLogin(Utils.GetDeviceId(), id)).Then(
            account =>
            {
                UpdateLocalPlayerData(account);
                Utils.Log(Tag, "Saving device player");
                RequestLogin(account);
            },
            error => RequireRegistration("Device login error: " + error.Message));
    }

    /// <summary>The service must be able to check the token, else it refuses.</summary>
    public Promise<CorePlayerData> RequestLoginFacebook(string fbUserId, string tokenForBusiness, string fbName)
    {
        var user = new SessionUser
        {
            deviceId = Utils.GetDeviceId(),
            facebookId = fbUserId,
            facebookTokenForBusiness = tokenForBusiness,
            facebookName = fbName,
        };
        return Utils.GetAdvertisingId()
            .Then(id => Requests.LoginFacebook(user, id))
            .Then(UpdateLocalPlayerData)
            .Select(_ => corePlayerData.GetOrCreateNew());
    }
}
