using System.Text.RegularExpressions;

namespace MorlenConnector;

/// <summary>The bounds of the players' documents. Each check gives back what it passes.</summary>
public static partial class UserStateValidator
{
    public const int MaxUserStateBatchSize = 8;

    public static string? ValidateNamespace(string? userStateNamespace) =>
        userStateNamespace == null || NamespaceRegex().IsMatch(userStateNamespace)
            ? userStateNamespace
            : throw new ArgumentException("Invalid namespace " + userStateNamespace);

    public static List<UserStateRequestElement> ValidateBatchSize(List<UserStateRequestElement>? batchRequest) =>
        batchRequest switch
        {
            null or [] => throw new ArgumentException("minimum batch size error"),
            { Count: > MaxUserStateBatchSize } => throw new ArgumentException("batch size too big"),
            _ => batchRequest,
        };

    public static string ValidateType(string? userStateType) =>
        userStateType ?? throw new ArgumentException("user state type must be provided");

    // \z, not $: a name must not smuggle in a line break at its end.
    [GeneratedRegex(@"^[A-Za-z0-9_-]{1,25}\z")]
    private static partial Regex NamespaceRegex();
}
