namespace RuruVeze;

/// <summary>What a booster does to the boards.</summary>
public interface IBoosterController
{
    /// <summary>Played together as it begins.</summary>
    IReadOnlyList<string> Sounds { get; }

    bool CanUse();

    /// <summary>Does nothing when it can't be used.</summary>
    void Use();
}
