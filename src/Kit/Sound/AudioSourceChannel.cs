/// <summary>The first four let sounds overlap, the looping ones play one clip at a time.</summary>
public enum AudioSourceChannel
{
    Primary = 0,
    Secondary = 1,
    Teritary = 2,
    Quartenary = 3,
    LoopingPrimary = 4,
    LoopingSecondary = 5,
}
