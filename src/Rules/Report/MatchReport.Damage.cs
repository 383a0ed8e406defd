using System.Text.Json;
using System.Text.Json.Serialization;

namespace Global;

public sealed partial class MatchReport : IJsonOnDeserialized
{
    /// <summary>Refuses a damaged match as it is read: played on, it would come to a stop that nobody gets past.</summary>
    void IJsonOnDeserialized.OnDeserialized()
    {
        if (!HasSoundBoard)
        {
            throw new JsonException("Its board is damaged.");
        }

        if (CurrentLetters == null || !CurrentLetters.All(char.IsLetter) || !AreLetters(LetterSequences) || !AreLetters(BotLetterSequences))
        {
            throw new JsonException("Its letters are damaged.");
        }

        if (!FitBoard(RoundData1) || !FitBoard(RoundData2))
        {
            throw new JsonException("Its rounds are damaged.");
        }
    }

    private bool HasSoundBoard => BoardRows?.TrueForAll(row => row?.TileTypes is { Count: > 0 }) ?? true;

    private static bool AreLetters(List<List<string>>? sequences) =>
        sequences?.TrueForAll(letters => letters?.TrueForAll(letter => letter is [var one] && char.IsLetter(one)) ?? false) ?? true;

    private bool FitBoard(List<RoundData>? rounds)
    {
        if (rounds == null || rounds.Contains(null!))
        {
            return false;
        }

        // A match without a board gets the same one again.
        var lengths = BoardRows?.Select(row => row.TileTypes.Count).ToList() ?? [];
        return lengths.Count == 0 || RoundData.FitBoard(rounds, lengths);
    }
}
