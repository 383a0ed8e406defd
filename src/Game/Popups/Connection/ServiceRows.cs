/*
 * Keeps the two rows in step with the current Contact. Enable and Frame both call Show, which
 * compares the answer and the trying state with those last drawn and does nothing when they are
 * the same; otherwise it sets both rows to waiting or to their results.
 */
using MorlenConnector;

/// <summary>What was checked of the way to the service: first the address, then the secrets.</summary>
public sealed class ServiceRows : SceneComponent
{
    /// <summary>
    /// Null until the first Show, so that one draws whatever the contact says.
    /// </summary>
    private (ServiceAnswer Answer, bool IsTrying)? shown;

    public required CheckedRow Address { get; init; }

    public required CheckedRow Secrets { get; init; }

    protected override void Enable() => Show();

    protected override void Frame() => Show();

    private void Show()
    {
        var contact = Contact.Current;
        var now = (contact.Answer, contact.IsTrying);
        if (now == shown)
        {
            return;
        }

        // Kept before the early return below, or the rows would be set spinning anew at each frame
        // of a check.
        shown = now;
        if (contact.IsTrying)
        {
            Address.Spin();
            Secrets.Spin();
            return;
        }

        Address.Name.Content = contact.Host ?? Texts.Get("connection_own_host");
        Secrets.Name.Content = contact.SecretsFile;
        switch (contact.Answer)
        {
            case ServiceAnswer.Right:
                Address.Show(CheckedRow.Result.Right, "connection_answers");
                Secrets.Show(CheckedRow.Result.Right, "connection_key_fits");
                break;
            // Secrets are refused by a service that answered, so the address counts as right.
            case ServiceAnswer.WrongSecrets:
                Address.Show(CheckedRow.Result.Right, "connection_answers");
                Secrets.Show(CheckedRow.Result.Wrong, "connection_key_wrong");
                break;
            case ServiceAnswer.Awaited:
                Address.Show(CheckedRow.Result.Unknown, "connection_unchecked");
                Secrets.Show(CheckedRow.Result.Unknown, "connection_unchecked");
                break;
            // The secrets stay unchecked when the address fails: OutOfReach gives a wrong address
            // with connection_out_of_reach.
            default:
                Address.Show(CheckedRow.Result.Wrong, ReasonOf(contact.Answer));
                Secrets.Show(CheckedRow.Result.Unknown, "connection_unchecked");
                break;
        }
    }

    private static string ReasonOf(ServiceAnswer answer) => answer switch
    {
        ServiceAnswer.NoSuchAddress => "connection_no_address",
        ServiceAnswer.NothingRuns or ServiceAnswer.NeedsNewerGame => "connection_nothing_runs",
        ServiceAnswer.OutOfReach => "connection_out_of_reach",
        _ => "connection_silence",
    };
}
