/// <summary>
/// Lets a button click: one way when it leads on, another when it leads back. For what is no <see cref="Button"/>, which
/// clicks by itself.
/// </summary>
public sealed class ButtonAudioScript : SceneComponent
{
    /// <summary>The button on the same object, unless another one is set.</summary>
    public Clickable? btn { get; set; }

    public bool _isForwards { get; init; } = true;

    public void Clicked() => AudioManager.instance?.PlaySound(_isForwards ? "UIClickForward" : "UIClickBackward");

    protected override void Start()
    {
        btn ??= Object.Get<Clickable>();
        if (btn != null)
        {
            btn.Clicked += Clicked;
        }
    }
}
