namespace Game.Match.Overlays;

/// <summary>Faces fly between the match's header and the screens before and after it.</summary>
internal static class FaceFlight
{
    public const float Seconds = 0.5f;

    /// <summary>Leaves its place and ends exactly over the other face.</summary>
    public static void FlyTo(this Portrait face, Portrait other) => Fly(face, other, isLeaving: true);

    /// <summary>Comes from the other face into its own place.</summary>
    public static void FlyFrom(this Portrait face, Portrait other) => Fly(face, other, isLeaving: false);

    private static void Fly(Portrait face, Portrait other, bool isLeaving)
    {
        var (box, ring) = (face.Box, face.Ring);
        var way = other.Box.CanvasPosition - box.CanvasPosition;
        var otherScale = other.Box.Width / box.Width;
        face.Object.Count(0, 1, Seconds, Show).With(Ease.InOutQuart);
        Show(0);

        void Show(float part)
        {
            var away = isLeaving ? part : 1 - part;
            box.Shift = way * away;
            box.Scale = new Vector2(1 + (otherScale - 1) * away);
            face.Ring = ring * (1 - away);
        }
    }
}
