/*
 * Takes a new player through the terms and the choice of language, then, if wanted, out of the
 * first match.
 */
namespace Journeys;

/// <summary>What everybody does at the very first start.</summary>
public static class Newcomer
{
    public static Player AcceptTermsAndLanguage(this Player player, bool withPuzzle = false)
    {
        player.Tap("AcceptTerms");
        player.Until("the languages are offered", () => player.Sees("FirstLanguageSelect/Done") != null);
        // Set before the choice is confirmed. With the puzzle wanted, the or leaves the state as
        // it was, even if already completed.
        UserStateUtil.Data.GtwProgressUserState.IsCompleted |= !withPuzzle;
        player.Tap("FirstLanguageSelect/Done");
        return player;
    }

    public static void SkipFirstMatch(this Player player)
    {
        player.Tap("SkipTutorial");
        player.Until("the game asks first", () => player.Sees("Confirm") != null, 2);
        player.Wait(0.5f);
        player.Picture("skip");
        player.Tap("Confirm");
    }
}
