/*
 * Shows the current puzzle on the card and keeps the gem count up to date. GTWController calls
 * BeginNewRound when the model has moved to a round, and ShowImage when the word is found.
 * ShowImage returns its length, and the controller waits that long before it goes on. The gems
 * follow the purse through an event and don't depend on the rounds.
 */
using Game.Puzzle;

namespace GuessTheWord;

/// <summary>The picture to guess, the round, and the player's gems.</summary>
public sealed class GTWClueCanvasScript : SceneComponent
{
    /// <summary>
    /// Matches the moment in the reveal clip when the tint starts to fade.
    /// </summary>
    private const float BeforeColours = 0.4f;

    public required Text Title { get; init; }

    public required Text Round { get; init; }

    public required Picture Ground { get; init; }

    public required Picture ClueImage { get; init; }

    public required SceneObject QuestionMark { get; init; }

    public required SolvedClue Solved { get; init; }

    public required Balance Gems { get; init; }

    public required Button AddGems { get; init; }

    public required Particles Confetti { get; init; }

    public required ClipPlayer Clips { get; init; }

    private static GTWModel Puzzle => GTWModel.getInstance();

    /// <summary>
    /// The shop opens only when the connection check answers yes.
    /// </summary>
    public static void AddGemsClick()
    {
        if (ConnectionManager.HasConnectionElsePopup())
        {
            PopupManager.Instance?.ShowShopPopup();
        }
    }

    public void BeginNewRound()
    {
        Log.Info("[GTW] Begin new round ");
        SceneMusic.EndTune();
        var puzzle = Puzzle.GetCurrentPuzzle();
        // Must come before the names change below, as it is given the ground and the picture of
        // the last puzzle. The first round has none to show.
        if (Puzzle.currentRound > 1)
        {
            Solved.Show(Ground, ClueImage, ClueClips.Intro.Length);
        }

        (Ground.Name, ClueImage.Name) = (puzzle.Ground, puzzle.Sprite);
        // The parent is moved, not the picture, so the question mark goes with it; the mark's own
        // box is measured inside that parent.
        ClueImage.Object.Parent!.Box.CopyFrom(ClueLook.PlaceOf(puzzle));
        QuestionMark.Box.CopyFrom(ClueLook.MarkOf(puzzle));
        Title.Key = "puzzle_question";
        Round.Translate("round_of_text", Puzzle.currentRound, Puzzle.Rounds);
        // Undoes what the last reveal left behind, such as the faded tint, the hidden mark and the
        // golden rack, before the new clue comes in.
        Clips.Sample(ClueClips.Reveal, 0);
        Clips.Play(Puzzle.currentRound == 1 ? ClueClips.FirstIntro : ClueClips.Intro);
        Clips.Queue(ClueClips.Breathe);
    }

    /// <summary>Lets the colours come; says how many seconds the show takes.</summary>
    public float ShowImage()
    {
        Log.Info("[GTW] Show image");
        Title.Key = "puzzle_solved";
        // The word may be found while the clue is still coming in, so ground and clue are put in
        // their final places first.
        Clips.Sample(ClueClips.Intro, ClueClips.Intro.Length);
        Clips.Play(ClueClips.Reveal);
        // Music and confetti wait for the colours instead of starting with the clip.
        After(BeforeColours, () =>
        {
            SceneMusic.PlayTune("OutroMusicWin", Object);
            Confetti.Burst(70);
        });
        return ClueClips.Reveal.Length;
    }

    protected override void Wake()
    {
        // The first amount is set directly, so opening the card neither counts up nor plays a
        // sound.
        Gems.Amount = Purse.Gems.Amount;
        Purse.Gems.Changed += WhileAlive(UpdateDiamondsText);
        AddGems.Clicked += AddGemsClick;
    }

    private void UpdateDiamondsText()
    {
        // Compares with the amount on show, so it must come before CountTo. Spending changes the
        // number without the sound.
        if (Purse.Gems.Amount > Gems.Amount)
        {
            AudioManager.instance?.PlaySound("LootBoxItemGetGem");
        }

        Gems.CountTo(Purse.Gems.Amount, 0.5f);
    }
}
