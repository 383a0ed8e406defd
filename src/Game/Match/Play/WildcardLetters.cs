/*
 * Keeps a wildcard's list of possible letters, its position in that list and the letter it shows
 * in agreement. ReCalculateChoiceWildCard rebuilds the list from the word on the rack, and Step
 * then moves through it. Both end in UpdateChoiceWildcardLetter, which needs a valid position.
 */
namespace MatchMain;

/// <summary>Which letters a wildcard may stand for, and which of them it shows.</summary>
internal sealed class WildcardLetters(MatchModel model, MatchReport report)
{
    public const string NoLetter = "*";
    private const string WildcardTileBack = "TileBack_Wildcard";
    private const string DarkWildcardTileBack = "TileBack_WildcardDark";

    /// <summary>Takes the next of the possible letters, or the one before.</summary>
    public void Step(TileData wildcard, int by)
    {
        var count = wildcard.PossibleWildcardLetters.Count;
        // Adding count keeps a step back from going negative: with 5 letters, -1 from position 0
        // gives (0 - 1 + 5) % 5 = 4. The list mustn't be empty, as the remainder by zero throws.
        wildcard.CurrentWildcardLetterPos = (wildcard.CurrentWildcardLetterPos + by + count) % count;
        UpdateChoiceWildcardLetter(wildcard);
    }

    public void ReCalculateChoiceWildCard()
    {
        // Call it only while there is a current wildcard. The old choice is wiped first, so if no
        // letter fits, the tile stays dark with no letter, no points and position -1.
        var wildcard = model.GetCurrentWildcard()!;
        wildcard.SetNewLetter(NoLetter, 0);
        wildcard.PossibleWildcardLetters = [];
        wildcard.CurrentWildcardLetterPos = -1;
        wildcard.SetNewTileUnlockable(DarkWildcardTileBack);
        if (model.GetRackTiles().Count > 1)
        {
            TileUtil.GetPossibleChoiceWildcardLetters(model.GetCurrentBuildWord(), out var letters, out var best);
            if (letters.Count > 0)
            {
                wildcard.PossibleWildcardLetters = letters;
                wildcard.CurrentWildcardLetterPos = best;
                wildcard.SetNewTileUnlockable(WildcardTileBack);
                UpdateChoiceWildcardLetter(wildcard);
            }
        }

        TileCanvasScript.getInstance().UpdateWildCardSprite(wildcard);
    }

    private void UpdateChoiceWildcardLetter(TileData wildcard)
    {
        var letter = wildcard.PossibleWildcardLetters[wildcard.CurrentWildcardLetterPos].ToString();
        // Points depend on the round's multiplier, so they are set together with the letter.
        wildcard.SetNewLetter(letter, report.PointsOf(letter, model.GetCurrentRoundMultiplier()));
        TileCanvasScript.getInstance().UpdateWildCardSprite(wildcard);
    }
}
