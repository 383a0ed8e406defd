using System.Text;

namespace MatchMain;

/// <summary>A tile that a tap moves into the word or out of it.</summary>
internal interface ITapTile
{
    TileData Data { get; }

    void Tap();
}

/// <summary>The keyboard taps tiles too: a letter the first free one that shows it, Backspace the word's last.</summary>
public sealed class TileKeys : SceneComponent
{
    protected override void Wake()
    {
        Stage.Keys.TypedFreely += WhileAlive<string>(Type);
        Stage.Keys.Unused += WhileAlive<Key, KeyModifiers>((key, _) =>
        {
            if (key == Key.Backspace && !Stage.Keys.WantsText)
            {
                Soon(() => Tap(Tiles(TileData.Location.rack).MaxBy(tile => tile.Data.rackPos)));
            }
        });
    }

    private void Type(string text)
    {
        foreach (var letter in text.Where(char.IsLetter))
        {
            var wanted = $"{OnTile(char.ToUpperInvariant(letter))}";
            Soon(() => Tap(Tiles(TileData.Location.tray).Where(tile => tile.Data.letter == wanted).MinBy(tile => tile.Data.trayPos)));
        }
    }

    private static void Soon(Action tap)
    {
        if (MatchScreen.getInstance() is { } match)
        {
            match.Tap(tap);
        }
        else
        {
            tap();
        }
    }

    /// <summary>Letters lose the accents that the language has no tiles for.</summary>
    private static char OnTile(char letter) =>
        DictionaryManager.getInstance().CurrentBoardLanguageSetting?.GetScoreForLetter(letter) >= 0
            ? letter
            : $"{letter}".Normalize(NormalizationForm.FormD)[0];

    private IEnumerable<ITapTile> Tiles(TileData.Location location) =>
        Object.FindAll<ITapTile>().Where(tile => tile.Data.location == location && !tile.Data.IsWildcard);

    /// <summary>What the pointer can't reach, because a page or the guide is before it, the keyboard doesn't reach either.</summary>
    private void Tap(ITapTile? tile)
    {
        if (tile != null && !Stage.Input.IsCovered(((SceneComponent)tile).Object))
        {
            tile.Tap();
        }
    }
}
