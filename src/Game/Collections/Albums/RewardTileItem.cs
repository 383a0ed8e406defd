/// <summary>A tile back on show.</summary>
public sealed class RewardTileItem : SceneComponent
{
    /// <summary>Two when it can be turned round.</summary>
    public required IReadOnlyList<LetterTile> Faces { get; init; }

    /// <summary>
    /// Null where the tile back is shown without such a mark; the limitedEdition flag of Initialize
    /// then changes nothing.
    /// </summary>
    public SceneObject? LimitedEdition { get; init; }

    /// <summary>
    /// The ID last given to Initialize, or empty before the first call.
    /// </summary>
    public string CurrentTile { get; private set; } = "";

    /// <param name="letterText">Without one it keeps its letter.</param>
    public void Initialize(ProgressionRewardUnlockableContainer tile, string? letterText = null, bool limitedEdition = false)
    {
        CurrentTile = tile.UnlockableID;
        LimitedEdition?.Active = limitedEdition;
        // Each face takes the same style, so a tile that is turned round shows the same tile back
        // on both sides.
        foreach (var face in Faces)
        {
            (face.Style, face.Letter) = (tile.Style, letterText ?? face.Letter);
        }
    }

    public void Initialize(EventReward reward, string? letterText = null, bool limitedEdition = false)
    {
        // A reward that doesn't convert to a tile back is only logged: CurrentTile, the faces and
        // the mark stay as they were.
        if (reward.ToProgressionRewardContainer() is ProgressionRewardUnlockableContainer tile)
        {
            Initialize(tile, letterText, limitedEdition);
        }
        else
        {
            Log.Error($"[{nameof(RewardTileItem)}] Error: Attempting to initialise RewardTileItem with an event reward that's not a tile");
        }
    }

    /// <summary>Shows what the player plays with.</summary>
    public void ShowEquipped() =>
        Initialize(new ProgressionRewardUnlockableContainer(ProgressionUnlockableType.TileBack, UserStateUtil.PublicData.CurrentTileback));
}
