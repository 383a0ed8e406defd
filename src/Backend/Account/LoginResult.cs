namespace BrastelApi;

public enum LoginType
{
    Morlen = 0,
    Facebook = 1,
}

/// <summary>Who is logged in, and the session that proves it.</summary>
public sealed record LoginResult(long UserId, string? Session, LoginType Type)
{
    public static LoginResult Morlen(long userId, string? session) => new(userId, session, LoginType.Morlen);
}
