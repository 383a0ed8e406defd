using Global;
using MatchMain;

namespace Journeys;

/// <summary>Somebody begins a match in English and another in Swedish: each keeps its own letters and words.</summary>
public sealed class AnotherLanguage : Journey
{
    public override void Play(Table table)
    {
        var robin = table.Join();
        new Hand(robin).PlayWith("HÄSTENO");
        robin.Expect("HEN is an English word, HÄST is none", Fits(robin, "HEN") && !Fits(robin, "HÄST"));
        robin.Stage.Scenes.Load(SceneNames.Home);
        robin.Until("the match waits on its card", () => robin.Sees("RunningMatch") != null);
        GameShell.getInstance().ToggleLanguage(LocaleUtil.LOCALE.sv);
        new Hand(robin).PlayWith("HÄSTENO");
        robin.Expect("HÄST is a Swedish word, THE is none", Fits(robin, "HÄST") && !Fits(robin, "THE"));
        robin.Picture("swedish");
        table.Leave(robin);

        robin = table.Join(dataFolder: robin.DataFolder);
        new Hand(robin).AwaitTurn();
        robin.Expect("the first match still takes English words", Fits(robin, "THE") && !Fits(robin, "HÄST"));

        robin.Stage.Scenes.Load(SceneNames.Home);
        robin.Tap("RunningMatch");
        new Hand(robin).AwaitTurn();
        robin.Expect("and the second Swedish ones", Fits(robin, "HÄST"));
    }

    /// <summary>Spells a word, looks for a line that takes it, and clears the rack.</summary>
    private static bool Fits(Player player, string word)
    {
        var hand = new Hand(player);
        hand.Spell(word);
        var fits = hand.Lines(ScoreLineData.LineState.preview).Count > 0;
        player.Tap("ShuffleClear");
        hand.AwaitTurn();
        return fits;
    }
}
