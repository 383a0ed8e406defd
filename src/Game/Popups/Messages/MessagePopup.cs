/// <summary>What plain messages share: a blossom that is glad or sad, a title and some text.</summary>
public abstract class MessagePopup : PopUp
{
    public required MessageHead Message { get; init; }

    /// <summary>Without a title it has the usual one for news or for errors.</summary>
    protected void Show(string description, bool isError, string? title = null)
    {
        Message.Art.Name = isError ? "own/message-sad" : "own/message-glad";
        Message.Title.Content = title ?? Texts.Get(isError ? "popup_error_title" : "popup_info_title");
        Message.Description.Content = description;
    }
}
