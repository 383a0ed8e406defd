using Base;
using Engine;

namespace MatchMain;

/// <summary>
/// Runs the match on the screen. The match itself lives in the model and in its report, which is saved after every
/// change; so a match can be left at any moment and goes on from there.
/// </summary>
public sealed partial class Controller : SceneComponent
{
    /// <summary>The word on the rack fits at least one line.</summary>
    public bool OurWordIsValid { get; set; }

    /// <summary>A rewarded video plays; nobody leaves the match meanwhile.</summary>
    public bool WatchingVideo { get; set; }

    public bool IsIntroFinished { get; private set; }

    public bool SettingsMenuOpen => TopCanvasScript.getInstance().SettingsMenuOpen;

    protected override int Order => 100;

    public static Controller getInstance() => World.Current.Find<Controller>()!;

    protected override void Wake() => World.Current.Set(this);

    public void IntroAnimComplete() => IsIntroFinished = true;
}
