/*
 * Resolves a clip event to a component method by reflection and invokes it, searching from the
 * playing object up through its parents anew for each event, so the nearest match wins.
 */
using System.Reflection;
using Base;

namespace Engine;

/// <summary>Finds the methods that clip events name.</summary>
public static class ClipHandlers
{
    /// <summary>
    /// Handlers may be private, but reflection omits private methods inherited from a base class;
    /// those need at least protected access.
    /// </summary>
    private const BindingFlags Methods = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>The first component of the object or its parents that has such a method.</summary>
    public static (SceneComponent Component, MethodInfo Method)? Find(SceneObject player, ClipEvent happening)
    {
        for (var here = player; here != null; here = here.Parent)
        {
            foreach (var component in here.Components)
            {
                // The argument picks the overload: without one only a parameterless method fits,
                // with one only a method taking a single string.
                var method = component.GetType().GetMethods(Methods).FirstOrDefault(method =>
                    method.Name == happening.Handler
                    && method.GetParameters() is var taken
                    && (happening.Argument == null ? taken.Length == 0 : taken is [{ } only] && only.ParameterType == typeof(string)));
                if (method != null)
                {
                    return (component, method);
                }
            }
        }

        return null;
    }

    internal static void Call(SceneObject player, ClipEvent happening)
    {
        if (Find(player, happening) is not var (component, method))
        {
            Log.Error($"[ClipPlayer] Nothing on '{player.Name}' handles '{happening.Handler}'.");
            return;
        }

        // Whatever the handler returns is dropped.
        component.Guard(happening.Handler, () =>
            method.Invoke(component, happening.Argument == null ? null : [happening.Argument]));
    }
}
