/*
 * Four kinds of access to a player's document, and the translation between them and the names sent
 * to the service. ToStringValue holds the only table of names, and ToUserStateType searches that
 * table backwards, so the two directions cannot drift apart.
 */
namespace BrastelApi.UserState;

/// <summary>Who may read and write a document of the player.</summary>
public enum UserStateType
{
    PrivateClientReadWrite = 0,
    PrivateClientOnlyReadWrite = 1,
    PublicClientRead = 2,
    PublicClientReadWrite = 3,
}

public static class UserStateTypeExtensions
{
    /// <summary>The type's name on the wire.</summary>
    public static string ToStringValue(this UserStateType userStateType) => userStateType switch
    {
        UserStateType.PrivateClientReadWrite => "private_client_read_write_type",
        UserStateType.PrivateClientOnlyReadWrite => "private_client_only_read_write_type",
        UserStateType.PublicClientRead => "public_client_read_type",
        UserStateType.PublicClientReadWrite => "public_client_read_write_type",
        _ => throw new ArgumentOutOfRangeException(nameof(userStateType), userStateType, "type unsupported!"),
    };

    /// <summary>
    /// Tries each value until its name is exactly the same, case included:
    /// "public_client_read_type" gives PublicClientRead. Null or an unknown name matches nothing
    /// and throws.
    /// </summary>
    internal static UserStateType ToUserStateType(this string? wireName)
    {
        // A new enum member needs its name in ToStringValue too, or a search that reaches it
        // throws there.
        foreach (var type in Enum.GetValues<UserStateType>())
        {
            if (type.ToStringValue() == wireName)
            {
                return type;
            }
        }

        throw new ArgumentOutOfRangeException(wireName, wireName, "type unsupported!");
    }
}
