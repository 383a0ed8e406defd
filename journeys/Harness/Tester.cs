using BrastelApi;
using Engine;
using Game.Testers;

namespace Journeys;

/// <summary>A player whom the service lists as a tester, at the testers' panel.</summary>
public sealed class Tester(Player player)
{
    private static readonly Dictionary<string, string> Tabs = new() { [PageAttribute.PopupTest] = "Popups" };

    /// <summary>Puts the player on the service's list, and waits until the game has heard of it.</summary>
    public static Tester Appoint(Player player)
    {
        var name = player.Enter().Account.PlayerName!.ToUpperInvariant();
        player.Table.EditSetting("SuperUserList", list => list.AsArray().Add(name));
        FetchSettings(player);
        player.Expect("the service calls the player a tester", SuperUser.IS_SUPER_USER);
        return new Tester(player);
    }

    public static void FetchSettings(Player player)
    {
        player.UntilConnected();
        var settings = player.Account.Root.Get<CommonMethods>()!.RequestGetSettings();
        player.Until("the settings arrive", () => settings.IsResolved);
    }

    public void Open(string tab)
    {
        if (player.Sees("TestersPanel") == null)
        {
            player.Press(Key.F12);
        }

        player.Tap(player.Sees("TestersPanel/Head")!.Find(tab)!);
    }

    public void Press(string option) => player.Tap(RowOf(option));

    /// <summary>Types over what the value's field holds.</summary>
    public void Enter(string option, object value)
    {
        player.Tap(RowOf(option).Find("Field")!);
        player.Stage.Keys.Press(Key.A, KeyModifiers.Control);
        player.Type($"{value}");
        player.Press(Key.Enter);
    }

    public SceneObject RowOf(string option)
    {
        player.Enter();
        var page = DebugOptions.Current[option].Page;
        Open(Tabs.GetValueOrDefault(page, page));
        return player.Sees($"TestersPanel/{option}")!;
    }
}
