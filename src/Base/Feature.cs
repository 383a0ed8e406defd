namespace Base;

/// <summary>What is still being built; see <see cref="AwaitsAttribute"/>.</summary>
public enum Feature
{
    Collections,

    EventScreens,

    Statistics,

    Friends,

    Profiles,

    TileMatch,

    Tutorial,

    Help,

    TestersPanel,
}
