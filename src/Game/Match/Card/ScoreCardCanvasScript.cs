/*
 * Builds both players' score cards from the match model and keeps them in step with it.
 * BeginNewMatch makes one line sprite for each ScoreLineData and, for the local player
 * (scoreLines1), an overlay line with badges and collectibles. Later calls redraw from those same
 * data objects or find a sprite by comparing its scoreLine, so the model has to change before a
 * redraw is asked for. Letters and overlays are refreshed separately, through UpdateScoreLines and
 * UpdateCollectibleLines.
 */
using Game.Match.Card;

namespace MatchMain;

/// <summary>Both players' score cards, side by side on one sliding layer.</summary>
public sealed partial class ScoreCardCanvasScript : MatchPiece<ScoreCardCanvasScript>, ITakesDrag
{
    /// <summary>
    /// Entry i shows Match.scoreLines1[i]; MakeLines fills both lists in the model's order.
    /// </summary>
    private readonly List<ScoreLineSprite> scoreLineSprites1 = [];
    private readonly List<ScoreLineSprite> scoreLineSprites2 = [];
    /// <summary>
    /// Runs parallel to scoreLineSprites1; the opponent's lines have no overlay.
    /// </summary>
    private readonly List<SlotOverlayLineSprite> overlayLines = [];
    private readonly CollectibleAnimParams collectibleAnimParams = new();

    public required CardSheet Sheet { get; init; }

    /// <summary>Carries both cards.</summary>
    public required SceneObject Sliding { get; init; }

    public required SceneObject PlayerCard { get; init; }

    public required SceneObject OpponentCard { get; init; }

    /// <summary>Cuts off what of the cards lies beside the sheet.</summary>
    public required Mask SlideMask { get; init; }

    public required ClickArea PlayerTab { get; init; }

    public required ClickArea OpponentTab { get; init; }

    public required Chip RoundLabel { get; init; }

    private static MatchModel Match => MatchModel.getInstance();

    /// <summary>
    /// Evaluated anew on each use, so it follows the lists when they are rebuilt.
    /// </summary>
    private IEnumerable<ScoreLineSprite> Lines => scoreLineSprites1.Concat(scoreLineSprites2);

    /// <summary>
    /// A missing report also counts as having an opponent, because null differs from
    /// OpponentType.None.
    /// </summary>
    private static bool HasOpponent => CurrentMatch.Report?.Opponent != OpponentType.None;

    protected override void Wake()
    {
        base.Wake();
        Timer.Object.Active = false;
        PlayerTab.Clicked += () => TabClicked(watchMe: true);
        OpponentTab.Clicked += () => TabClicked(watchMe: false);
        // UpdateWord asks the dictionary for letter values again, so a redraw is enough after a
        // change of language.
        Texts.Current.LanguageChanged += WhileAlive(UpdateScoreLines);
    }

    /// <summary>
    /// Animations and the list of tiles are dealt with first, since MakeLines destroys the lines
    /// they may still refer to.
    /// </summary>
    public void BeginNewMatch()
    {
        AbortAnimations();
        tileSprites.Clear();
        MakeLines(PlayerCard, Match.scoreLines1, scoreLineSprites1);
        MakeLines(OpponentCard, Match.scoreLines2, scoreLineSprites2);
        MakeOverlays();
        OpponentCard.Active = HasOpponent;
        ShowCards();
        OpponentTab.Object.Active = PlayerTab.Object.Active = HasOpponent;
        Sheet.HasMiddleTab = !HasOpponent;
        PrepareTimer();
        // Has to follow MakeLines, whose Setup leaves the slots blank; this brings back a
        // previewed word or revealed hint letters when a match is resumed.
        UpdateScoreLines();
    }

    /// <summary>The line on either card that shows this one.</summary>
    public ScoreLineSprite? LineOf(ScoreLineData? line) => Lines.FirstOrDefault(sprite => sprite.scoreLine == line);

    /// <summary>
    /// There are as many rounds as lines. Before the first round currentRound may be 0, which is
    /// shown as 1: with 5 lines the numbers are 1 and 5.
    /// </summary>
    public void UpdateRoundNumText() =>
        RoundLabel.Text.Translate("round_of_text", Math.Max(1, Match.currentRound), Match.scoreLines1.Count);

    public void BeginNewRound()
    {
        UpdateRoundNumText();
        SetView(watchMe: true, isSlow: true);
    }

    /// <summary>Draws every line of both players anew.</summary>
    public void UpdateScoreLines()
    {
        foreach (var line in Lines)
        {
            line.UpdateWord();
        }
    }

    /// <summary>
    /// Refreshes the multiplier badges, not the collectibles. The line passed in keeps its badges
    /// as they are; null skips none.
    /// </summary>
    public void UpdateCollectibleLines(ScoreLineData? lineToSkip)
    {
        foreach (var line in overlayLines)
        {
            if (line.scoreLine != lineToSkip)
            {
                line.UpdateWord();
            }
        }
    }

    public void DisplayCollectibles(bool shouldAnimate)
    {
        for (var i = 0; i < overlayLines.Count; i++)
        {
            // The line's index serves as its step in the stagger, so lower lines start later.
            overlayLines[i].DisplayCollectibles(shouldAnimate, collectibleAnimParams, i);
        }
    }

    /// <summary>
    /// Does nothing when no overlay shows the line, as with a line of the opponent.
    /// </summary>
    public void AddNewCollectible(ScoreLineData line, int slot) =>
        overlayLines.Find(overlay => overlay.scoreLine == line)?.AddNewCollectible(slot, collectibleAnimParams);

    public void ShowHintEffect(ScoreLineData hintLine)
    {
        foreach (var line in scoreLineSprites1)
        {
            line.ShowHintEffectTest(hintLine);
        }
    }

    /// <summary>Tells what filling the whole card is worth.</summary>
    public void ShowRoldoPopup()
    {
        AnalyticsInterface.Instance.OnQuintleTooltipShown();
        PopupManager.Instance?.ShowHintQuintlePopup();
        TutorialManager.Instance.AddOrModifyCurrentStepConditions(TutorialTerms.TRIGGER_QUINTLE_GUIDE_CLICKED);
        AudioManager.instance?.PlaySound("UIClickForward");
    }

    /// <summary>A routine for whoever wants to wait for it.</summary>
    public IEnumerable<Wait?> Shake()
    {
        for (var frame = 0; frame < 40; frame++)
        {
            // The upper bound of Next is exclusive, so each axis moves by -8 to 8.
            Box.Shift = new(Random.Shared.Next(-8, 9), Random.Shared.Next(-8, 9));
            yield return null;
        }

        // Puts the box back in place, so the routine has to be run to its end.
        Box.Shift = default;
    }

    /// <summary>
    /// Replaces the lines of one card. Reading sprites[i] straight after Add relies on DestroyAll
    /// leaving the list empty.
    /// </summary>
    private static void MakeLines(SceneObject card, List<ScoreLineData> lines, List<ScoreLineSprite> sprites)
    {
        sprites.DestroyAll();
        card.Box.Scale = new(ScoreLineLook.ScaleFor(lines.Count));
        for (var i = 0; i < lines.Count; i++)
        {
            var line = ScoreLineLook.Make(i, lines[i].maxLetterCount);
            card.Add(line);
            sprites.Add(line.Get<ScoreLineSprite>()!);
            sprites[i].SetScoreLineData(lines[i], i);
            sprites[i].Setup();
        }
    }

    /// <summary>
    /// Uses the same index and slot count as the lines, so both get the same box, and hangs under
    /// PlayerCard to slide and shrink with it. Collectibles stay hidden until DisplayCollectibles
    /// is called.
    /// </summary>
    private void MakeOverlays()
    {
        overlayLines.DestroyAll();
        for (var i = 0; i < Match.scoreLines1.Count; i++)
        {
            var overlay = SlotOverlayLook.Make(i, Match.scoreLines1[i].maxLetterCount);
            PlayerCard.Add(overlay);
            overlayLines.Add(overlay.Get<SlotOverlayLineSprite>()!);
            overlayLines[i].Setup();
            overlayLines[i].SetScoreLineData(Match.scoreLines1[i], i);
        }
    }
}
