/// <summary>Closes a match without an opponent.</summary>
public sealed class NewOutroScreenSingleplayer : NewOutroScreenBase;
