/*
 * Builds views from nodes, either given directly or parsed from text. Setup empties the container
 * and starts Build at the root, which finds a template by the node's type, adds its view to the
 * parent and lets Populate write the node's values into the view's own parameters. Build then
 * calls itself for the child nodes with that view's container. Views that were set up without an
 * exception are kept by their node.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using Engine;
using Kov.Core.Utils;

namespace Kov.Core.Ui;

/// <summary>Builds a tree of views from its description in JSON. A view that fails is switched off; its siblings go on.</summary>
public sealed class JsonView : View<JsonView.Parameters>
{
    private const string LogTag = "JsonView";

    private static readonly JsonSerializerOptions DefaultSerializer = new() { PropertyNameCaseInsensitive = true, IncludeFields = true };

    private readonly Dictionary<JsonViewNode, View> views = [];
    private SceneObject? childContainer;
    private ViewPrefabMap? injectedViewPrefabMap;

    /// <summary>Its own object, unless another was injected.</summary>
    public override SceneObject ChildContainer => childContainer ?? Object;

    public IReadOnlyDictionary<JsonViewNode, View> Views => views;

    /// <summary>Asked before the map of the parameters.</summary>
    public void InjectViewPrefabMap(ViewPrefabMap map) => injectedViewPrefabMap = map;

    /// <summary>
    /// Call it before the setup: Reset empties only the container that is current then.
    /// </summary>
    public void InjectChildContainer(SceneObject container) => childContainer = container;

    public void Reset()
    {
        views.Clear();
        DestroyChildren(ChildContainer);
    }

    protected override void Setup()
    {
        // Without this a second setup would add its tree beside the first.
        Reset();
        // Empty text gives no node and leaves the container empty. Malformed JSON throws, when the
        // old views are already gone.
        Build(Values.JsonViewNode ?? Parse(string.IsNullOrEmpty(Values.Json) ? ReadAsset() : Values.Json), ChildContainer);
    }

    private static JsonViewNode? Parse(string? json) =>
        string.IsNullOrEmpty(json) ? null : JsonSerializer.Deserialize<JsonViewNode>(json, DefaultSerializer);

    /// <summary>What the JSON doesn't name keeps its value.</summary>
    private static void Populate(object record, JsonObject values, JsonSerializerOptions serializer)
    {
        // GetTypeInfo needs a resolver, which this adds if there is none. It also locks the
        // options, custom ones included, against later changes.
        serializer.MakeReadOnly(populateMissingResolver: true);
        var comparison = serializer.PropertyNameCaseInsensitive ? StringComparison.OrdinalIgnoreCase : StringComparison.Ordinal;
        var read = values.Deserialize(record.GetType(), serializer)!;
        foreach (var member in serializer.GetTypeInfo(record.GetType()).Properties)
        {
            // The fresh record holds defaults for whatever the JSON leaves out, so only named
            // members are copied: A=1, B=2 with {"B":5} becomes A=1, B=5. A nested object is
            // replaced whole.
            if (member is { Get: { } get, Set: { } set } && values.Any(value => value.Key.Equals(member.Name, comparison)))
            {
                set(record, get(read));
            }
        }
    }

    private string? ReadAsset() => Values.JsonTextAsset?.Invoke();

    private void Build(JsonViewNode? node, SceneObject parent)
    {
        // A node without a type, template or view is passed over silently, together with its
        // children. A name that the injected map lacks is still looked up in the other.
        if (node?.ViewType is not { Length: > 0 } type
            || (injectedViewPrefabMap?.GetValue(type) ?? Values.ViewPrefabMap?.GetValue(type)) is not { } template
            || Templates.Build(template.Path)?.Get<View>() is not { } view)
        {
            return;
        }

        // Added before its setup, so that the view can already find its Parent there.
        parent.Add(view.Object);
        try
        {
            view.Setup((ref object? record) =>
            {
                if (node.Parameters != null && view.TakesParameters)
                {
                    Populate(record!, node.Parameters, Values.CustomSerializer ?? DefaultSerializer);
                }
            });
        }
        catch (Exception error)
        {
            view.Object.Active = false;
            view.Object.Name += $" (exception: {error.Message})";
            CoreLogger.LogError(error.ToString(), LogTag);
            return;
        }

        views[node] = view;
        if (view.ChildContainer is { } container)
        {
            // Children is null when the JSON says so outright.
            node.Children?.ForEach(child => Build(child, container));
        }
    }

    /// <summary>The tree is taken from the first of node, text and asset that is there.</summary>
    public sealed class Parameters
    {
        public JsonViewNode? JsonViewNode { get; set; }

        public string? Json { get; set; }

        /// <summary>Reads the text from wherever it is shipped.</summary>
        [JsonIgnore]
        public Func<string>? JsonTextAsset { get; set; }

        [JsonIgnore]
        public ViewPrefabMap? ViewPrefabMap { get; set; }

        [JsonIgnore]
        public JsonSerializerOptions? CustomSerializer { get; set; }
    }
}
