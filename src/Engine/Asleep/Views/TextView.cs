using Engine;

namespace Kov.Core.Ui;

/// <summary>Whatever a view shows its text with.</summary>
public abstract class TextView : SceneComponent
{
    public abstract void SetText(string text);
}

public sealed class EngineTextView : TextView
{
    public required Text Text { get; init; }

    public override void SetText(string text) => Text.Content = text;
}
