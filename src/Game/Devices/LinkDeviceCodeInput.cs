using Game.Devices;
using MorlenConnector;

/// <summary>Takes over the account whose code is typed here.</summary>
public sealed class LinkDeviceCodeInput : LinkDeviceForm
{
    public const int CodeLength = 9;

    /// <summary>Shows what is typed, a tile for each letter.</summary>
    public required SceneObject Code { get; init; }

    public required ClipPlayer Shake { get; init; }

    protected override bool CanSend(string text) => text.Length == CodeLength;

    protected override void Wake()
    {
        Field.Limit = CodeLength;
        Field.Filter = (_, _, typed) => char.IsLetterOrDigit(typed) ? char.ToUpperInvariant(typed) : '\0';
    }

    protected override void Typed(string text)
    {
        Code.DestroyChildren();
        Code.Add(LinkDeviceCodeLook.Typed(text));
    }

    protected override void Send(string text) => Ask(User.ReadUserWithAccountToken(text), OnAccount, OnWrongCode);

    private static string WarningOf(SessionUser account)
    {
        var other = LocalProfileManager.Instance.GetDisplayUserFromMorLenUser(account);
        return Texts.Get("syncing_overwrite_progress", other.DisplayName, other.PublicWriteData?.PublicLevel ?? 1);
    }

    private void OnAccount(SessionUser account)
    {
        if (account.userId == User.GetUserId())
        {
            Reset();
            Popups.ShowGenericPopup(Texts.Get("syncing_own_code"));
        }
        else
        {
            Warn(WarningOf(account), () => TakeOver(account), Reset);
        }
    }

    /// <summary>Nothing is given up before the service has let the other account in, nor once the player has left this page.</summary>
    private void TakeOver(SessionUser account) =>
        Ask(User.TryLogin(account), _ => AccountTakeover.To(account), _ => Popups.ShowError("syncing_failed"));

    private void Reset()
    {
        Field.Value = "";
        Follow("");
    }

    private void OnWrongCode(Exception error)
    {
        Shake.Play();
        Popups.ShowError("syncing_code_incorrect");
    }
}
