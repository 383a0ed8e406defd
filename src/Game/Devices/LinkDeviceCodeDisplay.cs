/*
 * Asks the service for an account token and shows it as letter tiles with a countdown. Wake
 * connects the timer and the popup events, then Start calls GetDeviceCode, whose answer goes to
 * GeneratedToken or OnError. When the time is up, Expire shows a popup, and dismissing that popup
 * asks for a new code.
 */
using BrastelApi;
using Game.Devices;
using MorlenConnector;

/// <summary>Shows a code with which another device can open this account, and how long it holds.</summary>
public sealed class LinkDeviceCodeDisplay : SlideBase
{
    /// <summary>
    /// Raised by Expire and lowered by GetDeviceCode, so that dismissing some unrelated popup does
    /// not fetch a new code.
    /// </summary>
    private bool isListeningToPopupDismiss;

    /// <summary>Holds a tile for each letter.</summary>
    public required SceneObject Code { get; init; }

    public required Chip Validity { get; init; }

    public required Countdown Timer { get; init; }

    /// <summary>
    /// Counts from the start of 1970 and gives a UTC time.
    /// </summary>
    public static DateTime TimestampInMilliSeconds(long milliseconds) => DateTime.UnixEpoch.AddMilliseconds(milliseconds);

    public static string GetTimeRemainingText(TimeSpan span) => Texts.Get("time_minutes_seconds", span.Minutes, span.Seconds);

    /// <summary>In capitals, and in groups that can be read aloud.</summary>
    public static string Group(string token) => (token.Length switch
    {
        >= 6 and var length when length % 3 == 0 => token.Insert(3, " ").Insert(7, " "),
        >= 4 and var length when length % 2 == 0 => token.Insert(4, " "),
        _ => token,
    }).ToUpperInvariant();

    public TimeSpan GetRemainingTimeSpan() => Timer.Left;

    public void GetDeviceCode()
    {
        isListeningToPopupDismiss = false;
        if (!ConnectionManager.HasConnectionElsePopup())
        {
            SlidesScript.getInstance()?.GoBack();
            return;
        }

        SpinnerCanvasScript.Instance?.ShowSpinner();
        // Empty slots replace the old code while the request runs, so an expired one cannot be
        // read off.
        Show(LinkDeviceCodeLook.Slots());
        Validity.Object.Active = false;
        Brastel.Instance!.Get<UserMethods>()!.GenerateAccountToken()
            .Then(WhileAlive<AccountTokenResponse>(GeneratedToken), WhileAlive<Exception>(OnError))
            .Finally(() => SpinnerCanvasScript.Instance?.HideSpinner());
    }

    protected override void Wake()
    {
        Timer.Format = GetTimeRemainingText;
        // The chip turns to alert below a full minute: 60 seconds left is still info, 59 is alert.
        Timer.Ticked += left => Validity.Kind = left.TotalMinutes < 1 ? ChipKind.Alert : ChipKind.Info;
        Timer.Ended += Expire;
        PopupManager.Instance?.OnPopupDismissed += WhileAlive<PopupTypes>(_ =>
        {
            if (isListeningToPopupDismiss && IsOn)
            {
                GetDeviceCode();
            }
        });
    }

    protected override void Start() => GetDeviceCode();

    /// <summary>
    /// The flag stays down here, so dismissing this popup does not start another request.
    /// </summary>
    private static void OnError(Exception error) =>
        PopupManager.Instance?.ShowError("syncing_generate_code_failed");

    private void GeneratedToken(AccountTokenResponse token)
    {
        // A token "abcdefghi" is shown as ABC DEF GHI. A null token counts as empty and gives no
        // tiles.
        Show(LinkDeviceCodeLook.Tiles(Group(token.token ?? "")));
        Validity.Object.Active = true;
        Timer.End = TimestampInMilliSeconds(token.expiration);
    }

    private void Expire()
    {
        Validity.Object.Active = false;
        // Raised before the popup is shown, so that its dismissal is sure to find the flag set.
        isListeningToPopupDismiss = true;
        PopupManager.Instance?.ShowError("syncing_code_expired");
    }

    private void Show(IEnumerable<SceneObject> things)
    {
        Code.DestroyChildren();
        Code.Add(things);
    }
}
