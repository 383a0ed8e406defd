using System.Text.Json.Nodes;

namespace Kov.Core.Ui;

/// <summary>One view of a tree, as JSON describes it.</summary>
public sealed class JsonViewNode
{
    /// <summary>The key of its template.</summary>
    public string? ViewType { get; set; }

    public JsonObject? Parameters { get; set; }

    public List<JsonViewNode> Children { get; set; } = [];
}
