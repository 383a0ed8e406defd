using Engine;

/// <summary>Says how many days it is to the streak's next tile back.</summary>
public sealed class NextTileContainer : SceneComponent;
