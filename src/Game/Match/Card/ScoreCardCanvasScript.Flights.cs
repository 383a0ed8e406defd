/*
 * Puts words on the score card, either at once for earlier rounds or by flying their tiles in.
 * AnimateTiles starts one staggered Fly per tile, each ending in Land, and schedules the line's
 * points for after the last landing. Both ways end in LieDown, which hands the slot over to the
 * tile. Every tile is kept in tileSprites for ClearTiles, and those in the air also in flying, so
 * that AbortAnimations can tell them apart.
 */
using Game.Match.Card;

namespace MatchMain;

/// <summary>Lays words on the card.</summary>
public sealed partial class ScoreCardCanvasScript
{
    /// <summary>
    /// Seconds added to the returned time after the points begin to show, so callers wait for more
    /// than the flight.
    /// </summary>
    private const float AfterPoints = 2.5f;

    private readonly List<TileSprite> tileSprites = [];
    /// <summary>
    /// Tiles that have a flight scheduled or running; each is in tileSprites as well.
    /// </summary>
    private readonly HashSet<TileSprite> flying = [];
    private Tween? pointsCall;

    public AnimParams OurAnimParams { get; set; } = new();

    public AnimParams TheirAnimParams { get; set; } = new() { Arc = 40 };

    /// <summary>Where the opponent's words come from.</summary>
    public required SceneObject OpponentPortrait { get; init; }

    /// <summary>Puts the tiles of an earlier round on their line at once.</summary>
    public void PlaceTilesOnScoreCard(int playerNum, IReadOnlyList<TileSprite> sprites, ScoreLineData line)
    {
        // A line that isn't on the card leaves the tiles untouched and unrecorded.
        if (LineOf(line) is not { } lineSprite)
        {
            return;
        }

        foreach (var sprite in sprites)
        {
            sprite.Object.Active = true;
            sprite.DisableRaycastTargets();
            tileSprites.Add(sprite);
            if (lineSprite.GetLetterBlockSprite(sprite.tileData.rackPos) is { } slot)
            {
                LieDown(sprite, lineSprite, slot);
            }
        }

        lineSprite.UpdateWord();
        lineSprite.ShowPointsScoreAnimFast();
    }

    /// <summary>Flies the player's word onto the card, in the seconds returned.</summary>
    public float AnimateOurTilesToScoreCard(IReadOnlyList<TileSprite> sprites, ScoreLineData line)
    {
        AudioManager.instance?.PlaySound("Disappear");
        AudioManager.instance?.PlaySound("FlyToBoard");
        var overlay = overlayLines.Find(overlay => overlay.scoreLine == line);
        return AnimateTiles(sprites, LineOf(line), overlay, OurAnimParams, isMe: true);
    }

    /// <summary>Flies the opponent's word onto the card, in the seconds returned.</summary>
    public float AnimateOpponentTilesToScoreCard(IReadOnlyList<TileSprite> sprites, ScoreLineData line)
    {
        AudioManager.instance?.PlaySound("FlyToBoard");
        foreach (var sprite in sprites)
        {
            // Fly takes its start from the tile's position, so this must come before AnimateTiles.
            sprite.Box.CanvasPosition = OpponentPortrait.Box.CanvasPosition;
        }

        return AnimateTiles(sprites, LineOf(line), null, TheirAnimParams, isMe: false);
    }

    public void ShowOpponentQuintleBonus() =>
        Templates.Make("Match/OpponentBonus", Object)?.Find<OpponentBonusScript>()?.ShowMessageAndPlay(Match.roldeeBonus);

    /// <summary>Stops all flights; tiles still in the air are gone.</summary>
    public void AbortAnimations()
    {
        // Without this the line would still show its points for a word whose tiles are gone.
        pointsCall?.Stop();
        foreach (var sprite in flying)
        {
            // Taken off the list before it is destroyed, so ClearTiles doesn't meet it again.
            tileSprites.Remove(sprite);
            sprite.Object.Destroy();
        }

        flying.Clear();
        QuintleMeterScript.getInstance()?.AbortAnimations();
    }

    /// <summary>Takes all tiles off both cards.</summary>
    public void ClearTiles()
    {
        tileSprites.DestroyAll();
        // LieDown hid the slots under the tiles, so they have to be shown again.
        foreach (var slot in Lines.SelectMany(line => line.LetterBlocks))
        {
            slot.Show();
        }
    }

    /// <summary>
    /// Final state of a tile on its line. It sets place, scale and mask outright, so it doesn't
    /// matter where or how large the tile was before.
    /// </summary>
    private static void LieDown(TileSprite sprite, ScoreLineSprite line, LetterBlockSprite slot)
    {
        sprite.Object.MoveTo(line.Tiles, keepPlace: false);

        // A mark may reach over the tile to its right.
        sprite.Object.Place = 0;
        sprite.PlaceAt(new TilePlace(slot.Box.Position, ScoreLineLook.TileScale, 0));
        sprite.SwitchShader(masked: true);
        sprite.ShowMultiplierIndicator(line.scoreLine!.bonuses[sprite.tileData.rackPos]);
        slot.Hide();
    }

    private float AnimateTiles(
        IReadOnlyList<TileSprite> sprites, ScoreLineSprite? line, SlotOverlayLineSprite? overlay, AnimParams way, bool isMe)
    {
        var delay = 0f;
        for (var i = 0; i < sprites.Count; i++)
        {
            var sprite = sprites[i];
            sprite.DisableRaycastTargets();
            tileSprites.Add(sprite);
            if (line?.GetLetterBlockSprite(sprite.tileData.rackPos) is { } slot)
            {
                // A copy for the callback: the loop's own variable is shared and would have
                // reached its final value by the time the tile lands.
                var number = i;
                flying.Add(sprite);
                Fly(sprite, slot, way, delay, () => Land(sprite, line, slot, overlay, number));
            }

            // Grows even for a tile without a slot, so the rhythm and the total time depend only
            // on the number of tiles.
            delay += way.animToScoreCardStagger;
        }

        // With five tiles and the default values, the last starts at 0.28 and lands at 0.70
        // seconds. The delay has then grown to 0.35, so the points come at 0.77 and 3.27 is
        // returned.
        var seconds = delay + way.animToScoreCardTime;
        pointsCall = After(seconds, () =>
        {
            line?.UpdateWord();
            line?.ShowPointsScoreAnim(isMe);
        });
        return seconds + AfterPoints;
    }

    /// <summary>The slot may slide away under the tile, which lands on it all the same.</summary>
    private static void Fly(TileSprite sprite, LetterBlockSprite slot, AnimParams way, float delay, Action landed)
    {
        // An older movement would pull against the flight, and the start is read right after this.
        sprite.StopMoving();
        var from = sprite.Box.CanvasPosition;
        var scale = sprite.Box.Scale.X;
        sprite.Object.Count(0, 1, way.animToScoreCardTime, part =>
        {
            // Read anew at each step, so the tile follows a card that slides during the flight.
            var to = slot.Box.CanvasPosition;
            var (x, y) = (way.animXPosCurve.At(part), way.animYPosCurve.At(part));
            // The sine is 0 at both ends and 1 halfway, so an arc of 80 lifts the tile by 80 in
            // the middle and leaves start and target exact.
            var arc = way.Arc * MathF.Sin(MathF.PI * y);
            sprite.Box.CanvasPosition = new Vector2(from.X + (to.X - from.X) * x, from.Y + (to.Y - from.Y) * y + arc);
            // Ends 12 percent above the resting scale; LieDown then sets the exact one.
            sprite.Box.Scale = new(scale + (ScoreLineLook.TileScale * 1.12f - scale) * way.animScaleCurve.At(part));
        }).Delay(delay).OnStart(() => sprite.Object.Active = true).Then(landed);
    }

    private void Land(TileSprite sprite, ScoreLineSprite line, LetterBlockSprite slot, SlotOverlayLineSprite? overlay, int number)
    {
        // From here on an abort leaves the tile on the card.
        flying.Remove(sprite);
        AudioManager.instance?.PlaySound("TileDown", number);
        AudioManager.instance?.PlaySound("TileSparkle", number);
        LieDown(sprite, line, slot);
        sprite.Clips.Play(TileClips.Land);
        sprite.HintEffect.Play();

        var position = sprite.tileData.rackPos;
        // The opponent's words come without an overlay, so nothing over the slot is played for
        // them.
        if (overlay?.GetSlotOverlaySprite(position) is { } over)
        {
            if (line.scoreLine!.collectibles[position] > 0)
            {
                over.PlayCollectedAnim();
            }

            if (line.scoreLine.bonuses[position] != Global.TileType.NB)
            {
                over.PlayMultiplierAnim();
            }
        }
    }
}
