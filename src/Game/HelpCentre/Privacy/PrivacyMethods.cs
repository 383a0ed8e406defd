using MorlenConnector;

namespace KovCenterTool;

/// <summary>The requests about terms and data.</summary>
public sealed class PrivacyMethods(IQueueExecutor queueExecutor)
{
    /// <summary>Waits for the service, and for the account that is made after it.</summary>
    public void AcceptTermsOfService(Action<PrivacyResponseModel>? receiver) => Queue(new AcceptTermsRequest(), receiver);

    public void RequestDataDump(string email, Action<PrivacyResponseModel>? receiver) =>
        Send(new RequestDataDumpRequest { email = email }, receiver);

    public void RequestDataRemoval(Action<PrivacyResponseModel>? receiver, string? email) =>
        Send(new RequestDataRemovalRequest { email = email }, receiver);

    public void CancelDataRemoval(Action<PrivacyResponseModel>? receiver) => Send(new CancelDataRemovalRequest(), receiver);

    public void GetPrivacyRequestStatus(Action<PrivacyResponseModel>? receiver) => Send(new GetPrivacyRequestStatusRequest(), receiver);

    /// <summary>What only waited in the queue would look done, and be lost when the game is closed.</summary>
    private void Send(Request<PrivacyResponse> request, Action<PrivacyResponseModel>? receiver)
    {
        if (App.Current.NetworkReachable)
        {
            queueExecutor.QueueRequest(
                request, (response, error) => receiver?.Invoke(new(response, error)), limitedRetries: true, retryLimit: 1);
        }
        else
        {
            receiver?.Invoke(new(null, new ConnectorError("no connection", ConnectorErrorReason.ConnectionLost)));
        }
    }

    private void Queue(Request<PrivacyResponse> request, Action<PrivacyResponseModel>? receiver) =>
        queueExecutor.QueueRequest(request, (response, error) => receiver?.Invoke(new PrivacyResponseModel(response, error)));
}
