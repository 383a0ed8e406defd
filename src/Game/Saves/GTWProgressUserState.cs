/// <summary>How far the player came in the picture word puzzle.</summary>
public sealed class GTWProgressUserState
{
    public bool IsCompleted { get; set; }
}
