using MorlenConnector;

namespace KovCenterTool;

/// <summary>The requests about terms and data.</summary>
public sealed class PrivacyMethods(IQueueExecutor queueExecutor)
{
    public void AcceptTermsOfService(Action<PrivacyResponseModel>? receiver) => Send(new AcceptTermsRequest(), receiver);

    public void RequestDataDump(string email, Action<PrivacyResponseModel>? receiver) =>
        Send(new RequestDataDumpRequest { email = email }, receiver);

    public void RequestDataRemoval(Action<PrivacyResponseModel>? receiver, string? email) =>
        Send(new RequestDataRemovalRequest { email = email }, receiver);

    public void CancelDataRemoval(Action<PrivacyResponseModel>? receiver) => Send(new CancelDataRemovalRequest(), receiver);

    public void GetPrivacyRequestStatus(Action<PrivacyResponseModel>? receiver) => Send(new GetPrivacyRequestStatusRequest(), receiver);

    private void Send(Request<PrivacyResponse> request, Action<PrivacyResponseModel>? receiver) =>
        queueExecutor.QueueRequest(request, (response, error) => receiver?.Invoke(new PrivacyResponseModel(response, error)));
}
