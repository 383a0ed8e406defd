/*
 * Builds the object tree of the score card and, as a separate template, the gem balance. Make
 * creates the parts that the script needs, places them in the tree and hands the same instances to
 * ScoreCardCanvasScript, which fills the two empty cards with lines when a match begins. Positions
 * are in the units of the enclosing object, so the lines on a card count from the card's corner.
 */
using MatchMain;

namespace Game.Match.Card;

/// <summary>The white sheet with both players' lines, and the pale tabs behind it.</summary>
internal static class ScoreCardLook
{
    /// <summary>
    /// Alpha 0x80 is 128 of 255, about half see-through.
    /// </summary>
    private static readonly SKColor PaleTab = SKColors.White.WithAlpha(0x80);

    [Template("Match/ScoreCard")]
    public static SceneObject Make()
    {
        var sheet = new CardSheet { Shadow = Shadows.ScoreCard with { Sigma = 12 } };
        var (playerTab, opponentTab) = (new ClickArea(), new ClickArea());
        // The opponent's card stands one CardStep to the right of the player's; both hang under
        // Sliding, so moving that one object moves them together.
        var (playerCard, opponentCard) = (CardAt("PlayerCard", 0), CardAt("OpponentCard", ScoreCardCanvasScript.CardStep));
        var sliding = new SceneObject("Sliding") { playerCard, opponentCard };
        // Starts switched off; the script holds it as SlideMask.
        var mask = new Mask { Radius = Radii.Panel, Enabled = false };
        var portrait = new SceneObject("OpponentPortrait", Box.At(564, 38, 80, 80));
        var label = new Chip();
        var timer = new Bar { Back = Colours.Track, Shadow = null };
        timer.Text.Font = Fonts.Name;
        var flash = new ClipPlayer(TimerClips.Flash);
        var card = new SceneObject("ScoreCard")
        {
            TabAt("PlayerTab", 92, playerTab),
            TabAt("OpponentTab", 410, opponentTab),
            portrait,
            new SceneObject("Sheet") { sheet },
            new SceneObject("Body", Box.At(24, 148, 702, 520)) { mask, sliding },
            new SceneObject("AllLines", Box.At(34, 176, 682, 478)) { Tag = TutorialTerms.TAG_AREA_SCOREBOARD_SCORE_ALL },
            RoundLabel(label),
            new SceneObject("Timer", Box.At(561, 387, 148, 44)) { timer, flash },
            new ScoreCardCanvasScript
            {
                Sheet = sheet,
                Sliding = sliding,
                PlayerCard = playerCard,
                OpponentCard = opponentCard,
                SlideMask = mask,
                PlayerTab = playerTab,
                OpponentTab = opponentTab,
                OpponentPortrait = portrait,
                RoundLabel = label,
                Timer = timer,
                TimerFlash = flash,
            },
        };
        // The tag covers the whole card, while the AllLines object carries its own tag for the
        // area of the lines alone.
        card.Tag = TutorialTerms.TAG_AREA_SCOREBOARD;
        return card;
    }

    /// <summary>
    /// The box is centred on the body, as 281 + 94 and 24 + 351 both give 375, and lies across its
    /// top edge at 148, reaching from 132 to 166. CardDim leaves a bright window near this place,
    /// so move both together.
    /// </summary>
    public static SceneObject RoundLabel(Chip label)
    {
        (label.Font, label.Text.Capitals) = (Fonts.Small, true);
        return new SceneObject("RoundLabel", Box.At(281, 132, 188, 34)) { label };
    }

    /// <summary>Stands on the upper right corner of a button that takes gems.</summary>
    [Template("Match/GemBalance")]
    public static SceneObject MakeGemBalance()
    {
        var chip = new Chip { Kind = ChipKind.Owned, Icon = "own/gem", IconSize = 20, Border = 3, Font = Fonts.Small };
        var burst = new PetalBurst();
        // Has a size but no place of its own; whoever adds it to a button must position it.
        var balance = new SceneObject("GemBalance", Box.Sized(80, 34))
        {
            chip,
            new SceneObject("Burst") { burst },
            new GemBalance { Chip = chip, Burst = burst },
        };
        balance.Tag = TutorialTerms.TAG_AREA_MATCH_GEMS;
        return balance;
    }

    /// <summary>Cards of many lines shrink towards their upper left corner.</summary>
    private static SceneObject CardAt(string name, float left) => new(name, Box.At(left, 0, 702, 520).HeldAt(0, 1));

    /// <summary>
    /// Reaches down to 174, which is 26 below the top of the body at 148, so its lower end runs in
    /// behind the card.
    /// </summary>
    private static SceneObject TabAt(string name, float left, ClickArea area) => new(name, Box.At(left, 24, 248, 150))
    {
        new Panel { Fill = PaleTab, Radius = 30 },
        area,
    };
}
