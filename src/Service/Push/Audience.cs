namespace Service.Push;

/// <summary>Who listens right now: one line for each session, and only some for each player.</summary>
internal sealed class Audience
{
    private readonly Dictionary<long, List<Listener>> byPlayer = [];

    public int Players => byPlayer.Count;

    /// <summary>A client that comes back may do so before its old line is known to be dead. Only one of them may speak.</summary>
    public async Task Join(Listener listener)
    {
        while (JoinUnlessHindered(listener) is { } former)
        {
            former.End();
            await former.Over.Task;
        }
    }

    public void Leave(Listener listener)
    {
        lock (byPlayer)
        {
            var lines = byPlayer[listener.PlayerId];
            lines.Remove(listener);
            if (lines.Count == 0)
            {
                byPlayer.Remove(listener.PlayerId);
            }
        }

        listener.Over.SetResult();
    }

    public void Wake(IEnumerable<long> playerIds)
    {
        lock (byPlayer)
        {
            foreach (var playerId in playerIds)
            {
                byPlayer.GetValueOrDefault(playerId)?.ForEach(listener => listener.Wake());
            }
        }
    }

    /// <summary>The line that has to end first, if any.</summary>
    private Listener? JoinUnlessHindered(Listener listener)
    {
        lock (byPlayer)
        {
            var lines = byPlayer.GetValueOrDefault(listener.PlayerId) ?? (byPlayer[listener.PlayerId] = []);
            var former = lines.Find(line => line.SessionKey == listener.SessionKey) ?? (lines.Count < Limits.PushLines ? null : lines[0]);
            if (former == null)
            {
                lines.Add(listener);
            }

            return former;
        }
    }
}
