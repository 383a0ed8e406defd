using Base;
using Engine;

namespace MatchMain;

/// <summary>Both players' score cards, side by side on one sliding layer.</summary>
public sealed class ScoreCardCanvasScript : SceneComponent
{
    /// <summary>The player holds the card at the moment.</summary>
    public bool dragging { get; private set; }

    public static ScoreCardCanvasScript getInstance() => World.Current.Find<ScoreCardCanvasScript>()!;

    protected override void Wake() => World.Current.Set(this);

    public void BeginNewMatch()
    {
    }

    public void UpdateRoundNumText()
    {
    }

    public void BeginNewRound()
    {
    }

    /// <summary>Draws every line of both players anew.</summary>
    public void UpdateScoreLines()
    {
    }

    public void UpdateCollectibleLines(ScoreLineData? lineToSkip)
    {
    }

    public void DisplayCollectibles(bool shouldAnimate)
    {
    }

    public void AddNewCollectible(ScoreLineData line, int slot)
    {
    }

    public void UpdateDiamondsText(long amount)
    {
    }

    public void CompletedCurrencyUpdate(long amount)
    {
    }

    public void ShowHintEffect(ScoreLineData hintLine)
    {
    }

    /// <summary>Puts the tiles of an earlier round on their line at once.</summary>
    public void PlaceTilesOnScoreCard(int playerNum, IReadOnlyList<TileSprite> sprites, ScoreLineData line)
    {
    }

    /// <summary>Flies the player's word onto the card, in the seconds returned.</summary>
    public float AnimateOurTilesToScoreCard(IReadOnlyList<TileSprite> sprites, ScoreLineData line) => 2.6f;

    /// <summary>Flies the opponent's word onto the card, in the seconds returned.</summary>
    public float AnimateOpponentTilesToScoreCard(IReadOnlyList<TileSprite> sprites, ScoreLineData line) => 2.6f;

    public void ShowOpponentQuintleBonus() =>
        After(1, () => Controller.getInstance().OpponentBonusAnimCallback());

    /// <summary>Slides to the player's card or to the opponent's.</summary>
    public void SetView(bool watchMe, bool isSlow)
    {
    }

    /// <summary>Back to the player's card at once.</summary>
    public void ResetView()
    {
    }

    public void TogglePosition(bool isSlow, bool skipAnim)
    {
    }

    /// <summary>Stops all flights; tiles still in the air are gone.</summary>
    public void AbortAnimations()
    {
    }

    /// <summary>Takes all tiles off both cards.</summary>
    public void ClearTiles()
    {
    }

    /// <summary>A routine for whoever wants to wait for it.</summary>
    public IEnumerable<Wait?> Shake()
    {
        yield break;
    }

    public void ShowRoldoPopup()
    {
    }
}
