/// <summary>Holds the writes of the private document back while several changes must reach the disk together.</summary>
internal sealed class PendingWrite
{
    /// <summary>
    /// Run once, after both writes, in the order in which they were added.
    /// </summary>
    private Action? afterwards;

    public static PendingWrite Current => World.Current.Get<PendingWrite>();

    public bool IsOpen { get; private set; }

    public QvPrivateUserStateData? ToDisk { get; set; }

    public QvPrivateUserStateData? ToServer { get; set; }

    public void Gather(Action changes)
    {
        // A nested call joins the outer one, whose end does the writing.
        if (IsOpen)
        {
            changes();
            return;
        }

        IsOpen = true;
        try
        {
            changes();
        }
        finally
        {
            // Also reached when the changes throw, so what was gathered until then is still
            // written.
            Close();
        }
    }

    /// <summary>
    /// Outside of a Gather this opens one of its own, and the action runs at once.
    /// </summary>
    public void Then(Action action) => Gather(() => afterwards += action);

    private void Close()
    {
        // Emptied before anything is written, so that a Gather begun by a follow-up action opens
        // anew and its writes aren't wiped here.
        var (toDisk, toServer, next) = (ToDisk, ToServer, afterwards);
        (IsOpen, ToDisk, ToServer, afterwards) = (false, null, null, null);

        // Both have passed the tutorial's gate already.
        if (toDisk != null)
        {
            UserStateUtil.WriteDataToDisk(toDisk, force: true);
        }

        if (toServer != null)
        {
            UserStateUtil.WriteDataToServer(toServer, force: true);
        }

        next.Raise("[UserStateUtil] after a write");
    }
}
