using Engine;

/// <summary>The tip that names the bonus squares.</summary>
public sealed class MultiplierTip : SceneComponent;
