namespace Service.Files;

/// <summary>What is wrong with a file of data, and in which line.</summary>
public sealed class BadContentException(int line, string reason) : Exception(reason)
{
    public int Line => line;
}
