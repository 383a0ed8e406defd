namespace BrastelApi;

/// <summary>What came of fetching a picture.</summary>
/// <param name="CacheKey">Names this version of the picture; give it along the next time.</param>
public sealed record UserImageGetResult(
    UserImageGetResult.ResultStatus Status, byte[]? ProfileImage = null, string? CacheKey = null, string? ErrorMessage = null)
{
    public enum ResultStatus
    {
        FOUND = 0,
        NOT_FOUND = 1,
        NOT_MODIFIED = 2,
        ERROR = 3,
    }
}
