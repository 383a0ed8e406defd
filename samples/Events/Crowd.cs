/*
 * Builds standings by formula, without chance, so a sample gets the same names, faces, medals and
 * scores on each run. Names and faces repeat in turn when there are more players than entries.
 */
namespace Game.Events;

/// <summary>Made-up players, for rankings longer than a table seats.</summary>
internal static class Crowd
{
    private static readonly string[] Names =
        ["Maya", "Jonas", "Aiko", "Kofi", "Léa", "Tomás", "Noor", "Ingrid", "Sam", "Elif", "Zoë", "Wilhelmina Frederike"];

    /// <summary>
    /// Places count from 1. The player's own place may lie beyond count, as with place 128 among
    /// 50, and still gets a fitting score.
    /// </summary>
    public static Standings Of(int count, int myPlace, int best)
    {
        var faces = Portrait.Names.Where(name => !name.Contains('/')).ToList();
        var players = Enumerable.Range(0, count).Select(i => new LeaderboardPlayer(
            new DisplayUser
            {
                DisplayName = Names[i % Names.Length],
                ImageSprite = "objects/" + faces[(i + 1) % faces.Count],
                PublicWriteData = new QvPublicUserStateData { CollectionEventMedals = [(i + 2) % 3, (i + 1) % 2, i % 4 / 2] },
            },
            ScoreAt(i + 1)));
        return new Standings([.. players], myPlace, ScoreAt(myPlace));

        // Falls ever more slowly and rounds down: with a best of 612, place 1 has 612, place 2 has
        // 12240 / 21 = 582 and place 11 has 408.
        int ScoreAt(int place) => best * 20 / (19 + place);
    }
}
