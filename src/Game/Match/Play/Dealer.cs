namespace MatchMain;

/// <summary>Chooses the letters of the tray: from the pot, or such as make a good word when the player is in luck.</summary>
internal sealed class Dealer(MatchModel model, MatchReport report)
{
    public const int TraySize = 7;

    private readonly SeededRandom luck = new(MatchReportUtil.GetSimpleSeed());

    /// <summary>The rack that got helpful letters last. The same rack gets none again.</summary>
    private List<TileData> lastNiceRack = [];

    /// <summary>Tiles of the coming round were dealt in an earlier visit: the same come again, and aren't counted.</summary>
    public bool IsJustResumed { get; private set; } = report.TilesDrawnThisRound > 0;

    private static GameModel Shared => GameModel.getInstance();

    /// <summary>Goes on in the match's letters where it stopped.</summary>
    public void GeneratePots()
    {
        var round = model.currentRound + 1;
        Log.Info($"[{nameof(Dealer)}]: letterSequenceToUse: {round}");
        model.GeneratePots(
            report.GetLetterSequence(round),
            report.GetBotLetterSequence(round),
            DrawnBefore(report.LetterSequences, report.RoundData1) + report.TilesDrawnThisRound,
            DrawnBefore(report.BotLetterSequences, report.RoundData2),
            report.CurrentLetters);
    }

    /// <summary>Where each round has letters of its own, they are taken up now.</summary>
    public void BeginRound()
    {
        if (report.TilesDrawnThisRound == 0 && report.LetterSequences is { Count: > 1 })
        {
            var round = model.currentRound;
            model.GeneratePots(report.GetLetterSequence(round), report.GetBotLetterSequence(round), 0, 0, "");
        }
    }

    /// <summary>Gives the tray its letters. Returns the tiles that have to come in, and how many count as drawn.</summary>
    public (IReadOnlyList<TileData> Tiles, int Drawn) Draw(bool isDeal)
    {
        var returned = report.IsDailyChallenge && model.tiles.Count > 0 ? BringBackPlayedTiles() : null;
        var drawn = returned?.Count ?? DrawLetters(isDeal);
        IsJustResumed = false;
        return (returned ?? model.tiles, drawn);
    }

    private static int DrawnBefore(List<List<string>>? sequences, List<RoundData> rounds) =>
        sequences is { Count: > 1 } ? 0 : rounds.Sum(round => Math.Max(0, round.DrawnTileCount));

    /// <summary>The letters of a daily challenge stay the same: those that were played return to the tray.</summary>
    private List<TileData> BringBackPlayedTiles()
    {
        var returned = new List<TileData>();
        model.tiles =
        [
            .. model.tiles.Where(tile => !tile.IsWildcard).Select(tile =>
            {
                if (tile.location == TileData.Location.tray)
                {
                    return tile;
                }

                var fresh = new TileData(tile.trayPos, tile.letter, tile.pointsValue, MatchModel.ClassicTileBack);
                returned.Add(fresh);
                return fresh;
            }),
        ];
        return returned;
    }

    private int DrawLetters(bool isDeal)
    {
        if (isDeal)
        {
            model.tiles = [.. Enumerable.Range(0, TraySize).Select(slot => new TileData(slot, "x", 0, MatchModel.ClassicTileBack))];
        }

        var toFill = model.GetTrayTiles();
        var letters = NiceLetters(isDeal, toFill.Count);
        var excluded = report.BoardRecipe?.OrderType == TileOrderTypes.SetLetters ? null : toFill;
        while (letters.Count < toFill.Count)
        {
            letters.Add(model.playerPot.GetNextLetterFromPot(excluded));
        }

        Log.Info($"[{nameof(Dealer)}]: DrawTiles letterStr:{string.Concat(letters)}");
        foreach (var (tile, letter) in toFill.Zip(letters))
        {
            tile.SetNewLetter(letter, report.PointsOf(letter, model.GetCurrentRoundMultiplier()));
        }

        return toFill.Count;
    }

    /// <summary>Letters that make a good word, when the player is in luck; else none.</summary>
    private List<string> NiceLetters(bool isDeal, int count)
    {
        var rack = model.GetRackTiles();
        var isSameRack = rack.Count == lastNiceRack.Count && rack.TrueForAll(lastNiceRack.Contains);
        if (isDeal ? !ShouldUseNiceStart() : isSameRack || !ShouldUseNiceSwap(model.SwapsBoughtThisRound))
        {
            return [];
        }

        if (SuperUser.IS_SUPER_USER && ScoreCardCanvasScript.getInstance() is { } card)
        {
            card.Run(card.Shake());
        }

        lastNiceRack = rack;
        var settings = Shared.OnboardingSettings;
        var lengths = FindFreeSlotsOnBoard();
        while (isDeal && settings.VariableLengthNiceStartWords && lengths.Count > 1)
        {
            lengths.RemoveAt(luck.Range(0, lengths.Count));
        }

        var useBotWords = isDeal || Shared.SwapSettings.NiceSwapUseBotWords;
        return DictionaryManager.getInstance().FindNiceSwap(
            string.Concat(rack.Select(tile => tile.letter)),
            count,
            lengths,
            useBotWords ? WordListType.bot : WordListType.primary,
            !isDeal || settings.ShuffleNiceStartWords);
    }

    private bool ShouldUseNiceStart()
    {
        var data = UserStateUtil.Data;
        if (report.EventGameType != EventGameType.Standard || IsJustResumed || !data.CompletedGameTutorial)
        {
            return false;
        }

        // Two people begin each round with the same letters.
        if (MatchController.getInstance().GetCurrentRoom()?.IsRecordedGame() == false)
        {
            return false;
        }

        var settings = Shared.OnboardingSettings;
        if (!data.CompletedTobiroChallengeTutorial)
        {
            return luck.Range(0f, 1f) <= settings.SecondGameNiceStartChance;
        }

        var chances = settings.InstantFirstGamesNiceStartChances;
        var games = data.TotalInstantGamesPlayed;
        return games < chances.Length && luck.Range(0f, 1f) <= chances[games];
    }

    private bool ShouldUseNiceSwap(int paidSwapsUsed)
    {
        var chances = Shared.SwapSettings.NiceSwapProbability;

        // The guide counts on the letters of the first match.
        return UserStateUtil.Data.CompletedGameTutorial
            && chances.Count > 0
            && luck.Range(0f, 1f) < chances[Math.Min(paidSwapsUsed, chances.Count - 1)];
    }

    /// <summary>The lengths of the lines that are still free, from the last one up.</summary>
    private List<int> FindFreeSlotsOnBoard() =>
        [.. model.scoreLines1.Where(line => !line.IsUsed).Select(line => line.maxLetterCount).Reverse()];
}
