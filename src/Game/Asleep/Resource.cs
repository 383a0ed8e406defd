namespace Game.Systems.CoreServices;

public interface IResourceType
{
    string Name { get; }
}

/// <summary>A kind of thing that can be spent. Kinds of one name are the same.</summary>
public record ResourceTypeBase(string Name) : IResourceType
{
    public virtual bool Equals(ResourceTypeBase? other) => Name == other?.Name;

    public override int GetHashCode() => Name.GetHashCode(StringComparison.Ordinal);
}

/// <param name="Name">The product that spends one of it.</param>
public abstract record Resource(IResourceType Type, string Name);

public abstract class ResourceStorage
{
    public abstract long AvailableAmount { get; }
}

/// <summary>What a mini-game needs of the game around it to spend something.</summary>
public interface ICoreServicesFacade
{
    Resource GetResource(IResourceType type);

    ResourceStorage GetResourceStorage(IResourceType type);

    bool PurchaseResource(IResourceType type, int amountToPurchase, bool showSpinner, string fromLocation, bool trackPurchase);
}
