using BrastelApi;
using MorlenConnector;

namespace Game.Start;

/// <summary>
/// Asks each hour what has become old. A phone's game does so whenever it is woken, but this window may stay open for weeks.
/// </summary>
internal sealed class HourlyNews(Brastel client)
{
    private static readonly TimeSpan Pause = TimeSpan.FromHours(1);

    private DateTime last = Clock.Current.UtcNow;

    public void Step()
    {
        var now = Clock.Current.UtcNow;
        if ((now - last).Duration() >= Pause && client.QueueExecutor.Login.State != LoginState.PlayedElsewhere)
        {
            last = now;
            client.RefreshData();
        }
    }
}
