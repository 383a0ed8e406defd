namespace Game.Maps;

/// <summary>What lies in front of what on the map's page, the nearest first. A round has parts at many depths.</summary>
internal enum MapDepth
{
    Header,
    Tooltip,
    Player,
    PlayButton,
    Things,
    Bridges,
    Islands,
    Islets,
    Sky,
}

internal static class MapDepths
{
    /// <summary>Depths add up, so nothing that holds the thing may have one.</summary>
    public static SceneObject At(this SceneObject thing, MapDepth depth)
    {
        thing.Box.Depth = (int)depth;
        return thing;
    }
}
