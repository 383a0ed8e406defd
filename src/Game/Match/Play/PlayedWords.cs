namespace MatchMain;

/// <summary>Lays what the report knows on the cards at once, without any movement.</summary>
internal sealed class PlayedWords(MatchModel model, MatchReport report)
{
    /// <summary>
    /// Puts the words of both players on the card as they lay there. A word that can't lie there ends the match, and
    /// gives false.
    /// </summary>
    public bool PopulatePreviousScores(int opponentRounds)
    {
        model.currentRound = report.RoundData1.Count;
        model.roundsPresented2 = opponentRounds;
        return AddPreviousScores(1, report.RoundData1)
            && AddPreviousScores(2, report.RoundData2.Take(opponentRounds).ToList());
    }

    public void PopulatePreviousHints()
    {
        if (report.CurrentHint is { Word: { } word } hint
            && model.scoreLines1.ElementAtOrDefault(hint.Row) is { } line
            && word.Length == line.maxLetterCount)
        {
            line.SetHint(word, Math.Clamp(hint.RevealCount, 0, word.Length));
        }
    }

    /// <summary>Books a word that nobody has played on a player's first line.</summary>
    public void Invent(int playerNum, string word, int points, MatchRecord record)
    {
        if ((playerNum == 1 ? model.scoreLines1 : model.scoreLines2) is [var line, ..])
        {
            line.SetNewWord(word, points, 1);
            line.lineState = ScoreLineData.LineState.used;
            record.AddRoundToMatchReport(playerNum, word, 0, Dealer.TraySize, points);
            record.UpdateMatchTotalScore(playerNum);
        }
    }

    private bool AddPreviousScores(int playerNum, IReadOnlyList<RoundData> rounds)
    {
        var lines = playerNum == 1 ? model.scoreLines1 : model.scoreLines2;
        var lengths = lines.Select(line => line.maxLetterCount).ToList();
        for (var i = 0; i < rounds.Count; i++)
        {
            var round = rounds[i];
            if (!round.FitsBoard(lengths, rounds.Take(i)))
            {
                MatchController.getInstance().CorruptGameAbort();
                return false;
            }

            if (round.Row >= 0)
            {
                Place(playerNum, lines[round.Row], round.Word, i + 1);
            }
        }

        return true;
    }

    private void Place(int playerNum, ScoreLineData line, string? word, int roundNum)
    {
        var multiplier = model.GetRoundMultiplier(roundNum);
        var score = line.PointsFor(word, multiplier);
        line.SetNewWord(word, score, roundNum);
        line.lineState = ScoreLineData.LineState.used;
        var sprites = TileCanvasScript.getInstance().QuickCreateTileSprites(TilesOf(word, multiplier), playerNum);
        ScoreCardCanvasScript.getInstance().PlaceTilesOnScoreCard(playerNum, sprites, line);
    }

    /// <summary>The tiles of a word that lies on the card.</summary>
    public List<TileData> TilesOf(string? word, int multiplier) =>
    [
        .. (word ?? "").Select((letter, position) =>
            new TileData(position, letter.ToString(), report.PointsOf(letter.ToString(), multiplier), MatchModel.ClassicTileBack)
            {
                rackPos = position,
                location = TileData.Location.scoreCard,
            }),
    ];
}
