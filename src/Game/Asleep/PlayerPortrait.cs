/// <summary>Shows one player with an avatar.</summary>
public sealed class PlayerPortrait : SceneComponent
{
    public required Avatar Avatar { get; init; }

    public void SetDisplayUser(DisplayUser user) => Avatar.TrySetProfileImageFromDisplayUser(user);
}
