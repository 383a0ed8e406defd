namespace Game.Widgets;

/// <summary>Gives a picture the height that its width asks for.</summary>
public sealed class ImageAspectSizeFitter : SceneComponent
{
    /// <summary>By default the picture of its own object.</summary>
    public Picture? TargetImage { get; set; }

    /// <summary>What is sized; by default the picture's object.</summary>
    public SceneObject? TargetRect { get; set; }

    public void RefreshSize()
    {
        if ((TargetRect ?? TargetImage?.Object)?.Box is { } box)
        {
            box.Height = TargetImage?.File is { } file ? file.Size.Height / file.Size.Width * box.Width : 0;
        }
    }

    protected override void Start()
    {
        TargetImage ??= Object.Get<Picture>();
        RefreshSize();
    }
}
