namespace MatchMain;

/// <summary>One letter tile of the player.</summary>
public sealed class TileData(int drawPosition, string letter, int pointsValue, string tileBack)
{
    public enum Location
    {
        /// <summary>Not dealt.</summary>
        off = 0,
        tray = 1,
        rack = 2,
        scoreCard = 3,
    }

    public enum WildType
    {
        none = 0,

        /// <summary>Stands for a letter that the player chooses.</summary>
        choice = 1,
    }

    public string letter { get; private set; } = letter;

    /// <summary>What the tile shows: the letter's points times the multiplier of the round it was dealt in.</summary>
    public int pointsValue { get; private set; } = pointsValue;

    /// <summary>Place in the rack from the left; means nothing elsewhere.</summary>
    public int rackPos { get; set; }

    /// <summary>Slot of the tray, 0 to 6; −1 for a wildcard.</summary>
    public int trayPos { get; set; } = drawPosition;

    public Location location { get; set; } = Location.tray;

    /// <summary>The id of the design on the tile's face.</summary>
    public string TileBack { get; private set; } = tileBack;

    public WildType WildCardType { get; set; }

    /// <summary>Letters that a wildcard may stand for at the moment.</summary>
    public List<char> PossibleWildcardLetters { get; set; } = [];

    /// <summary>Which of them is chosen, −1 for none.</summary>
    public int CurrentWildcardLetterPos { get; set; } = -1;

    public bool IsWildcard => WildCardType != WildType.none;

    public void SetNewLetter(string newLetter, int newPointsValue)
    {
        letter = newLetter;
        pointsValue = newPointsValue;
    }

    public void SetNewTileUnlockable(string tileBackId) => TileBack = tileBackId;
}
