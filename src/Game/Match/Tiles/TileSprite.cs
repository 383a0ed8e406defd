namespace MatchMain;

/// <summary>One letter tile that can be tapped and dragged.</summary>
public sealed partial class TileSprite : SceneComponent, ITakesPress, ITakesClick, ITakesHover, ITakesDrag, ITapTile
{
    /// <summary>A tile in flight leaves taps to those that it passes, until it is about this near to its place.</summary>
    private const float Near = 60;

    private Tween? move;
    private TilePlace target;
    private bool isHovered;
    private bool hasLeft;

    public required LetterTile Face { get; init; }

    public required ClipPlayer Clips { get; init; }

    /// <summary>What the letter's bonus square does, shown while the tile lies on the card.</summary>
    public required BonusMark Mark { get; init; }

    public required PetalBurst HintEffect { get; init; }

    /// <summary>They choose another letter for a wildcard.</summary>
    public required Button UpArrow { get; init; }

    public required Button DownArrow { get; init; }

    public TileData tileData { get; private set; } = null!;

    public bool IsMoving => move is { IsDone: false };

    TileData ITapTile.Data => tileData;

    private static TileCanvasScript Canvas => TileCanvasScript.getInstance();

    private static MatchModel Match => MatchModel.getInstance();

    protected override void Wake()
    {
        UpArrow.Clicked += WildCardTapUp;
        DownArrow.Clicked += WildCardTapDown;
    }

    public void SetTileData(TileData tile)
    {
        tileData = tile;
        UpdateText();
        ShowArrows(tile.IsWildcard && tile.PossibleWildcardLetters.Count > 1);
    }

    public void UpdateText()
    {
        // A wildcard without a letter is a star.
        Face.Letter = tileData.letter == "*" ? "" : tileData.letter.ToUpperInvariant();
        Face.Points = tileData.pointsValue;
    }

    /// <summary>Draws the tile in its design. A wildcard that makes no word is dark.</summary>
    public void SetRenderer() => Face.Style = tileData.IsWildcard
        ? tileData.PossibleWildcardLetters.Count > 0 ? TileStyle.Wildcard : TileStyle.DarkWildcard
        : RewardUtil.GetUnlockable(tileData.TileBack)?.Style ?? TileStyle.Classic;

    public void ShowHintEffect() => HintEffect.Play();

    public void ShowMultiplierIndicator(TileType bonusType)
    {
        Mark.Bonus = BonusSquares.Of(bonusType);
        Mark.Object.Active = Mark.Bonus != null;
    }

    /// <summary>Tiles on the score card lie flat on it.</summary>
    public void SwitchShader(bool masked) => Face.HasShadow = !masked;

    public void DisableRaycastTargets()
    {
        hasLeft = true;
        Face.TakesHits = false;
        isHovered = false;
        Rest();
    }

    /// <summary>Called at the end of the animation.</summary>
    public void DestroyAfterDisintegrate() => Object.Destroy();

    public void WildCardTapUp() => ChooseLetter(isUp: true);

    public void WildCardTapDown() => ChooseLetter(isUp: false);

    /// <summary>Puts the tile there at once.</summary>
    public void PlaceAt(TilePlace place)
    {
        move?.Stop();
        target = place;
        Box.Position = place.Position;
        Box.Scale = new(place.Scale);
        Box.Angle = place.Angle;
        TakeHits();
    }

    /// <summary>Moves, turns and scales the tile. What moved it before ends where it is.</summary>
    public Tween GlideTo(TilePlace place, float seconds, Ease? ease = null)
    {
        move?.Stop();
        target = place;
        var from = new TilePlace(Box.Position, Box.Scale.X, Box.Angle);
        move = Object.Count(0, 1, seconds, part =>
        {
            Box.Position = from.Position + (place.Position - from.Position) * part;
            Box.Scale = new(from.Scale + (place.Scale - from.Scale) * part);
            Box.Angle = from.Angle + (place.Angle - from.Angle) * part;
            TakeHits();
        });
        return move.With(ease ?? Ease.OutQuart);
    }

    /// <summary>Puts the tile there, unless it is on its way there already.</summary>
    public void SettleAt(TilePlace place)
    {
        if (!IsMoving || target != place)
        {
            PlaceAt(place);
        }
    }

    public void StopMoving() => move?.Stop();

    public void BringToFront() => Object.Place = int.MaxValue;

    void ITakesClick.Clicked(Pointer pointer)
    {
        if (!IsDragging)
        {
            MatchScreen.getInstance().Tap(Tap);
        }
    }

    public void Tap()
    {
        if (!this.Alive() || Match.lockState == MatchModel.LockState.locked || IsDragging || tileData.IsWildcard)
        {
            return;
        }

        // It flies away from under the pointer, which may not move for a while.
        isHovered = false;
        Rest();
        if (tileData.location == TileData.Location.rack)
        {
            MatchScreen.getInstance().RackTileClick(tileData);
        }
        else if (tileData.location == TileData.Location.tray && Match.GetRackTiles().Count < TileCanvasScript.RackSize)
        {
            MatchScreen.getInstance().TrayTileClick(tileData);
        }
    }

    void ITakesPress.Pressed(Pointer pointer)
    {
        if (Match.lockState != MatchModel.LockState.locked)
        {
            Face.Hold = TileHold.Held;
        }
    }

    void ITakesPress.Released(Pointer pointer) => Rest();

    void ITakesHover.Entered()
    {
        isHovered = true;
        Rest();
    }

    void ITakesHover.Left()
    {
        isHovered = false;
        Rest();
    }

    /// <summary>Lies down, or stays a little raised while the pointer is over it.</summary>
    private void Rest()
    {
        if (!IsDragging)
        {
            Face.Hold = isHovered ? TileHold.Hovered : TileHold.Rests;
        }
    }

    private void TakeHits() => Face.TakesHits = !hasLeft && Vector2.Distance(Box.Position, target.Position) < Near;

    private void ShowArrows(bool visible) => UpArrow.Object.Active = DownArrow.Object.Active = visible;

    private void ChooseLetter(bool isUp)
    {
        if (Match.lockState == MatchModel.LockState.unlocked)
        {
            MatchScreen.getInstance().WildcardTileClick(tileData, isUp);
        }
    }
}
