/*
 * Calls one hook on components sorted by Order, while those hooks may add or remove components.
 * Add only queues a newcomer and Remove blanks a member's slot, so indexes hold still during the
 * loop. Settle applies both at the start of the next Run.
 */
using Base;

namespace Engine;

/// <summary>The components that want one hook at every step, in their order; it may change while it runs.</summary>
internal sealed class FrameList(string hook, Action<SceneComponent> call)
{
    private readonly List<SceneComponent?> members = [];
    private readonly List<SceneComponent> joining = [];
    private bool hasGaps;

    public void Add(SceneComponent component) => joining.Add(component);

    public void Remove(SceneComponent component)
    {
        if (joining.Remove(component))
        {
            return;
        }

        var place = members.IndexOf(component);
        if (place >= 0)
        {
            members[place] = null;
            hasGaps = true;
        }
    }

    public void Run(SceneObject? within = null)
    {
        Settle();
        for (var i = 0; i < members.Count; i++)
        {
            var component = members[i];
            // The pattern also rejects null, which marks a member removed during this run.
            if (component is not { IsOn: true, IsStarted: true } || component.Object.IsDestroyed
                || (within != null && !component.Object.IsWithin(within)))
            {
                continue;
            }

            try
            {
                call(component);
            }
            catch (Exception error)
            {
                Log.Exception($"[{component.GetType().Name}] {hook} of '{component.Object.Name}'", error);
            }
        }
    }

    private void Settle()
    {
        // Gaps go first, because the search below reads Order from its neighbours without a null
        // check.
        if (hasGaps)
        {
            members.RemoveAll(component => component == null);
            hasGaps = false;
        }

        foreach (var component in joining)
        {
            var place = members.Count;
            // Stepping back only past higher orders keeps equals in order of joining: with 0, 0, 5
            // listed, a new 0 lands at index 2.
            while (place > 0 && members[place - 1]!.Order > component.Order)
            {
                place--;
            }

            members.Insert(place, component);
        }

        joining.Clear();
    }
}
