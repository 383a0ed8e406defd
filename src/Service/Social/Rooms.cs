using Base;
using MorlenConnector;
using Service.Http;

namespace Service.Social;

/// <summary>The rooms in which matches between people are played. There are none yet.</summary>
[Awaits(Feature.Rooms, "always empty lists")]
public sealed class Rooms
{
    public void Map(Routes routes) => routes.Add<RequestMultiplayerRefresh, MultiplayerRefreshResponse>(Refresh);

    private static MultiplayerRefreshResponse Refresh(RequestMultiplayerRefresh request, Caller caller) =>
        Freshness.Whole(new MultiplayerRefreshResponse { rooms = [], receivedInvites = [], sentInvites = [] });
}
