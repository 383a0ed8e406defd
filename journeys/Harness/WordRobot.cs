using Engine;
using Global;
using MatchMain;

namespace Journeys;

/// <summary>Plays a match on the screen as a person does, by tapping tiles and points. Only its words come from a list.</summary>
internal sealed class WordRobot(Player player)
{
    private readonly Hand hand = new(player);

    private static MatchModel Match => MatchModel.getInstance();

    /// <summary>Plays all rounds that are left, until the end is shown.</summary>
    public void PlayMatch()
    {
        while (PlayRound())
        {
        }
    }

    /// <summary>Waits for its turn, plays the longest word that fits, and says whether there was a turn.</summary>
    public bool PlayRound(int longest = TileCanvasScript.RackSize)
    {
        Await("a turn or the end", () => Hand.IsMyTurn || Hand.IsOver);
        if (Hand.IsOver)
        {
            return false;
        }

        while (PopupManager.Instance!.HasPopup)
        {
            player.Press(Key.Escape);
            player.Wait(0.5f);
        }

        var word = BestWord(longest);
        for (var swaps = 0; word.Length < 2 && swaps < 2; swaps++)
        {
            player.Tap("Swap");
            player.Wait(0.1f);
            hand.AwaitTurn();
            word = BestWord(longest);
        }

        player.Expect($"a word can be made from {Hand.Letters}", word.Length > 1);
        hand.Spell(word);
        player.Expect($"'{word}' lies in the rack", Hand.Word == word);
        hand.Lay();
        return true;
    }

    /// <summary>Waits for something in the match, and collects the chests that come before it.</summary>
    public void Await(string what, Func<bool> isSo)
    {
        player.Until(what, () => isSo() || SeesChest(), 60);
        if (SeesChest())
        {
            player.Press(Key.Escape);
            player.Wait(0.5f);
            Await(what, isSo);
        }
    }

    /// <summary>Good words fill a chest, and the match waits until it is collected, with all that its cards bring.</summary>
    private static bool SeesChest() => PopupManager.IsPopupOpen && PopupManager.Instance!.CurrentPopupType
        is PopupTypes.CurrencyChestPopup or PopupTypes.CardPackPopup or PopupTypes.AwardShardPopup
        or PopupTypes.AwardShardRefundPopup or PopupTypes.TileUnlockedPopup or PopupTypes.TilesOverviewPopup;

    public static string BestWord(int longest) => BestWord(Match, Hand.Letters, longest);

    /// <summary>The longest word that fills a free line, else the longest that fits.</summary>
    public static string BestWord(MatchModel match, string letters, int longest)
    {
        var free = match.scoreLines1.Where(line => !line.IsUsed).Select(line => line.maxLetterCount).ToArray();
        return Hand.WordsFrom(letters)
            .Where(word => word.Length <= Math.Min(longest, free.Max()) && !match.GetPlayedWords(1).Contains(word))
            .OrderByDescending(word => free.Contains(word.Length))
            .ThenByDescending(word => word.Length)
            .FirstOrDefault() ?? "";
    }
}
