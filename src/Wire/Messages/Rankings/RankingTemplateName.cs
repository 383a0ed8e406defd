namespace MorlenConnector;

/// <summary>Names a kind of rating.</summary>
public sealed class RankingTemplateName(string identifier)
{
    public string Identifier { get; } = identifier;
}
