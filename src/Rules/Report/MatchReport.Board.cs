using System.Text.Json.Serialization;
using Base;

namespace Global;

public sealed partial class MatchReport
{
    private const int PresetLetterCount = 400;

    /// <summary>False until the match has a board and letters to play with.</summary>
    [JsonIgnore]
    public bool HasBoard =>
        BoardRows is { Count: > 0 }
        && LetterSequences is { Count: > 0 } mine && mine.All(sequence => sequence.Count > 0)
        && BotLetterSequences is { Count: > 0 } theirs && theirs.All(sequence => sequence.Count > 0);

    /// <summary>
    /// Makes the board and the letters. Both players do this by themselves, so everything is drawn from the shared
    /// generator in a fixed order. The current board language must be the match's.
    /// </summary>
    /// <param name="dailyChallengeLetters">The day's letters, which a daily challenge plays with.</param>
    /// <param name="completedGameTutorial">Preset letters reach further until the player has done the tutorial.</param>
    public void AddBoardRowsToReport(
        EventConfigurationBase eventConfiguration,
        bool useMultipleLetterSequences,
        string? dailyChallengeLetters = null,
        bool completedGameTutorial = true)
    {
        BoardRecipe ??= BoardRecipe.Of(eventConfiguration, useMultipleLetterSequences);
        SeededRandom.Shared.Reseed(MasterSeed);
        BoardRows = BoardRecipe.FixedRows is { } rows
            ? [.. rows.Select(row => row.Copy())]
            : MatchReportUtil.ChooseBonusSquares(
                BoardRecipe.RowLengths,
                BoardRecipe.DoubleLetters,
                BoardRecipe.TripleLetters,
                BoardRecipe.DoubleWordRow,
                BoardRecipe.TripleWordRow);
        var preset = PresetLetters(eventConfiguration, dailyChallengeLetters, completedGameTutorial);
        GenerateLetterSequences(preset);
        SetEmptyCollectibles();
    }

    /// <summary>The player's letters of a round, counted from 1. Rounds past the last sequence share it.</summary>
    public List<string> GetLetterSequence(int round) => OfRound(LetterSequences, round);

    public List<string> GetBotLetterSequence(int round) => OfRound(BotLetterSequences, round);

    public void SetEmptyCollectibles()
    {
        foreach (var row in BoardRows ?? [])
        {
            row.Collectibles = new int[row.TileTypes.Count];
        }

        CollectiblesID = null;
    }

    /// <summary>Lays out an event's collectibles: two on a row of seven squares, one on rows of four or more.</summary>
    public void SetNewCollectibles(string eventType, bool forceRight)
    {
        SeededRandom.Shared.Reseed(MasterSeed);
        foreach (var row in BoardRows ?? [])
        {
            var squares = row.TileTypes.Count;
            if (squares < 4)
            {
                continue;
            }

            var square = forceRight ? squares - 1 : SeededRandom.Shared.Range(0, squares);
            row.Collectibles ??= new int[squares];
            row.Collectibles[square] = squares == 7 ? 2 : 1;
        }

        CollectiblesID = eventType;
    }

    private static List<string> OfRound(List<List<string>>? sequences, int round) =>
        sequences is { Count: > 0 } ? sequences[Math.Clamp(round, 1, sequences.Count) - 1] : [];

    private void GenerateLetterSequences(List<string>? preset)
    {
        if (preset != null)
        {
            LetterSequences = [preset];
            BotLetterSequences = [[.. preset]];
            return;
        }

        if (UseAlternateSeed)
        {
            SeededRandom.Shared.Reseed(AlternateSeed);
        }

        // The bot's own letters come last: the player's are the same with or without them.
        var count = BoardRecipe!.LetterSequences;
        LetterSequences = [.. Enumerable.Range(0, count).Select(_ => GenerateRoundBasedLetterSequences())];
        BotLetterSequences = BoardRecipe.OrderType == TileOrderTypes.RandomDifferent
            ? [.. LetterSequences.Select(_ => GenerateRoundBasedLetterSequences())]
            : [.. LetterSequences.Select(sequence => sequence.ToList())];
    }

    private List<string> GenerateRoundBasedLetterSequences()
    {
        var letters = MatchReportUtil.GeneratePot();
        var first = string.Concat(letters.Take(20));
        Log.Info($"generating letters matchData.DictionaryCode: {DictionaryCode} letterStr: {first}");
        return letters;
    }

    /// <summary>Letters that the event sets, or null when they are drawn by chance.</summary>
    private List<string>? PresetLetters(
        EventConfigurationBase eventConfiguration, string? dailyChallengeLetters, bool completedGameTutorial)
    {
        if (BoardRecipe!.OrderType is not (TileOrderTypes.SetLetters or TileOrderTypes.SetLettersDynamic))
        {
            return null;
        }

        var text = eventConfiguration.EventGameType == EventGameType.DailyChallenge
            ? dailyChallengeLetters
            : eventConfiguration.TileOrderSettings.SpecificTileOrder;
        if (BoardRecipe.OrderType == TileOrderTypes.SetLetters && !string.IsNullOrEmpty(text))
        {
            text = Translations.Find(text);
            if (!completedGameTutorial && !string.IsNullOrEmpty(text))
            {
                text += string.Concat(MatchReportUtil.GeneratePot());
            }
        }

        if (string.IsNullOrEmpty(text))
        {
            Log.Warning($"[{nameof(MatchReport)}]: no letters set for {EventName}, so they are drawn by chance");
            return null;
        }

        var letters = text.Select(letter => letter.ToString()).ToList();
        var passes = (PresetLetterCount + letters.Count - 1) / letters.Count;
        return [.. Enumerable.Repeat(letters, passes).SelectMany(pass => pass)];
    }
}
