/*
 * Pairs each booster model with the button of its type and passes later updates on to it.
 * Initialize fills activeButtons, which RefreshBoosters and Dispose then go by, so buttons without
 * a model are left alone.
 */
namespace RuruVeze;

/// <summary>The row of booster buttons; one that isn't offered leaves no gap.</summary>
public sealed class BoostersView : SceneComponent
{
    private readonly Dictionary<BoosterType, BoosterButton> activeButtons = [];

    public required IReadOnlyDictionary<BoosterType, BoosterButton> ButtonViews { get; init; }

    public void Initialize(IEnumerable<BoosterModel> models)
    {
        foreach (var model in models)
        {
            // Of two models with the same type the first wins; the second would otherwise add
            // another click listener to the same button.
            if (ButtonViews.TryGetValue(model.BoosterType, out var button) && activeButtons.TryAdd(model.BoosterType, button))
            {
                button.Initialize(model);
            }
        }

        EventSystem.Subscribe(EventKey.BoosterUpdate, RefreshBoosters);
    }

    public void Dispose()
    {
        foreach (var button in activeButtons.Values)
        {
            button.Dispose();
        }

        activeButtons.Clear();
    }

    private void RefreshBoosters(RuruVezeEvent news)
    {
        foreach (var (type, isUsable) in ((BoosterUpdateEvent)news).Data)
        {
            // An update for a type that has no active button is skipped.
            activeButtons.GetValueOrDefault(type)?.Toggle(isUsable);
        }
    }
}
