/// <summary>The page that the picker of face and name opens on.</summary>
public enum ProfileAvatarNameInitType
{
    Avatar = 0,
    Name = 1,
}
