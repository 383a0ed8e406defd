namespace Kov.Core.CrossPromo;

public enum CrossPromoResultStatus
{
    Converted = 0,
    Dismissed = 1,
    Failed = 2,
    Error = 3,
}

/// <param name="OpenedApp">The other game was on this machine, and has started.</param>
public readonly record struct CrossPromoResult(CrossPromoResultStatus ResultStatus, bool OpenedApp = false);

public sealed class CrossPromoException(CrossPromoResultStatus resultStatus, string message) : Exception(message)
{
    public CrossPromoResultStatus ResultStatus => resultStatus;
}
