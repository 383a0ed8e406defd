namespace Default;

/// <summary>Which tab of the home screen is showing.</summary>
public sealed class Model
{
    public enum View
    {
        none = 0,
        events = 1,
        daily = 2,
        home = 3,
        friends = 4,
        shop = 5,
        rewards = 6,
    }

    public HomeTab currentView { get; set; }

    public static Model getInstance() => World.Current.Get<Model>();
}
