using Engine;

namespace Kov.Core.Ui;

/// <summary>Fills a view's parameters, or puts others in their place.</summary>
public delegate void Initializer<T>(ref T parameters);

/// <summary>A piece of a screen that is set up from data, and may hold further ones.</summary>
public abstract class View : SceneComponent, ITreeElement<View>
{
    public event Action<View>? OnSetup;

    public bool Initialized
    {
        get;
        set
        {
            field = value;
            OnSetup?.Invoke(this);
        }
    }

    /// <summary>What child views are put into.</summary>
    public virtual SceneObject? ChildContainer => null;

    public virtual Type? ParameterType => null;

    public bool SupportsChildren => ChildContainer != null;

    public bool TakesParameters => ParameterType != null;

    public virtual View? Parent => Object.Parent?.FindAbove<View>();

    public virtual IEnumerable<View> Children => ChildContainer?.Children.Select(child => child.Get<View>()).OfType<View>() ?? [];

    public static void DestroyChildren(SceneObject parent)
    {
        while (parent.Children is [.., var last])
        {
            last.Destroy();
        }
    }

    public void Setup(object? parameters) => Setup((ref object? own) => own = parameters);

    public abstract void Setup(Initializer<object?>? initializer);
}

/// <summary>A view whose parameters are a <typeparamref name="T"/>.</summary>
public abstract class View<T> : View where T : class, new()
{
    private T? parameters;

    public override Type ParameterType => typeof(T);

    /// <summary>The parameters as they were last set up.</summary>
    protected T Values => parameters ??= new T();

    public void Setup(T parameters) => Setup((object)parameters);

    public override void Setup(Initializer<object?>? initializer) => Setup((ref T? own) =>
    {
        object? plain = own;
        initializer?.Invoke(ref plain);
        own = (T?)plain;
    });

    /// <summary>Fails with an <see cref="InvalidParametersException"/> before anything is shown.</summary>
    public void Setup(Initializer<T?>? initializer)
    {
        parameters ??= new T();
        initializer?.Invoke(ref parameters);
        if (parameters is IValidatedParameters validated && !validated.IsValid())
        {
            throw new InvalidParametersException(
                $"The parameters of type {typeof(T).Name} passed to view {GetType().Name} are NOT valid.", validated);
        }

        Setup();
        Initialized = true;
    }

    /// <summary>Shows the <see cref="Values"/>, which are valid.</summary>
    protected abstract void Setup();
}
