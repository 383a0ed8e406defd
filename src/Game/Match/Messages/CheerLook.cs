/*
 * Builds the short messages that pass over the match. Each is a dimmed card with words above it
 * and a ClipPlayer, whose clip finds its targets by the object names given here, such as Dim,
 * Message and Whoosh. The cheer and the opponent's bonus wait for their scripts to fill in the
 * words and start the clip; the notices have a fixed term and play at once.
 */
using MatchMain;

namespace Game.Match.Messages;

/// <summary>Words over the dimmed card, with rays and confetti when there is something to celebrate.</summary>
internal static class CheerLook
{
    private const float Tilt = 6;

    [Template("Match/Cheer")]
    public static SceneObject MakeCheer()
    {
        var message = Headlines.Make();
        var confetti = Confetti.Shower();
        var clips = new ClipPlayer(CheerClips.Cheer);
        return new SceneObject("Cheer")
        {
            Shining(),
            new SceneObject("Confetti", Box.At(0, 180, 750, 420)) { confetti },
            Words("Message", Tilt, message),
            clips,
            new CheerScript { Clips = clips, Message = message, Confetti = confetti },
        };
    }

    [Template("Match/OpponentBonus")]
    public static SceneObject MakeOpponentBonus()
    {
        // Both texts get the same box, so the points appear where the words shrink. In the clip of
        // 1.7 seconds this begins at 1.1, and the points land at 1.6.
        var (message, points) = (Headlines.Make(), Headlines.Make());
        var clips = new ClipPlayer(CheerClips.OpponentBonus);
        return new SceneObject("OpponentBonus")
        {
            Shining(),
            Words("Message", Tilt, message),
            Words("Whoosh", 0, points),
            clips,
            new OpponentBonusScript { Clips = clips, Message = message, Points = points },
        };
    }

    [Template("Match/SkippedRound")]
    public static SceneObject MakeSkippedRound() => Notice("SkippedRound", "match_round_skipped", CheerClips.Notice);

    [Template("Match/OpponentSkippedRound")]
    public static SceneObject MakeOpponentSkippedRound() => Notice("SkippedRound", "match_round_skipped", CheerClips.ShortNotice);

    [Template("Match/OutOfTime")]
    public static SceneObject MakeOutOfTime() => Notice("OutOfTime", "match_out_of_time", CheerClips.Notice);

    private static SceneObject Notice(string name, string term, Clip clip)
    {
        var message = Headlines.Make();
        message.Key = term;
        return new SceneObject(name)
        {
            CardDim.Make(),
            Words("Message", 0, message),
            new ClipPlayer(clip) { PlaysAtOnce = true },
        };
    }

    private static SceneObject Shining()
    {
        var card = CardDim.Make();
        // Added to the dim and not beside it, because the clip turns Dim/Rays and the dim's mask
        // cuts the rays at the card's edge. Their middle is the card's: -349 + 700 = 351, half of
        // 702.
        card.Add(Rays.Make(Box.At(-349, -333, 1400, 1400)));
        return card;
    }

    private static SceneObject Words(string name, float angle, Text words)
    {
        // Two objects, as the clip scales the outer one by its name, while the tilt and the scale
        // of Headlines.Fit belong to the text within. On a single object the clip would overwrite
        // the fitted size.
        var made = new SceneObject(name, Box.At(55, 435, 640, 160)) { new SceneObject("Words") { words } };
        words.Box.Angle = angle;
        return made;
    }
}
