namespace Game.Widgets;

/// <summary>Small copies of a picture that spring from where something has arrived.</summary>
public static class Sparks
{
    public static Particles Of(string picture) => new()
    {
        Pictures = [PictureFile.Of(picture)],
        Size = new Span(16, 28),
        Speed = new Span(90, 220),
        Gravity = 500,
        Life = new Span(0.45f, 0.7f),
        Spin = new Span(-180, 180),
    };
}
