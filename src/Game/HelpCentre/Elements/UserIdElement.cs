using System.Globalization;

namespace KovCenterTool;

/// <summary>The player's number, which a click copies: support asks for it.</summary>
public sealed class UserIdElement : ButtonElement
{
    private static string Id => KovCenterSettings.UserId.ToString(CultureInfo.InvariantCulture);

    protected override void Enable()
    {
        ActionIcon?.Name = "signs/copy-fill";
        Text = "Id:  " + Id;
    }

    protected override void OnStart() => OnClick += () =>
    {
        Clipboard.Current.Text = Id;
        ActionIcon?.Name = "signs/check-bold";
    };
}
