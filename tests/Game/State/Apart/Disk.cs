using MorlenConnector;

namespace Game.Tests.State.Apart;

/// <summary>The files of a computer, whose game can be killed before any write.</summary>
internal sealed class Disk : MemoryPersistence
{
    /// <summary>Until the game is killed; null for a game that lives on.</summary>
    public int? WritesLeft { get; set; }

    public Disk Copy()
    {
        var copy = new Disk();
        Keys().ForEach(key => copy.Put(key, Get<object>(key)));
        return copy;
    }

    public override bool Put(string key, object? value, bool memoryOnly = false)
    {
        if (WritesLeft-- == 0)
        {
            throw new Killed();
        }

        return base.Put(key, value, memoryOnly);
    }
}

internal sealed class Killed : Exception;
