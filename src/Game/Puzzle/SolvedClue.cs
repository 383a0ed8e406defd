namespace Game.Puzzle;

/// <summary>The picture that was guessed. It stays until the next one has covered it.</summary>
public sealed class SolvedClue : SceneComponent
{
    public required Picture Ground { get; init; }

    public required Picture Image { get; init; }

    public void Show(Picture ground, Picture image, float seconds)
    {
        (Ground.Name, Image.Name) = (ground.Name, image.Name);
        Image.Box.CopyFrom(image.Object.Parent!.Box);
        Object.Active = true;
        After(seconds, () => Object.Active = false);
    }
}
