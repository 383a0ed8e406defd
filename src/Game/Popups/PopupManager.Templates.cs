using KOV.Framework.Resources;

namespace Global;

/// <summary>Features show their popups through members of their own, which lie in a file of their area.</summary>
public sealed partial class PopupManager
{
    public const string POPUP_RES_DIR = "Prefabs/Popups/";

    private readonly Dictionary<PopupTypes, SceneTemplate> typeToPrefabCache = [];

    public T? GetResourceOfType<T>(PopupTypes type, string subType = "") where T : class =>
        ResourceController.Instance?.GetResource<T>(POPUP_RES_DIR + type + subType);

    public SceneTemplate? GetAndCachePrefab(PopupTypes type)
    {
        if (!typeToPrefabCache.TryGetValue(type, out var template) && GetResourceOfType<SceneTemplate>(type) is { } found)
        {
            typeToPrefabCache[type] = template = found;
        }

        return template;
    }

    /// <summary>Shows a popup that needs nothing; false when its kind has no template.</summary>
    public bool ShowPopup(PopupTypes type, out PopUp? instance)
    {
        instance = GetAndCachePrefab(type) is { } template ? Show<PopUp>(type, template: template) : null;
        return instance != null;
    }

    /// <summary>Makes a popup, hands it what it needs, and shows it or lets it wait.</summary>
    /// <param name="template">By default the one that is named as the kind.</param>
    private T Show<T>(
        PopupTypes kind,
        Action<T>? initialise = null,
        Priority priority = Priority.LEVEL_50,
        bool forceActive = false,
        SceneTemplate? template = null) where T : class
    {
        var made = (template ?? GetResourceOfType<SceneTemplate>(kind))?.Make(PopupContainer);
        try
        {
            var popup = made?.Get<T>() ?? throw new InvalidOperationException($"There is no popup '{kind}' with a {typeof(T).Name}.");
            initialise?.Invoke(popup);
            EnqueuePopup(made, kind, forceActive, priority: priority);
            return popup;
        }
        catch when (!IsKnown(made))
        {
            // Outside the queue nothing would ever take it off the screen.
            Discard(made);
            throw;
        }
    }
}
