/*
 * DrawTiles settles the letters and returns the tiles that ShowDealtTiles then animates. A daily
 * challenge that already has tiles brings back the played ones; otherwise DrawLetters takes what
 * NiceLetters offers and fills up from the player's pot. The steps share model.tiles, the round's
 * stage and isJustResumed, so their order matters.
 */
namespace MatchMain;

/// <summary>Fills the tray: at the start of a round and after each swap.</summary>
public sealed partial class Controller
{
    private const int TraySize = 7;

    private readonly SeededRandom luck = new(MatchReportUtil.GetSimpleSeed());

    /// <summary>The rack that got helpful letters last. The same rack gets none again.</summary>
    private List<TileData> lastNiceRack = [];

    /// <summary>Draws letters for the tiles in the tray and keeps them with the match; nothing moves yet.</summary>
    private IReadOnlyList<TileData> DrawTiles()
    {
        // Read before the stage changes below, since DrawLetters still has to know whether this is
        // a deal or a swap.
        var isDeal = model.roundStage == Model.RoundStage.dealing;
        if (isDeal)
        {
            model.roundStage = Model.RoundStage.swapping;
            PlaySound("TilePopIn");
        }

        IReadOnlyList<TileData> dealt;
        int drawn;
        if (IsDailyChallenge && model.tiles.Count > 0)
        {
            dealt = BringBackPlayedTiles();
            drawn = dealt.Count;
        }
        else
        {
            drawn = DrawLetters(isDeal);
            dealt = model.tiles;
        }

        // The first draw after a resume is not recorded, so it does not count towards the tiles
        // drawn; the stored wildcard returns instead. The flag may be cleared only after the
        // letters are drawn, because ShouldUseNiceStart reads it.
        if (isJustResumed)
        {
            isJustResumed = false;
            if (report.CurrentWildCard != TileData.WildType.none)
            {
                PutWildcardOnRack(report.CurrentWildCard);
            }
        }
        else
        {
            RecordDraw(drawn);
        }

        return dealt;
    }

    private void ShowDealtTiles(IReadOnlyList<TileData> dealt)
    {
        UpdateActiveScoreCard(recalculateWildcard: true);
        tileCanvas.AnimateTilesOn(dealt);
        canvas.UpdateButtons();
        ShowTipsAboutTiles();
    }

    /// <summary>The letters of a daily challenge stay the same: those that were played return to the tray.</summary>
    private List<TileData> BringBackPlayedTiles()
    {
        // Holds only the tiles made anew, which are the ones to animate. Tiles still in the tray
        // stay the same objects, and wildcards are dropped.
        var returned = new List<TileData>();
        model.tiles =
        [
            .. model.tiles.Where(tile => !tile.IsWildcard).Select(tile =>
            {
                if (tile.location == TileData.Location.tray)
                {
                    return tile;
                }

                var fresh = new TileData(tile.trayPos, tile.letter, tile.pointsValue, Model.ClassicTileBack);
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
            // Placeholders, which get their real letter and points at the end of this method.
            model.tiles = [.. Enumerable.Range(0, TraySize).Select(slot => new TileData(slot, "x", 0, Model.ClassicTileBack))];
        }

        var toFill = model.GetTrayTiles();
        var letters = NiceLetters(isDeal, toFill.Count);
        var excluded = report.BoardRecipe?.OrderType == TileOrderTypes.SetLetters ? null : toFill;
        // The pot supplies what the helpful letters leave open: with 7 tiles to fill and 5 such
        // letters it gives 2, and with none it gives all 7.
        while (letters.Count < toFill.Count)
        {
            letters.Add(model.playerPot.GetNextLetterFromPot(excluded));
        }

        Log.Info($"[{nameof(Controller)}]: DrawTiles letterStr:{string.Concat(letters)}");
        foreach (var (tile, letter) in toFill.Zip(letters))
        {
            tile.SetNewLetter(letter, PointsOf(letter, model.GetCurrentRoundMultiplier()));
        }

        return toFill.Count;
    }

    /// <summary>Letters that make a good word, when the player is in luck; else none.</summary>
    private List<string> NiceLetters(bool isDeal, int count)
    {
        var rack = model.GetRackTiles();
        // An empty rack equals the empty list at the start, so a swap then gets no helpful
        // letters. A deal ignores this check.
        var isSameRack = rack.Count == lastNiceRack.Count && rack.TrueForAll(lastNiceRack.Contains);
        if (isDeal ? !ShouldUseNiceStart() : isSameRack || !ShouldUseNiceSwap(model.SwapsBoughtThisRound))
        {
            return [];
        }

        // Remembered before the search, so the rack has had its turn even if no word is found.
        lastNiceRack = rack;
        var settings = globalModel.OnboardingSettings;
        var lengths = FindFreeSlotsOnBoard();
        // Strikes out random lengths until one is left, so that chance picks the length of the
        // word. Without a free line the list is empty and the loop does not run.
        while (isDeal && settings.VariableLengthNiceStartWords && lengths.Count > 1)
        {
            lengths.RemoveAt(luck.Range(0, lengths.Count));
        }

        var useBotWords = isDeal || globalModel.SwapSettings.NiceSwapUseBotWords;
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
        if (report.EventGameType != EventGameType.Standard || isJustResumed || !data.CompletedGameTutorial)
        {
            return false;
        }

        var settings = globalModel.OnboardingSettings;
        if (!data.CompletedTobiroChallengeTutorial)
        {
            return luck.Range(0f, 1f) <= settings.SecondGameNiceStartChance;
        }

        var chances = settings.InstantFirstGamesNiceStartChances;
        var games = data.TotalInstantGamesPlayed;
        // The number of games played is the index: with three chances, games 0 to 2 have one each,
        // and from 3 on there is no nice start.
        return games < chances.Length && luck.Range(0f, 1f) <= chances[games];
    }

    private bool ShouldUseNiceSwap(int paidSwapsUsed)
    {
        var chances = globalModel.SwapSettings.NiceSwapProbability;
        // The last chance holds for all further swaps: with 0.2 and 0.5, three bought swaps still
        // give 0.5. An empty list means never.
        return chances.Count > 0 && luck.Range(0f, 1f) < chances[Math.Min(paidSwapsUsed, chances.Count - 1)];
    }

    /// <summary>The lengths of the lines that are still free, from the last one up.</summary>
    private List<int> FindFreeSlotsOnBoard() =>
        [.. model.scoreLines1.Where(line => !line.IsUsed).Select(line => line.maxLetterCount).Reverse()];

    private void RecordDraw(int drawn)
    {
        model.tilesDrawnThisRound += drawn;
        report.SwapsUsedThisRound = model.SwapsUsedThisRound;
        report.SwapsBoughtThisRound = model.SwapsBoughtThisRound;
        report.SwapsRewardedVideoThisRound = model.SwapsRewardedVideoThisRound;
        report.TilesDrawnThisRound = model.tilesDrawnThisRound;
        report.CurrentLetters = string.Concat(model.tiles.Where(tile => !tile.IsWildcard).Select(tile => tile.letter));
        // Each row gets its own copy, so later changes to a line reach the report only with the
        // next recorded draw. Without board rows nothing is copied.
        foreach (var (row, line) in (report.BoardRows ?? []).Zip(model.scoreLines1))
        {
            row.Collectibles = [.. line.collectibles];
        }

        Save();
    }

    private void ShowTipsAboutTiles()
    {
        // Hints passed over here are not kept for later; the next call checks them afresh.
        if (SettingsMenuOpen)
        {
            return;
        }

        var tutorial = TutorialManager.Instance;
        if (QuintleMeterScript.getInstance().IsMeterActive)
        {
            tutorial.CheckShowHandyHint(TutorialTerms.HINT_QUINTLE_METER, UserStateUtil.Data);
        }

        tutorial.CheckShowHandyHint(TutorialTerms.HINT_MAKE_SWAPS, UserStateUtil.Data);
        tutorial.CheckShowHandyHint(TutorialTerms.HINT_QUINTLE, UserStateUtil.Data);
        if (UserStateUtil.Data.CompletedTobiroChallengeTutorial
            && WildcardController.Instance.IsWildcardAvailable
            && InventoryController.Instance.GetCurrencyAmount(EventCurrencies.Wildcard) > 0)
        {
            tutorial.UpdateHandyHint(TutorialTerms.HINT_WILDCARD_BUTTON, 1, false, checkShow: true, UserStateUtil.Data);
        }
    }
}
