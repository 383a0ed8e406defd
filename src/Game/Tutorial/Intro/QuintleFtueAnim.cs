/*
 * Fills in and drives the animated scoring of three words. Start runs Initialize, which takes the
 * starting amount from the score text, spells the words onto the tiles and only then plays the
 * clip. The clip's calls come back as the AddWordScore steps, which share TweenScore and
 * currentAmount, and as PlayLettersBloop, which sounds one tile after another.
 */
using System.Globalization;

/// <summary>Before the first match: three words are laid, and their points are counted up. Its clip calls the steps.</summary>
public sealed class QuintleFtueAnim : SceneComponent
{
    public const string ScoreTag = "tutorialScoreText";

    private const float WordSeconds = 0.45f;

    private Text scoreText = null!;
    private Tween? counting;
    private float currentAmount;

    public required ClipPlayer Clips { get; init; }

    /// <summary>The tiles of the words of three, five and six letters.</summary>
    public required IReadOnlyList<LetterTile[]> Words { get; init; }

    public void Initialize()
    {
        scoreText = Find.Tag(ScoreTag)!.Get<Text>()!;
        currentAmount = int.Parse(scoreText.Content, CultureInfo.InvariantCulture);
        foreach (var tiles in Words)
        {
            // Zip ends with the shorter side, so tiles beyond the last letter stay as they are.
            // Three tiles read generic_word_3_letters.
            foreach (var (tile, letter) in tiles.Zip(Texts.Get($"generic_word_{tiles.Length}_letters")))
            {
                tile.Letter = $"{letter}";
            }
        }

        Clips.Play();
    }

    public void AddWordScoreThree() => TweenScore(8, WordSeconds);

    public void AddWordScoreFive() => TweenScore(40, WordSeconds);

    public void AddWordScoreSix() => TweenScore(36, WordSeconds);

    public void AddWordScoreQuintle() => TweenScore(100, 1.3f);

    /// <param name="amount">A number, as clips hand it over.</param>
    public void PlayLettersBloop(string amount) => Run(Bloops(int.Parse(amount, CultureInfo.InvariantCulture)));

    protected override void Start() => Initialize();

    private static IEnumerable<Wait?> Bloops(int amount)
    {
        for (var i = 0; i < amount; i++)
        {
            AudioManager.instance?.PlaySound("TileDown", i);
            yield return Wait.Seconds(0.09f);
        }
    }

    private void TweenScore(int points, float time)
    {
        // The next count starts from the amount reached, not from the old target, so points add up
        // in full only when each count has run out: from 0, 8 + 40 + 36 + 100 gives 184.
        counting?.Stop();
        AudioManager.instance?.RepeatPlayOverTime("Onb_ScoreCounter", time, 0.06f, 0, AudioSourceChannel.Teritary, 0.8f, 1, 0.03f);
        counting = Object.Count(currentAmount, currentAmount + points, time, amount =>
        {
            currentAmount = amount;
            scoreText.Content = $"{(int)amount}";
        }).With(Ease.Linear);
    }
}
