using System.Numerics;

namespace Engine;

/// <summary>One value of the player's object, or of a child named by a path, over time.</summary>
public sealed class ClipTrack
{
    private readonly ClipKey[] keys;

    private ClipTrack(string kind, string child, Action<SceneObject, float> set, ClipKey[] keys)
    {
        Kind = kind;
        Child = child;
        Path = child.Split('/', StringSplitOptions.RemoveEmptyEntries);
        Set = set;
        this.keys = keys;
    }

    /// <summary>Tracks of one kind and child follow each other smoothly when clips are cross-faded.</summary>
    public string Kind { get; }

    /// <summary>Names from the player's object down, as in "Panel/Title"; empty for the object itself.</summary>
    public string Child { get; }

    internal string[] Path { get; }

    internal Action<SceneObject, float> Set { get; }

    public static ClipTrack ShiftX(string child, params ClipKey[] keys) =>
        new("ShiftX", child, (scene, value) => scene.Box.Shift = scene.Box.Shift with { X = value }, keys);

    public static ClipTrack ShiftY(string child, params ClipKey[] keys) =>
        new("ShiftY", child, (scene, value) => scene.Box.Shift = scene.Box.Shift with { Y = value }, keys);

    public static ClipTrack Scale(string child, params ClipKey[] keys) =>
        new("Scale", child, (scene, value) => scene.Box.Scale = new Vector2(value), keys);

    public static ClipTrack ScaleX(string child, params ClipKey[] keys) =>
        new("ScaleX", child, (scene, value) => scene.Box.Scale = scene.Box.Scale with { X = value }, keys);

    public static ClipTrack ScaleY(string child, params ClipKey[] keys) =>
        new("ScaleY", child, (scene, value) => scene.Box.Scale = scene.Box.Scale with { Y = value }, keys);

    public static ClipTrack Angle(string child, params ClipKey[] keys) =>
        new("Angle", child, (scene, value) => scene.Box.Angle = value, keys);

    public static ClipTrack Opacity(string child, params ClipKey[] keys) =>
        new("Opacity", child, (scene, value) => scene.Opacity = value, keys);

    /// <summary>Above one half the object is active.</summary>
    public static ClipTrack Active(string child, params ClipKey[] keys) =>
        new("Active", child, (scene, value) => scene.Active = value > 0.5f, keys);

    /// <summary>Anything else that can be set by a number, as a bar's fill.</summary>
    public static ClipTrack Of(string kind, string child, Action<SceneObject, float> set, params ClipKey[] keys) =>
        new(kind, child, set, keys);

    internal float At(float time)
    {
        if (time <= keys[0].Time)
        {
            return keys[0].Value;
        }

        for (var i = 1; i < keys.Length; i++)
        {
            if (time < keys[i].Time)
            {
                var (from, to) = (keys[i - 1], keys[i]);
                var part = (time - from.Time) / (to.Time - from.Time);
                return from.Value + (to.Value - from.Value) * (to.Ease ?? Ease.Linear).At(part);
            }
        }

        return keys[^1].Value;
    }
}
