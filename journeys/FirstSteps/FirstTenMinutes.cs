/*
 * Checks the guided first match in detail, down to when the pointing hand appears, and then the
 * way from home to a match without the guide. PlayFirstMatch makes mistakes on purpose to see how
 * the guide reacts, and hands over to WordRobot once the player is free. After a kill and a new
 * start, Play follows the guide through the gems and the road. Follow wraps Pupil.FollowUntil and
 * adds pictures. Several checks depend on exact waits, so an extra pause between them can break
 * the story.
 */
using Engine;
using Game.Analytics;
using Global;

namespace Journeys;

/// <summary>The first match at the guide's hand, its challenge with the starter gems, the road, and the way to other players.</summary>
public sealed class FirstTenMinutes : Journey
{
    private static NpcGuideHand GuideHand => NpcGuideManager.getInstance().GuideHand;

    public override void Play(Table table)
    {
        var robin = table.JoinAsNewcomer().AcceptTermsAndLanguage();
        PlayFirstMatch(robin);
        // Joining again from the same folder shows that the finished first match was saved.
        robin = table.Join(dataFolder: table.Kill(robin));
        robin.Until("the first match doesn't come again", () => robin.Stage.Scenes.Active == SceneNames.Home);

        var pupil = new Pupil(robin);
        // Has to be read before the guide goes on, as the ten gems are measured against it.
        var gems = Purse.Gems.Amount;
        Follow(robin, pupil, "the gems are announced", () => pupil.Step.Contains("10 gems"));
        robin.Expect("and given", Purse.Gems.Amount == gems + 10);
        robin.Expect("the guide is the opponent", LocalProfileManager.Instance.GetDisplayUserForCurrentMatch().DisplayName == "Tobiro");
        Follow(robin, pupil, "the start button is framed", () => pupil.Step.StartsWith("areaHomeStartButton", StringComparison.Ordinal));
        robin.Expect("the road's first prize was claimed", UserStateUtil.Data is { CurrentLevel: 2, ClaimedProgressionRoadReward: true });
        robin.Tap("Play");
        robin.Until("a match begins", () => robin.Stage.Scenes.Active == SceneNames.Match && Hand.IsMyTurn, 40);
        robin.Expect("without the guide", UserStateUtil.Data.CompletedMenuMatchTutorial && !TutorialManager.Instance.IsGuiding);
    }

    private static void PlayFirstMatch(Player robin)
    {
        var (pupil, hand) = (new Pupil(robin), new Hand(robin));
        robin.Until("the points are counted", () => robin.Sees(QuintleFtueAnim.ScoreTag)?.Get<Text>()!.Content == "184");
        robin.Picture("intro");
        robin.Until("the guide asks for a word", () => pupil.Step != "");
        robin.Expect("within twenty seconds of the start", Base.Clock.Current.GameTime < 20);
        robin.Expect("only the tiles take clicks", robin.IsOpen(hand.InTray('S').Object) && !robin.IsOpen(robin.Sees("Swap")!));
        // Two looks enclose the five seconds: at 4.8 the hand must still be away, and 0.9 later,
        // at about 5.7, it must be there.
        robin.Wait(4.8f);
        robin.Expect("the hand waits five seconds", !GuideHand.IsActive);
        robin.Wait(0.9f);
        robin.Expect("then it shows the first letter", GuideHand.IsActive && hand.InTray('S').Box.CoversCanvasPoint(GuideHand.Box.Position));
        robin.Picture("hand");
        // SMILES with its last two letters exchanged: the first four are right, and the S at index
        // 4 stands where the E belongs. That is the tile the hand has to point at later.
        robin.Type("smilse");
        robin.Wait(1);
        robin.Expect("a wrong word sends the hand away, and nothing more", !GuideHand.IsActive && robin.Reads("Let’s make a word"));
        // With the second already waited this makes 5.5 since the wrong word, again just beyond
        // the hand's five seconds.
        robin.Wait(4.5f);
        robin.Expect("later it shows what to take back", GuideHand.IsActive && hand.InRack(4).Box.CoversCanvasPoint(GuideHand.Box.Position));

        Follow(robin, pupil, "the points are framed", () => pupil.Step.StartsWith("areaScoreboardScoreSix", StringComparison.Ordinal));
        robin.Press(Key.Backspace);
        robin.Expect("the keyboard takes no tile back that the guide keeps", Hand.Word == "SMILES");
        robin.Tap(System.Numerics.Vector2.Zero);
        robin.Until("a click beside them calls the hand", () => GuideHand.IsActive, 1);

        Follow(robin, pupil, "the third round is the player's own", () => !ScreenBlockerManager.getInstance().IsBlocking && Hand.IsMyTurn);
        // Six letters where five fit. Taking back the E at index 4 leaves PLANT, so the hint must
        // go and the word can be laid.
        hand.Spell("PLANET");
        robin.Until("a word that fits no line is called too long", () => robin.Reads("5 letters"), 2);
        robin.Wait(0.6f);
        robin.Picture("too-long");
        robin.Tap(hand.InRack(4).Object);
        robin.Until("until it fits", () => !robin.Reads("5 letters"), 2);
        hand.Lay();
        var robot = new WordRobot(robin);
        // The third word was laid by hand, so these two rounds are the fourth and fifth, which
        // fill the card.
        robot.PlayRound();
        robot.PlayRound();
        robin.Until("the full card is celebrated", () => robin.Sees("RoldoBonus") != null, 5);
        robin.Wait(2);
        robin.Expect("with nothing before it", robin.Sees("SkipTutorial") == null);
        robin.Picture("full-card");

        Follow(robin, pupil, "the player is home", () => robin.Stage.Scenes.Active == SceneNames.Home);
        // The values must be 0 to 18 in this order; a step that is missing, repeated or early
        // fails the comparison.
        var steps = Reports.Current.Named("TutorialFunnel").Select(step => $"{step["TotalTutorialStepValue"]}");
        robin.Expect("each step was reported once", steps.SequenceEqual(Enumerable.Range(0, 19).Select(step => $"{step}")));
    }

    /// <summary>With a picture of each step.</summary>
    private static void Follow(Player robin, Pupil pupil, string what, Func<bool> isSo)
    {
        var shown = "";
        // The picture is taken inside the condition, so it comes before the guide is followed any
        // further.
        pupil.FollowUntil(what, () =>
        {
            // An empty step means that nothing is being shown, and a step already pictured is
            // passed over.
            if (robin.Table.TakesPictures && pupil.Step is not "" and var step && step != shown)
            {
                robin.Wait(0.6f);
                // Read again after the wait, because the step may have changed meanwhile. The
                // picture then shows the new one, which must not be taken twice.
                shown = pupil.Step;
                // The real time in four digits, such as step-0042, keeps the pictures in order.
                robin.Picture($"step-{Base.Clock.Current.RealTime:0000}");
            }

            return isSo();
        });
    }
}
