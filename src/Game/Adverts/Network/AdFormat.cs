namespace Game.Adverts;

public sealed record AdInfo(string AdUnit, string NetworkName, string Placement, double Revenue);

public sealed record AdError(int Code, string Message);

/// <summary>The network's interstitials, or its videos: one is loaded, shown, and then gone.</summary>
public sealed class AdFormat(AdNetwork network, bool isRewarded)
{
    private string? loadedUnit;

    public event Action? Loaded;

    public event Action<AdError>? LoadFailed;

    public event Action? Displayed;

    public event Action<AdError, AdInfo>? DisplayFailed;

    public event Action? Clicked;

    /// <summary>Always before <see cref="Hidden"/>.</summary>
    public event Action? RewardReceived;

    public event Action<AdInfo>? RevenuePaid;

    public event Action? Hidden;

    /// <summary>Until a video has earned its reward, or an interstitial can be closed.</summary>
    public float Seconds { get; set; }

    /// <summary>While this is set none is ready, loaded or not.</summary>
    public bool IsWithheld { get; set; }

    public bool FailsToLoad { get; set; }

    public bool FailsToShow { get; set; }

    public bool IsReady(string? adUnit) => adUnit != null && loadedUnit == adUnit && !IsWithheld;

    public void Load(string adUnit) => network.Later(() =>
    {
        if (FailsToLoad || !App.Current.NetworkReachable)
        {
            LoadFailed.Raise("[AdNetwork] failed load", FailsToLoad ? new AdError(204, "No fill") : new AdError(-1009, "No connection"));
            return;
        }

        loadedUnit = adUnit;
        Loaded.Raise("[AdNetwork] loaded");
    });

    /// <summary>A second call for the one that is on its way changes nothing.</summary>
    public void Show(string adUnit, string placement)
    {
        if (network.Showing == this)
        {
            return;
        }

        // Our own adverts bring in nothing.
        var info = new AdInfo(adUnit, AdNetwork.Name, placement, Revenue: 0);
        var canShow = IsReady(adUnit) && !FailsToShow && network.Showing == null;
        network.Shown.Add(placement);
        loadedUnit = null;
        if (canShow)
        {
            network.Showing = this;
            network.Later(() => Play(info));
        }
        else
        {
            network.Later(() => DisplayFailed.Raise("[AdNetwork] failed show", new AdError(-24, "The advert is not ready"), info));
        }
    }

    public override string ToString() => IsReady(loadedUnit) ? "ready" : "not ready";

    private void Play(AdInfo info)
    {
        var made = AdvertLook.Make(network.NextGame(), isRewarded, Seconds, network.IsMuted);
        var advert = made.Get<Advert>()!;
        advert.Clicked += () => network.Later(() => Clicked.Raise("[AdNetwork] click"));
        advert.Earned += () => network.Later(() => RewardReceived.Raise("[AdNetwork] reward"));
        advert.Closed += () => network.Later(() =>
        {
            network.Showing = null;
            Hidden.Raise("[AdNetwork] closed");
        });
        Stage.Current.Scenes.Keep(made);
        Stage.Current.Cover(made);
        Displayed.Raise("[AdNetwork] shown");
        RevenuePaid.Raise("[AdNetwork] revenue", info);
    }
}
