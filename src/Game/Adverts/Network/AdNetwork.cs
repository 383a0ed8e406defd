using Game.Adverts;

/// <summary>
/// Stands in for a network of adverts, which a desktop lacks: it shows our own, for made-up games. It never answers
/// inside the call, and what happens during an advert is told once the game runs again.
/// </summary>
public sealed class AdNetwork
{
    public const string Name = "House";

    private readonly Queue<Action> answers = new();
    private int turn = Luck.Current.Random.Next(HouseGame.All.Count);

    public AdNetwork()
    {
        Interstitials = new AdFormat(this, isRewarded: false) { Seconds = 5 };
        Videos = new AdFormat(this, isRewarded: true) { Seconds = 15 };
    }

    public event Action? Initialised;

    public static AdNetwork Current => World.Current.Get<AdNetwork>();

    public AdFormat Interstitials { get; }

    public AdFormat Videos { get; }

    /// <summary>Kept as a network would keep it; our adverts are the same for everybody.</summary>
    public string? UserId { get; set; }

    public bool HasUserConsent { get; set; }

    public bool IsMuted { get; set; }

    /// <summary>The placement of each advert that was asked for.</summary>
    public List<string> Shown { get; } = [];

    /// <summary>From the call for an advert until it has closed.</summary>
    internal AdFormat? Showing { get; set; }

    public void Initialise() => Later(() => Initialised.Raise("[AdNetwork] ready"));

    /// <summary>For testers.</summary>
    public void ShowMediationDebugger() => PopupManager.Instance?.ShowGenericPopup(
        $"Interstitials: {Interstitials}\nVideos: {Videos}\nConsent: {HasUserConsent}\nShown: {Shown.Count}", Name, showError: false);

    internal void Later(Action answer) => answers.Enqueue(answer);

    internal HouseGame NextGame() => HouseGame.All[turn++ % HouseGame.All.Count];

    internal void Step()
    {
        for (var due = answers.Count; due > 0; due--)
        {
            answers.Dequeue().Raise("[AdNetwork] answer");
        }
    }
}
