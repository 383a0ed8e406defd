/// <summary>Closes a match against a person or the bot.</summary>
public sealed class NewOutroScreenMultiplayer : NewOutroScreenBase;
