namespace Game.Start;

/// <summary>What the first screens share: the great blossom, and friends who look over a word of tiles.</summary>
public sealed class Meadow : SceneComponent
{
    public const int AllPetals = 5;

    public required BlossomMeter Blossom { get; init; }

    public required Picture Face { get; init; }

    public required SceneObject Word { get; init; }

    /// <summary>How many are gold; with the last the blossom opens its eyes.</summary>
    public int Petals
    {
        get => Blossom.Filled;
        set
        {
            Blossom.Filled = value;
            Face.Name = value >= AllPetals ? "own/face-glad" : "own/face-asleep";
        }
    }

    /// <summary>The tiles flip to another word, one after the other.</summary>
    public void Spell(string word)
    {
        Word.DestroyChildren();
        Word.Add(MeadowLook.Tiles(word, flips: true));
    }
}
