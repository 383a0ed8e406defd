/// <summary>
/// Something about which the service has the last word. Until that has come it lies in the player's document, and the
/// <see cref="OwedBook"/> sees to it.
/// </summary>
/// <param name="Id">The service acts once on each, however often it is asked.</param>
public abstract record Owed(string Id)
{
    /// <summary>Null while it can't be asked. A rejection is no answer.</summary>
    internal abstract Promise<bool>? Ask();

    /// <summary>Acts on the answer, inside the write that strikes this out.</summary>
    internal abstract void Settle(bool isGranted);

    /// <summary>It was settled and nobody waited for it, as after a restart.</summary>
    internal virtual void ArriveUnawaited(bool isGranted)
    {
    }
}
