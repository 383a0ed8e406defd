/*
 * Serves UtcNow from the current Clock, read anew on each access.
 */
using Base;

namespace Kov.Core.Utils;

public interface IDateTime
{
    DateTime UtcNow { get; }
}

public sealed class DateTimeCore : IDateTime
{
    public DateTime UtcNow => Clock.Current.UtcNow;
}
