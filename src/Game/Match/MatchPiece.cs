namespace MatchMain;

/// <summary>A piece of the match's screen that all others find by its type.</summary>
public abstract class MatchPiece<T> : SceneComponent where T : MatchPiece<T>
{
    /// <summary>Null while there is no match on the screen.</summary>
    public static T getInstance() => World.Current.Find<T>()!;

    protected override void Wake() => World.Current.Set((T)this);

    protected override void Destroyed() => World.Current.Remove<T>();
}
