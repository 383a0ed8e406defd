namespace Game.Tutorial;

/// <summary>Whatever carries a tag just now. Lists make their rows anew, so the object may change while it is pointed at.</summary>
internal sealed class TaggedArea(string tag)
{
    private SceneObject? known;

    /// <summary>Null while it is not on the screen.</summary>
    public Box? Box => (known is { ActiveInScene: true } && known.Tag == tag ? known : known = Find.Tag(tag))?.Box;
}
