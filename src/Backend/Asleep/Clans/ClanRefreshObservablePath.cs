/*
 * Names what a clan refresh observes: the bare "clan" path, or that path narrowed to one id.
 */
using MorlenConnector;

namespace BrastelApi.Clans;

public sealed class ClanRefreshObservablePath : ObservablePath
{
    /// <summary>All clans.</summary>
    public ClanRefreshObservablePath() : base("clan")
    {
    }

    public ClanRefreshObservablePath(long clanId) : base("clan", GetStringValue(clanId))
    {
    }
}
