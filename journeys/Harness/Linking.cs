using Engine;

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
}
