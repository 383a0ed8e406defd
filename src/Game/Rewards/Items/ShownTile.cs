namespace Game.Rewards;

/// <summary>
/// A letter tile in a picture. As in a match it wears the player's own design, where it isn't to show another, and the
/// points that its letter has in the player's language.
/// </summary>
public sealed class ShownTile : SceneComponent
{
    private const float Turning = 0.32f;
    private const float Hop = 24;

    public required LetterTile Face { get; init; }

    public required bool IsOwn { get; init; }

    /// <summary>Off where letters make a code.</summary>
    public required bool HasPoints { get; init; }

    /// <summary>How many times its points count.</summary>
    public int Multiplier { get; init; } = 1;

    /// <summary>It turns over to a new design so many seconds after the last popup has closed; null changes at once.</summary>
    public float? TurnsAfter { get; init; }

    private static TileStyle OwnStyle => RewardUtil.GetUnlockable(UserStateUtil.PublicData.CurrentTileback)?.Style ?? TileStyle.Classic;

    /// <param name="style">Null for the player's own.</param>
    public static SceneObject Make(
        char letter,
        Box box,
        float angle = 0,
        TileStyle? style = null,
        bool hasPoints = true,
        float? turnsAfter = null,
        int multiplier = 1)
    {
        var face = new LetterTile { Letter = $"{letter}", Style = style ?? TileStyle.Classic, TakesHits = false };
        box.Angle = angle;
        return new SceneObject($"{letter}", box)
        {
            face,
            new ShownTile { Face = face, IsOwn = style == null, HasPoints = hasPoints, TurnsAfter = turnsAfter, Multiplier = multiplier },
        };
    }

    /// <summary>A word of the player's language that explains something.</summary>
    public static SceneObject ShortWord(Func<int, Box> placeOf) => new("Word")
    {
        new SpelledWord { Term = "generic_word_3_letters", MakeTile = (letter, place, _) => Make(letter, placeOf(place)) },
    };

    protected override void Wake()
    {
        RewardManager.Instance.EquippedTileChanged += WhileAlive(ChangeDesign);
        Texts.Current.LanguageChanged += WhileAlive(Dress);
    }

    protected override void Enable() => Dress();

    private void ChangeDesign()
    {
        if (TurnsAfter is { } delay && IsOn)
        {
            Stop(nameof(TurnOver));
            Run(TurnOver(delay), nameof(TurnOver));
        }
        else
        {
            Dress();
        }
    }

    private IEnumerable<Wait?> TurnOver(float delay)
    {
        yield return Wait.While(() => PopupManager.IsPopupOpen);
        yield return Wait.Seconds(delay);
        var place = Box.Position;
        Object.Count(0, 1, Turning, part =>
        {
            if (part >= 0.5f)
            {
                Dress();
            }

            Box.Scale = new(Math.Abs(1 - 2 * part), 1);
            Box.Position = place + new Vector2(0, Hop * MathF.Sin(part * MathF.PI));
        });
    }

    private void Dress()
    {
        Face.Style = IsOwn ? OwnStyle : Face.Style;
        Face.Points = HasPoints ? Multiplier * DictionaryManager.getInstance().GetLetterValue(Face.Letter, UserStateUtil.WordLanguage) : 0;
    }
}
