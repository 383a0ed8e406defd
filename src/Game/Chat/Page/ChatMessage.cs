namespace Global.ChatSystem;

/// <summary>A message as the page shows it.</summary>
/// <param name="dateSent">By the clock on the wall.</param>
/// <param name="isTempMessage">Written here, and not yet back from the service.</param>
public sealed record ChatMessage(string messageContent, DateTime dateSent, bool isFromLocalPlayer, bool isTempMessage)
{
    public ChatMessage(BrastelApi.ChatMessage message) : this(
        message.Message ?? "",
        TimeZoneInfo.ConvertTimeFromUtc(DateTime.UnixEpoch.AddMilliseconds(message.Timestamp), Clock.Current.Zone),
        message.SenderUserId == MatchController.getInstance().MyUserId,
        !message.IsConfirmed)
    {
    }
}
