using System.Text.Json.Serialization;

namespace Kov.Core.Tracking;

public enum ParameterType
{
    String = 0,
    Bool = 1,
    Int = 2,
    Float = 3,
    Long = 4,
    Decimal = 5,
}

/// <summary>A named value of the tracking schema, with its rules. Events share it.</summary>
public sealed class TrackingParameter(string key, string group)
{
    public string? UniqueId { get; set; } = NewId();

    public string Key { get; set; } = key;

    public ParameterType ParameterType { get; set; }

    /// <summary>The game supplies it by itself, so no caller passes it.</summary>
    public bool IsInterfaceParameter { get; set; }

    public List<StringAssertions> StringAssertions { get; } = [];

    public List<BoolAssertions> BoolAssertions { get; } = [];

    public List<IntAssertions> IntAssertions { get; } = [];

    public List<FloatAssertions> FloatAssertions { get; } = [];

    public List<LongAssertions> LongAssertions { get; } = [];

    public List<DecimalAssertions> DecimalAssertions { get; } = [];

    public string? ParameterTooltip { get; set; }

    public string Group { get; set; } = group;

    /// <summary>The name in older files.</summary>
    [JsonInclude]
    private bool IsCustom
    {
        set => IsInterfaceParameter = value;
    }

    public void SetUniqueId() => UniqueId = NewId();

    private static string NewId() => $"param_{Clock.Current.LocalNow.Ticks}";
}
