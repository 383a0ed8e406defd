using BrastelApi.UserState;

namespace Game.Tests.State.Apart;

/// <summary>What the service keeps for a player, and what that player has really done.</summary>
internal sealed class Account
{
    public Dictionary<UserStateType, string> Documents { get; } = [];

    /// <summary>Only the computer that logged in last may write.</summary>
    public Computer? PlayedOn { get; set; }

    public QvPrivateUserStateData Due { get; } = new();

    public QvPublicUserStateData PublicDue { get; } = new();
}
