using Engine;
using Global;
using MatchMain;
using RuruVeze;

namespace Journeys;

/// <summary>Finds the next sensible step, whatever is on the screen: towards a match, through it and home again.</summary>
internal sealed class CommonSense(Player player)
{
    private static readonly string[] WaysOn = ["OutroHome", "ResultsButton", "RightNow", "RunningMatch", "RoomMatch", "Play", "HomeTab"];

    private readonly Hand hand = new(player);

    private static MatchModel Match => MatchModel.getInstance();

    /// <summary>Does one step, or gives false when there is nothing to do at the moment.</summary>
    public bool GoOn()
    {
        // Under the guide's eyes a pack doesn't hear Escape.
        if (Sees("CardPackPopup") && TutorialManager.Instance.IsGuiding)
        {
            player.Tap((player.Sees("areaCardPack") ?? player.Sees("CardPackPopup")!.Find("SkipCards")!).Box.CanvasMiddle);
            return true;
        }

        if (RuruVezeController.Instance is { } garden && !PopupManager.IsPopupOpen)
        {
            LeaveGarden(garden);
            return true;
        }

        var isOnOtherPage = SlidesScript.IsSlideOpen && !Sees("RightNow");
        if (PopupManager.IsPopupOpen || isOnOtherPage || Sees("Options") || Sees("WildcardConfirmation/Use"))
        {
            player.Press(Key.Escape);
            return true;
        }

        var next = WaysOn.Select(player.Sees).FirstOrDefault(way => way != null)
            ?? (player.Stage.Scenes.Active == SceneNames.Match && Hand.IsMyTurn ? InMatch() : null);
        if (next == null || !player.IsOpen(next))
        {
            return false;
        }

        player.Tap(next.Box.CanvasMiddle);
        return true;
    }

    private bool Sees(string what) => player.Sees(what) != null;

    private void LeaveGarden(RuruVezeController garden)
    {
        if ((player.Sees("Leave") ?? player.Sees("Resign") ?? player.Sees("GiveUp")) is { } wayOut)
        {
            player.Tap(wayOut.Box.CanvasMiddle);
        }
        else if (garden.Tutorial.CurrentStep != null)
        {
            new Gardener(player).Obey();
        }
        else
        {
            player.Press(Key.Escape);
        }
    }

    /// <summary>One letter more; the line when the word is complete; the way round when there is no word.</summary>
    private SceneObject? InMatch()
    {
        var word = Hand.Word;
        var longest = LongestWord(word);
        var line = hand.Lines(ScoreLineData.LineState.preview).FirstOrDefault();
        if (Sees("KeepPlaying"))
        {
            return player.Sees(longest == null ? "Skip" : "KeepPlaying");
        }

        if (line != null && (longest == word || Match.IsWildCardActive))
        {
            var points = line.PointsBlock.Button.Object;
            var isAside = points.Box.CanvasMiddle.X < -Stage.Width / 2;
            return isAside ? player.Sees("PlayerTab") : points;
        }

        if (longest != null && longest != word)
        {
            return hand.InTray(longest[word.Length]).Object;
        }

        var canClear = Match.GetRackTiles().Exists(tile => !tile.IsWildcard);

        // The first match has no button that clears.
        return canClear ? player.Sees("ShuffleClear") ?? hand.InRack(word.Length - 1).Object : player.Sees("MenuButton");
    }

    /// <summary>The longest playable word that begins with what lies on the rack.</summary>
    private static string? LongestWord(string start)
    {
        var room = Match.scoreLines1.Where(line => !line.IsUsed).Max(line => line.maxLetterCount);
        var played = Match.GetPlayedWords(1);
        return Hand.Words
            .Where(word => word.StartsWith(start, StringComparison.Ordinal) && word.Length <= room && !played.Contains(word))
            .MaxBy(word => word.Length);
    }
}
