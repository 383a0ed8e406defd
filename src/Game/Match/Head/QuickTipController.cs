using Engine;

/// <summary>Shows one tip while a match is prepared, another one each time.</summary>
public sealed class QuickTipController : SceneComponent;
