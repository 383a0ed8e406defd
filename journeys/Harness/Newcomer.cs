namespace Journeys;

/// <summary>What everybody does at the very first start.</summary>
public static class Newcomer
{
    public static Player AcceptTermsAndLanguage(this Player player)
    {
        player.Tap("AcceptTerms");
        player.Tap("FirstLanguageSelect/Done");
        return player;
    }
}
