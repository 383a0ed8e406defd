/*
 * Moves an account by a code: one game shows it as letter tiles, another types it in, confirms and
 * is asked to restart. OpenElsewhere runs the whole exchange with two players at one table; the
 * other methods are its steps, and OpenLinking starts where the settings can be tapped.
 */
using Engine;
using Global;

namespace Journeys;

/// <summary>What a player does to bring an account to another machine.</summary>
public static class Linking
{
    public static void OpenLinking(this Player player, string way)
    {
        player.Tap("Settings");
        player.Tap("LinkDevice");
        player.Tap(way);
        player.Wait(1);
    }

    public static string ReadCode(this Player player)
    {
        player.Until("a code is shown", () => player.Sees("Code")?.Find<Game.Widgets.LetterTile>() != null);
        return string.Concat(player.Sees("Code")!.FindAll<Game.Widgets.LetterTile>().Select(tile => tile.Letter));
    }

    public static void EnterCode(this Player player, string code)
    {
        player.Wait(1);
        player.Tap("CodeField");
        player.Sees("CodeField")!.Get<TextField>()!.Value = "";
        player.Type(code);
        player.Wait(0.5f);
        player.Tap("Send");
    }

    /// <summary>Brings the account to a machine that has been somebody else's, and starts the game there.</summary>
    public static Player OpenElsewhere(this Player player)
    {
        var other = player.Table.Join("Kim");
        // With two games open, Enter first makes this one current, because the static getters
        // follow the current game.
        player.Enter().OpenLinking("ShowCode");
        var code = player.ReadCode();
        other.Enter().OpenLinking("TypeCode");
        other.EnterCode(code);
        other.Tap("Confirm");
        other.Until("a restart is asked for", () => PopupManager.Instance!.CurrentPopupType == PopupTypes.QuitRestartPopup);
        other.Wait(1);
        player.Table.Leave(other);
        // Kim's data folder under the first player's name: the restarted machine goes on as that
        // player.
        return player.Table.Join(player.Name, dataFolder: other.DataFolder).AtHome();
    }
}
