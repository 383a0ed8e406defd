/// <summary>
/// Names the ready-made phrases: TermOf puts "chat_" before the lower-cased name, so goodLuck finds
/// its text under chat_goodluck, and renaming a value changes the key it needs.
/// </summary>
public enum ChatMessages
{
    hello = 0,
    goodLuck = 1,
    amazing = 2,
    wellPlayed = 3,
    thanks = 4,
    angry = 5,
}

/// <summary>A phrase that is sent with one click.</summary>
public sealed class ChatOption : SceneComponent
{
    public required ChatMessages ChatMessage { get; init; }

    public required Button Button { get; init; }

    public required Text MyText { get; init; }

    public static string TermOf(ChatMessages message) => "chat_" + message.ToString().ToLowerInvariant();

    public void Init() => MyText.Key = TermOf(ChatMessage);
}
