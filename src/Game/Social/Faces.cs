using Game.Widgets;

namespace Global;

/// <summary>Finds a face for everybody.</summary>
internal static class Faces
{
    /// <summary>The player's own portrait; who has none gets one that stays the same.</summary>
    public static void Show(this Portrait portrait, DisplayUser user)
    {
        var names = Portrait.Names.ToList();
        portrait.Name = user.ImageSprite ?? names[(int)((ulong)user.ID % (ulong)names.Count)];
    }
}
