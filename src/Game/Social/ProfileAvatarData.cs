/// <summary>A portrait that a player can pick.</summary>
/// <param name="IsMaleAvatar">Chooses the words of which a name is made up for it.</param>
/// <param name="Name">Of a shipped one; empty for the player's own picture.</param>
public sealed record ProfileAvatarData(PictureFile AvatarSprite, bool IsMaleAvatar, string Name = "");
