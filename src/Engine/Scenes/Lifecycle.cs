/*
 * Brings the components of an object tree into the state that their switches ask for.
 * SceneObject.Refresh calls SwitchOn or SwitchOff after a switch, a move or an addition;
 * RunLastHooks calls SwitchOff before End, so that Disable precedes Destroyed. SwitchOn collects a
 * snapshot, wakes all of it, then settles each component. Flags are set before their hooks run, so
 * a hook that causes another Refresh doesn't set itself off again.
 */
namespace Engine;

/// <summary>Runs the hooks of whole trees in their order: all wake before any is enabled.</summary>
internal static class Lifecycle
{
    public static void SwitchOn(SceneObject root)
    {
        var components = new List<SceneComponent>();
        Collect(root, components);
        if (components.Exists(component => component.Order != 0))
        {
            // OrderBy is stable, so among equal orders a parent's components stay ahead of its
            // children's.
            components = [.. components.OrderBy(component => component.Order)];
        }

        foreach (var component in components)
        {
            // Enabled isn't asked here: a component that is switched off still wakes, and Settle
            // then leaves it off.
            if (!component.IsWoken && !component.IsDestroyed)
            {
                component.IsWoken = true;
                component.Guard("Wake", component.Wake);
            }
        }

        foreach (var component in components)
        {
            Settle(component);
        }
    }

    /// <summary>Switches off what is on below an object that is no longer active.</summary>
    public static void SwitchOff(SceneObject root)
    {
        for (var i = 0; i < root.Components.Count; i++)
        {
            SwitchOff(root.Components[i]);
        }

        for (var i = 0; i < root.Children.Count; i++)
        {
            SwitchOff(root.Children[i]);
        }
    }

    public static void End(SceneObject root)
    {
        // A last hook may still change these lists.
        for (var i = 0; i < root.Components.Count; i++)
        {
            var component = root.Components[i];
            component.IsDestroyed = true;
            component.EndSubscriptions();
            // A component that never woke, because its object was never active, gets no Destroyed
            // hook.
            if (component.IsWoken)
            {
                component.Guard("Destroyed", component.Destroyed);
            }
        }

        for (var i = 0; i < root.Children.Count; i++)
        {
            End(root.Children[i]);
        }

        root.Stage?.Tweens.StopAll(root);
    }

    private static void Collect(SceneObject root, List<SceneComponent> found)
    {
        // An inactive object hides its whole branch, which wakes once its Active is set and
        // Refresh starts from there.
        if (!root.Active)
        {
            return;
        }

        found.AddRange(root.Components);
        for (var i = 0; i < root.Children.Count; i++)
        {
            Collect(root.Children[i], found);
        }
    }

    private static void Settle(SceneComponent component)
    {
        // A hook that ran meanwhile may have switched the object off or destroyed it.
        var on = component.Enabled && component.IsWoken && component.Object.ActiveInScene;
        if (on && !component.IsOn)
        {
            component.IsOn = true;
            component.Object.Stage!.Join(component);
            component.Guard("Enable", component.Enable);
        }
        else if (!on)
        {
            // Reached when Enabled is cleared while the object stays active, since Refresh then
            // still calls SwitchOn.
            SwitchOff(component);
        }
    }

    private static void SwitchOff(SceneComponent component)
    {
        if (component.IsOn)
        {
            component.IsOn = false;
            component.Object.Stage?.Leave(component);
            component.Guard("Disable", component.Disable);
        }
    }
}
