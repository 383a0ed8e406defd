/*
 * Shows the multiplier badge and the collectibles over one slot. SetData copies what the line
 * holds for this position, and the display methods work from that copy, so it must be called again
 * when the line's bonus or collectibles change. The badge follows the letter tried out here, with
 * isMultiplierShown keeping its clips from being repeated; collectibles depend on the active
 * collection event and on the word already played.
 */
namespace MatchMain;

/// <summary>What lies over one slot of the player's lines.</summary>
public sealed class SlotOverlaySprite : SceneComponent
{
    /// <summary>
    /// Opacity of a collectible that has not been collected yet.
    /// </summary>
    private const float Waiting = 0.8f;

    private TileType bonus;
    private int letterPos;
    private int collectiblesToShow;
    /// <summary>
    /// True between the clips that show and hide the badge; a slot without a bonus leaves it false.
    /// </summary>
    private bool isMultiplierShown;

    public required BonusMark Multiplier { get; init; }

    public required ClipPlayer MultiplierAnim { get; init; }

    /// <summary>Up to three things that a collection event has put here.</summary>
    public required IReadOnlyList<Picture> Collectibles { get; init; }

    public required ClipPlayer CollectiblesAnim { get; init; }

    /// <summary>
    /// Null while no collection event with fitting content is active; sounds and animations are
    /// then left out.
    /// </summary>
    private static CollectionTheme? Theme =>
        CollectionEventMethods.Get().GetActiveEventContent<CollectionEventContent>()?.Theme;

    public void Setup()
    {
        var picture = CollectibleLook.Picture(Theme);
        foreach (var collectible in Collectibles)
        {
            collectible.Name = picture;
            collectible.Object.Active = false;
        }
    }

    /// <summary>
    /// The position must exist in both the bonuses and the collectibles of the line. Nothing is
    /// redrawn here.
    /// </summary>
    public void SetData(ScoreLineData line, int pos)
    {
        bonus = line.bonuses[pos];
        collectiblesToShow = line.collectibles[pos];
        letterPos = pos;
    }

    /// <summary>Says what the bonus does to the letter that is tried out here; null takes it away.</summary>
    public void AnimateMultiplierValue(string? letter)
    {
        // Swapping one letter for another while the badge is up matches neither branch, so no clip
        // is started again.
        if (letter != null && !isMultiplierShown)
        {
            Multiplier.Bonus = BonusSquares.Of(bonus);
            // Without a bonus the flag stays false, so taking the letter away later plays no hide
            // clip either.
            if (Multiplier.Bonus != null)
            {
                isMultiplierShown = true;
                MultiplierAnim.Play(OverlayClips.ShowMultiplier);
            }
        }
        else if (letter == null && isMultiplierShown)
        {
            isMultiplierShown = false;
            MultiplierAnim.Play(OverlayClips.HideMultiplier);
        }
    }

    /// <summary>A tile lands on the bonus.</summary>
    public void PlayMultiplierAnim()
    {
        // Cleared so that a later null letter does not start the hide clip over the commit clip.
        isMultiplierShown = false;
        // Set again because the badge may not have been shown by a preview before the tile lands.
        Multiplier.Bonus = BonusSquares.Of(bonus);
        MultiplierAnim.Play(OverlayClips.CommitMultiplier);
    }

    /// <summary>A tile lands on collectibles.</summary>
    public void PlayCollectedAnim()
    {
        if (Theme is { } theme)
        {
            CollectiblesAnim.Play();
            Play(CollectibleLook.CollectedSound(theme));
        }
    }

    /// <summary>
    /// Without animation, a collectible is hidden if the word reaches this slot: 4 letters cover
    /// positions 0 to 3, so at position 3 it is hidden and at position 4 it shows. A null word
    /// covers nothing. Pictures beyond the number to show are left untouched.
    /// </summary>
    public void DisplayCollectibles(
        bool shouldAnimate, CollectibleAnimParams animParams, int step, string? existingWord)
    {
        for (var i = 0; i < Collectibles.Count; i++)
        {
            if (shouldAnimate)
            {
                // The wait grows with the step: with a stagger of 0.1, step 2 starts after 0.6.
                CreateAnim(Collectibles[i].Object, i, animParams, animParams.animStagger * step + 0.4f);
            }
            else if (i < collectiblesToShow)
            {
                // What lay under a word has flown away with it.
                Collectibles[i].Object.Active = !(existingWord?.Length > letterPos);
                Collectibles[i].Object.Opacity = Waiting;
            }
        }
    }

    private static void Play(string? sound, float volume = -1)
    {
        if (sound != null)
        {
            AudioManager.instance?.PlaySound(sound, AudioSourceChannel.Primary, volume);
        }
    }

    /// <summary>
    /// The threshold is the picture's index: with 2 collectibles, pictures 0 and 1 appear and
    /// picture 2 is switched off.
    /// </summary>
    private void CreateAnim(SceneObject collectible, int threshold, CollectibleAnimParams animParams, float delay)
    {
        if (Theme is not { } theme)
        {
            return;
        }

        collectible.Count(1, animParams.animPeakScale, animParams.animDuration, scale => collectible.Box.Scale = new(scale))
            .With(animParams.animScaleCurve)
            .Delay(delay)
            .OnStart(() =>
            {
                // Decided when the delay is over, so a SetData made in the meantime still counts.
                collectible.Active = threshold < collectiblesToShow;
                collectible.Opacity = Waiting;
                if (collectible.Active)
                {
                    // Runs for each picture that appears, so several in one slot each ask for the
                    // sound.
                    Play(CollectibleLook.AddedSound(theme), 0.25f);
                }
            });
    }
}
