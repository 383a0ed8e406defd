/*
 * Builds the requests for invite links, attribution and install count and sends each through the
 * inherited Send. Nothing is stored here; ShareTheLoveMethods puts the replies for links and
 * counts into its persisted data.
 */
using Base;
using MorlenConnector;

namespace BrastelApi;

public sealed class ShareTheLoveRequests(QueueExecutor queueExecutor, Utils utils) : BrastelRequests(queueExecutor, utils)
{
    public Promise<ShareTheLoveResponse> CreateShareLink() => Send(new CreateShareLinkRequest());

    public Promise<ShareTheLoveLinkReferenceResponse> CreateShareLinkReference() => Send(new CreateShareLinkReferenceRequest());

    public Promise<Response> InstallationAttribute(string linkReference, bool becomeFriends) =>
        Send(new CreateInstallationAttributionRequest { linkReference = linkReference, beFriends = becomeFriends });

    public Promise<InstallCountResponse> InstallCount() => Send(new InstallCountRequest());
}
