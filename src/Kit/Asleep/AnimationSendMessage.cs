using System.Reflection;

/// <summary>Passes a clip's events on to another object.</summary>
public sealed class AnimationSendMessage : SceneComponent
{
    private const BindingFlags Methods = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    public required SceneObject _targetBehaviour { get; init; }

    /// <summary>Calls the method of that name on every component that has one.</summary>
    public void CallTargetMethod(string methodName)
    {
        foreach (var component in _targetBehaviour.Components.ToArray())
        {
            try
            {
                component.GetType().GetMethod(methodName, Methods, [])?.Invoke(component, null);
            }
            catch (TargetInvocationException error)
            {
                Log.Exception($"[AnimationSendMessage] {methodName} of '{_targetBehaviour.Name}'", error.InnerException!);
            }
        }
    }
}
