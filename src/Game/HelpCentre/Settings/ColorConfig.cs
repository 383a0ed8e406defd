using Kov.Core.UI;

namespace KovCenterTool;

/// <summary>A colour of a screen that the remote settings describe.</summary>
public class ColorConfig
{
    public string? color { get; set; }

    /// <summary>Grey where the text is no colour.</summary>
    public SKColor GetColor() => color.TryParseAsColor(SKColors.Gray);
}

public sealed class EnableColorConfig : ColorConfig
{
    public bool enabled { get; set; }
}

public sealed class ButtonConfig : TextConfig
{
    public string? backgroundColor { get; set; }

    public SKColor GetBackgroundColor() => backgroundColor.TryParseAsColor(SKColors.Gray);
}
