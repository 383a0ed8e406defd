/*
 * Leads the player through a match as one long sequence of yielded waits, made of four parts run
 * in turn. A guided stretch blocks or dims the screen, lets the guide speak, opens an area, waits
 * for a trigger on Manager's current step and reports the step reached. Words go through
 * UntilSpelled and score lines through UntilPlayedOn, which open their area before they wait. The
 * last part ends the guidance and runs two helper routines beside the match until the outro shows.
 */
using MatchMain;
using static TutorialTerms;

namespace Game.Tutorial;

/// <summary>The first match: a word is built and played, a second one grows by two swaps, and the player does the rest.</summary>
internal sealed class FirstGameTutorial : Lesson
{
    private const float SecondsToFirstHand = 5;
    /// <summary>
    /// An index into scoreLines1, not a number of letters; it picks the line whose score the guide
    /// names.
    /// </summary>
    private const int LineOfSix = 3;
    private const float OverUsedLines = 0.575f;

    private static string FirstWord => Texts.Get("new_tutorial_word_one");

    /// <summary>
    /// Concat is lazy: a part's body starts only when the part before it has run out, so texts and
    /// match state are read at that moment and not when the sequence is made.
    /// </summary>
    public IEnumerable<Wait?> Sequence() => PlayFirstWord().Concat(LearnToSwap()).Concat(GrowTheWord()).Concat(PlayToTheEnd());

    /// <summary>
    /// The step has the same number within the section and in the overall count, so no offset is
    /// added as in RoadTutorial.
    /// </summary>
    private static void Reached(string step, int number) => Manager.SendTutorialStageAnalytic(Section.Game, step, number, number);

    /// <summary>
    /// The pattern also fails on a null instance, so the wait simply goes on while there is no
    /// match model.
    /// </summary>
    private static Wait UntilTilesAreDealt() =>
        Wait.Until(() => MatchModel.getInstance() is { roundStage: MatchModel.RoundStage.swapping, lockState: MatchModel.LockState.unlocked });

    /// <summary>
    /// Loops without end once the hand is shown, so whoever runs it has to stop it. The places are
    /// read once, before the first click, and do not follow tiles that move later.
    /// </summary>
    private static IEnumerable<Wait?> SpellWithHand(string word)
    {
        var tiles = TileCanvasScript.getInstance().TileSprites.OfType<TileSprite>().ToList();
        var places = new List<Vector2>();
        foreach (var letter in word)
        {
            // A letter without a tile ends the sequence before the hand appears, so half a word is
            // never demonstrated.
            if (tiles.Find(tile => tile.tileData?.letter == $"{letter}") is not { } next)
            {
                yield break;
            }

            // A tile is used up once it is found, so a word with a double letter, such as SEE,
            // sends the hand to two different E tiles.
            tiles.Remove(next);
            places.Add(next.Box.CanvasMiddle);
        }

        Guide.GuideHand.Appear(places[0]);
        yield return Seconds(0.5f);
        for (var i = 1; ; i++)
        {
            Guide.GuideHand.Click();
            yield return Seconds(0.5f);
            // The remainder brings the hand back to the start: with 6 places, i runs from 1 to 5
            // and then 6 % 6 gives place 0.
            Guide.GuideHand.GoToPos(places[i % places.Count], 0.5f);
            yield return Seconds(0.5f);
        }
    }

    private IEnumerable<Wait?> PlayFirstWord()
    {
        Reached("Start", 0);
        Screen.BlockEverything();
        yield return Seconds(3);
        yield return UntilTilesAreDealt();
        Screen.SetSkipTutorialActive(GameData.Instance.ProgressionSettings.AllowSkipTutorial);
        Screen.DimBackground();
        Guide.ShowNpcChat(NpcPosition.Top, Texts.Get("new_tutorial_start_smiles"), word: FirstWord);
        yield return Seconds(0.25f);
        OfferHand(SecondsToFirstHand, SpellWithHand(FirstWord));
        yield return UntilSpelled(FirstWord);
        Reached("MadeSmiles", 1);
        Guide.HideNpcChat();
        yield return LookAround();

        Say(NpcPosition.Bottom, "new_tutorial_select_row", tap: true);
        yield return Seconds(1);
        Screen.HighlightArea(TAG_AREA_SCOREBOARD_SCORE_ALL);
        yield return UntilClickAnywhere();
        Reached("SmilesExplanation", 2);
        yield return LookAround();

        Guide.ReshowNpcChat(Texts.Get("tutorial_select_row_two", MatchModel.getInstance().scoreLines1[LineOfSix].score));
        yield return Seconds(0.25f);
        yield return UntilPlayedOn(TAG_AREA_SCOREBOARD_SCORE_SIX);
        Reached("PlayedSmiles", 3);
        Guide.HideNpcChat();
        ClearAndBlock();
        yield return Seconds(4);
        yield return UntilTilesAreDealt();
    }

    private IEnumerable<Wait?> LearnToSwap()
    {
        Screen.DimBackground();
        yield return Seconds(0.5f);
        Say(NpcPosition.Top, "tutorial_learn_swap", tap: true);
        yield return Seconds(1);
        yield return UntilClickAnywhere();
        Reached("ContinueLearnSwap", 4);

        // AskFor returns the very word it shows, so the bubble and the requirement below cannot
        // differ in any language.
        var word = AskFor("tutorial_select_letters_new", "tutorial_word_two");
        yield return Seconds(0.5f);
        yield return UntilSpelled(word);
        Reached("MadeBear", 5);
        yield return LookAround();

        SayNext("tutorial_hold_here", tap: true);
        Screen.HighlightArea(TAG_AREA_RACK);
        yield return Seconds(1);
        yield return UntilClickAnywhere();
        Reached("ContinueLearnHoldLetters", 6);
        ClearAndBlock();
        yield return Seconds(0.5f);

        SayNext("tutorial_swap");
        Screen.DimBackground();
        yield return Seconds(0.5f);
        OpenOnly(TAG_AREA_SWAP_BUTTON);
        yield return UntilWithHandOn(TAG_AREA_SWAP_BUTTON, TRIGGER_SWAP_CLICKED);
        Reached("Swapped", 7);
        ClearAndBlock();
        yield return Seconds(1);
    }

    private IEnumerable<Wait?> GrowTheWord()
    {
        var word = AskFor("tutorial_make_brave_new", "tutorial_word_three");
        Screen.DimBackground();
        yield return Seconds(0.5f);
        yield return UntilSpelled(word);
        Reached("MadeBrave", 8);
        ClearAndBlock();
        yield return Seconds(1);

        SayNext("tutorial_do_better");
        Screen.DimBackground();
        yield return Seconds(0.5f);
        OpenOnly(TAG_AREA_SWAP_BUTTON);
        // Waits with plain Until, where the first swap went through UntilWithHandOn.
        yield return Until(TRIGGER_SWAP_CLICKED);
        Reached("SwappedAgain", 9);
        yield return LookAround();

        SayNext("tutorial_swaps_info_new", tap: true);
        yield return Seconds(1);
        yield return UntilClickAnywhere();
        Reached("ContinueSwapsTip", 10);

        word = AskFor("tutorial_make_bravest_new", "tutorial_word_four");
        yield return Seconds(0.25f);
        yield return UntilSpelled(word);
        Reached("MakeBravest", 11);
        Guide.HideNpcChat();
        yield return LookAround();

        yield return UntilPlayedOn(TAG_AREA_SCOREBOARD_SCORE_SEVEN);
        Reached("SubmitBravest", 12);
        ClearAndBlock();
        yield return Seconds(4);
    }

    private IEnumerable<Wait?> PlayToTheEnd()
    {
        Screen.DimBackground();
        Say(NpcPosition.Middle, "new_tutorial_continue_first_game", tap: true);
        yield return Seconds(0.5f);
        yield return UntilClickAnywhere();
        Reached("ClickedContinueTobiro", GAME_TUTORIAL_LAST_GUIDED_STEP);
        Leave();

        // Both helpers run beside this sequence. The one for long words loops for ever, so it must
        // be stopped when the outro shows; the bubble is hidden afterwards because stopping may
        // catch it while it is still up.
        var advice = Manager.Chapters.Run(SpeakUpAtLongWords());
        var lastWord = Manager.Chapters.Run(CelebrateUndisturbed());
        yield return Until(TRIGGER_OUTRO_SHOWN);
        advice.Stop();
        lastWord.Stop();
        Guide.HideNpcChat();
        Reached("FinishedFirstTutorialGame", 17);
        Screen.BlockEverything();
        // Repeated here because lastWord may have been stopped before it reached its own call.
        Screen.SetSkipTutorialActive(false);
        yield return Until(TRIGGER_OUTRO_HOME_SHOWN);

        // No dim falls on the first score.
        OpenOnly(TAG_AREA_OUTRO_HOME_BUTTON);
        yield return Until(TRIGGER_OUTRO_TO_HOME);
        Leave();
        Reached("PreparedForNextMatchFinish", 18);
        Manager.FinishFirstGameTutorial();
    }

    /// <summary>After the last word there is nothing to skip.</summary>
    private static IEnumerable<Wait?> CelebrateUndisturbed()
    {
        // No unused line left means that the last word has been played.
        yield return Wait.Until(() => MatchModel.getInstance().GetFirstUnusedScoreLine() == null);
        Screen.SetSkipTutorialActive(false);
    }

    /// <summary>The long lines are gone by now, and a good word that fits nowhere would just lie there.</summary>
    private static IEnumerable<Wait?> SpeakUpAtLongWords()
    {
        var match = MatchModel.getInstance();
        while (true)
        {
            yield return Wait.Until(IsTooLong);
            yield return Seconds(0.5f);
            // Asked again after half a second, so a word that was too long only for a moment
            // brings up no bubble.
            if (IsTooLong())
            {
                Guide.ShowNpcChat(NpcPosition.Floating, Texts.Get("tutorial_too_long", Room()), normalisedPosition: OverUsedLines);
                yield return Wait.While(IsTooLong);
                Guide.HideNpcChat();
            }
        }

        // The letters that the longest free line takes; used lines count as 0. With free lines for
        // 4 and 5 letters it gives 5, so a word of 6 is too long. With no free line it gives 0.
        // Max needs at least one line in the list.
        int Room() => match.scoreLines1.Max(line => line.IsUsed ? 0 : line.maxLetterCount);

        // An open settings menu counts as not too long, which also ends the wait below the bubble
        // and hides it.
        bool IsTooLong() => match.roundStage == MatchModel.RoundStage.swapping
            && match.GetCurrentBuildWord().Length > Room()
            && !MatchScreen.getInstance().SettingsMenuOpen;
    }

    private static string AskFor(string term, string wordTerm)
    {
        var word = Texts.Get(wordTerm);
        Guide.ReshowNpcChat(Texts.Get(term), word: word);
        return word;
    }

    /// <summary>Lets the player see what they have done before the dim comes back.</summary>
    private static Routine LookAround()
    {
        // Run as a routine of its own, so a caller can yield the whole second as one wait.
        return Manager.Chapters.Run(Steps());

        static IEnumerable<Wait?> Steps()
        {
            ClearAndBlock();
            yield return Seconds(0.5f);
            Screen.DimBackground();
            yield return Seconds(0.5f);
        }
    }

    /// <summary>Whoever sits before a wrong word is shown the tile to take back.</summary>
    private static Wait UntilSpelled(string word)
    {
        OpenOnly(TAG_AREA_RACK_AND_TRAY);
        // Set before the wait is made, since the condition below reads Manager.Step and would
        // otherwise judge the step before.
        Manager.ClearAllConditionsAndSetRequirements(TRIGGER_RACK_WORD, word);
        return Wait.Until(() =>
        {
            // Checked at each poll. OffersHand keeps a second hand from being offered while one is
            // on offer, and the wrong tile is the one found at that poll.
            if (!Manager.Step.IsMet && !Manager.Step.OffersHand && FirstWrongTile(word) is { } wrong)
            {
                OfferHand(SecondsToFirstHand, ClickOn(() => Guide.GuideHand.Appear(wrong.Box.CanvasMiddle)));
            }

            return Manager.Step.IsMet;
        });
    }

    /// <summary>
    /// Finds the first place where the built word leaves the wanted one. BRAKE against BRAVE agrees
    /// for 3 letters, so the tile at position 3 comes back. A right beginning such as BRA gives
    /// null, as 3 is not below its length, and so does an empty rack; BRAVES gives the surplus tile
    /// at position 5.
    /// </summary>
    private static TileSprite? FirstWrongTile(string word)
    {
        var built = MatchModel.getInstance().GetCurrentBuildWord();
        var right = built.AsSpan().CommonPrefixLength(word);
        return right < built.Length ? TileCanvasScript.getInstance().GetTileSpriteAtRackPos(right) : null;
    }

    private static Wait UntilPlayedOn(string line)
    {
        OpenOnly(line);
        return UntilWithHandOn(line, TRIGGER_WORD_SUBMITTED);
    }
}
