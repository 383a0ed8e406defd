namespace Default;

/// <summary>Until the list of friends has come: that it is on its way, or why it can't come.</summary>
public sealed class AwaitedFriends : SceneComponent
{
    public required SceneObject Loading { get; init; }

    public required SceneObject Reason { get; init; }

    protected override void Enable() => Frame();

    protected override void Frame() => (Loading.Active, Reason.Active) = (ConnectionManager.HasConnection, !ConnectionManager.HasConnection);
}
