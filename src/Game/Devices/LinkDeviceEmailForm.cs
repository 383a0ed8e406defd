/*
 * Lets an e-mail page send only while the trimmed text matches the address pattern as a whole:
 * after the @ come either four numbers from 0 to 255 or dotted names ending in two to four
 * letters.
 */
using System.Text.RegularExpressions;

namespace Game.Devices;

public abstract partial class LinkDeviceEmailForm : LinkDeviceForm
{
    private const string Number = "([0-1]?[0-9]{1,2}|25[0-5]|2[0-4][0-9])";

    public const string MatchEmailPattern =
        @"^(([\w-]+\.)+[\w-]+|[a-zA-Z]|[\w-]{2,})@((" + Number + @"\.){3}" + Number + @"|([a-zA-Z]+[\w-]+\.)+[a-zA-Z]{2,4})$";

    public static bool IsValidEmail(string text) => Address().IsMatch(text.Trim());

    protected override bool CanSend(string text) => IsValidEmail(text);

    [GeneratedRegex(MatchEmailPattern, RegexOptions.NonBacktracking)]
    private static partial Regex Address();
}
