/// <summary>Marks the tip about the full card.</summary>
public sealed class QuintleTip : SceneComponent;
