namespace Game.Start;

/// <summary>Lies behind the loading screen while the first scene is chosen; seen only where a button is to be pressed.</summary>
public sealed class StartScene : SceneComponent
{
    public required Button StartButton { get; init; }

    [Template(SceneNames.Folder + SceneNames.Start)]
    internal static SceneObject Make()
    {
        var button = new Button { Kind = ButtonKind.Primary, Font = Fonts.ButtonLarge, Text = { Key = "loading_start" } };
        return new SceneObject(SceneNames.Start)
        {
            MeadowLook.Make(LoadingLook.Title, isAwake: true).Object,
            new SceneObject("Start", Box.At(165, 1040, 420, 104)) { button },
            new StartScene { StartButton = button },
        };
    }

    protected override void Wake()
    {
        GameShell.LogTiming("Global.Controller - Awake");
        StartButton.Clicked += GameShell.getInstance().Continue;
    }

    protected override void Start() => GameShell.getInstance().WayIn.Begin(StartButton.Object);
}
