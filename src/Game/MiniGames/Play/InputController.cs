/*
 * Turns presses and clicks on tiles into calls on the tile and events for the rest of the level.
 * Init has to supply the match data first; before it, and after Dispose, no tile is found. Input
 * rests between the start and end events of a booster, and a tutorial level can limit it to chosen
 * tiles.
 */
using BoardEngine;

namespace RuruVeze;

/// <summary>Tells the boards of presses and clicks on the tiles below its object.</summary>
public sealed class InputController : SceneComponent, ITakesPress, ITakesClick
{
    private readonly TutorialInputHelper tutorialHelper = new();
    private RuruVezeMatchData? matchData;
    private bool isInputEnabled = true;

    /// <summary>Whether a click on a free tile would take it now.</summary>
    public bool IsListening => isInputEnabled && matchData?.State == RuruVezeGameState.Playing;

    public void Init(RuruVezeMatchData data)
    {
        matchData = data;
        EventSystem.Subscribe(EventKey.BoosterActionStart, PauseInput);
        EventSystem.Subscribe(EventKey.BoosterActionEnd, ResumeInput);
    }

    /// <summary>
    /// The optional event lets this serve as a listener and also be called directly. It sets a flag
    /// and doesn't count, so one resume ends any number of pauses.
    /// </summary>
    public void PauseInput(RuruVezeEvent? news = null) => isInputEnabled = false;

    public void ResumeInput(RuruVezeEvent? news = null) => isInputEnabled = true;

    public void SetForcedTutorialTiles(IEnumerable<TutorialTileParameters> tiles)
    {
        if (matchData is { IsLevelTutorial: true })
        {
            tutorialHelper.SetForcedTutorialTiles(tiles);
        }
    }

    public void ClearForcedTutorialTile()
    {
        Log.Info("[TC-TUT] ClearForcedTutorialTile");
        tutorialHelper.ClearForcedTutorialTile();
    }

    public void Dispose() => matchData = null;

    void ITakesPress.Pressed(Pointer pointer)
    {
        var tile = TileUnder(pointer);
        tile?.Tap();
        // Sent even when no tile was found, so listeners must expect null here; a click is
        // reported only with a tile.
        EventSystem.TriggerEvent(new TileTapEvent(tile));
    }

    void ITakesClick.Clicked(Pointer pointer)
    {
        if (TileUnder(pointer) is { } tile)
        {
            tile.Select();
            EventSystem.TriggerEvent(new TileSelectedEvent(tile));
        }
    }

    /// <summary>
    /// Looks upwards from the object that was hit, so a press on a part of a tile finds its tile.
    /// </summary>
    private TileView? TileUnder(Pointer pointer) =>
        IsListening && pointer.Over?.FindAbove<TileView>() is { } tile && tutorialHelper.TutorialInputCheck(tile) ? tile : null;
}
